import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { reducedMotionQuery } from "../styles/reducedMotionQuery";

const pulse = keyframes({ "50%": { opacity: 0.45 } });

/** Pulsating gray shape in place of a line of text or another element that is loading. */
export const PlaceholderShape = styled.div({
  height: "1rem",
  borderRadius: "4px",
  background: brandTheme.insetBorderColor,
  animation: `${pulse} 1.5s ease-in-out infinite`,
  [`@media ${reducedMotionQuery}`]: { animation: "none" },
});

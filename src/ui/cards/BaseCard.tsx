import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** Box with a shadow and rounded corners, the base of all cards. */
export const BaseCard = styled.div({
  boxSizing: "border-box",
  overflow: "hidden",
  borderRadius: "4px",
  background: brandTheme.white,
  color: brandTheme.textColorBody,
  ...brandTheme.boxShadow,
  transform: "translateZ(0)",
});

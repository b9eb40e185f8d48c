import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../overlays/layers";

interface Props {
  steps?: number;
  /** Places it. */
  className?: string;
}

const fade = keyframes({ from: { opacity: 1 }, to: { opacity: 0 } });

const Box = styled.div({
  position: "relative",
  width: "200px",
  height: "200px",
  pointerEvents: "none",
  zIndex: LAYERS.busySpinner,
});

const Bar = styled.div({
  position: "absolute",
  left: "94px",
  top: "48px",
  width: "12px",
  height: "24px",
  borderRadius: "40%",
  background: brandTheme.primary,
  // The centre of the box.
  transformOrigin: "6px 52px",
  animation: `${fade} 1s linear infinite`,
});

/** Fading bars around a centre. */
export const Spinner = ({ steps = 12, className }: Props) => (
  <Box aria-hidden className={className}>
    {Array.from({ length: steps }, (_, bar) => (
      <Bar
        // biome-ignore lint/suspicious/noArrayIndexKey: a bar is nothing but its place
        key={bar}
        aria-hidden
        style={{ transform: `rotate(${(360 * bar) / steps}deg)`, animationDelay: `${bar / steps - 1}s` }}
      />
    ))}
  </Box>
);

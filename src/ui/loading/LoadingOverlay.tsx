import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { suppressDoubleTap } from "../overlays/strayTaps";
import { LAYERS } from "../styles/layers";
import { ScreenReaderOnly } from "../text/Typography";

interface Props {
  display?: boolean;
  /** What screen readers hear. */
  title?: string;
  /** Over the screen; else the spinner stands in the page's flow. */
  isFixedPosition?: boolean;
}

/** The busy state of screens and forms. */
export function LoadingOverlay({ display = false, title = "loading", isFixedPosition = true }: Props) {
  const PositionedSpinner = isFixedPosition ? FixedSpinner : OffsetSpinner;
  return (
    <div aria-live="assertive">
      {display && (
        <>
          <Backdrop />
          <ScreenReaderOnly role="alert">{title}</ScreenReaderOnly>
          <PositionedSpinner />
        </>
      )}
    </div>
  );
}

/** When the last backdrop went. */
let backdropShownUntil = Number.NEGATIVE_INFINITY;

/** It fades in, unless it takes over from that of the screen before: the page must not light up between two of them. */
function Backdrop() {
  const [skipsFadeIn] = useState(() => performance.now() - backdropShownUntil < 300);
  // It may be gone before the second of two quick taps, which would send once more what has just been refused.
  useLayoutEffect(suppressDoubleTap, []);
  useEffect(() => {
    backdropShownUntil = Number.POSITIVE_INFINITY;
    return () => {
      backdropShownUntil = performance.now();
    };
  }, []);
  return <BackdropLayer style={skipsFadeIn ? { animation: "none" } : undefined} />;
}

const fadeIn = keyframes({ from: { opacity: 0 } });

const BackdropLayer = styled.div({
  position: "fixed",
  inset: 0,
  zIndex: LAYERS.busyBackdrop,
  background: brandTheme.backdrop,
  animation: `${fadeIn} 0.2s`,
});

interface SpinnerProps {
  steps?: number;
  className?: string;
}

/** Fading bars around a centre. */
export function Spinner({ steps = 12, className }: SpinnerProps) {
  // All spinners turn in step, so that one can follow another unseen.
  const [phase] = useState(() => (performance.now() / 1000) % 1);
  return (
    <Box aria-hidden data-busy className={className}>
      {Array.from({ length: steps }, (_, bar) => (
        <i
          // biome-ignore lint/suspicious/noArrayIndexKey: a bar is nothing but its place
          key={bar}
          style={{ transform: `rotate(${(360 * bar) / steps}deg)`, animationDelay: `${bar / steps - 1 - phase}s` }}
        />
      ))}
    </Box>
  );
}

const fadeOut = keyframes({ from: { opacity: 1 }, to: { opacity: 0 } });

const Box = styled.div({
  position: "relative",
  width: "200px",
  height: "200px",
  pointerEvents: "none",
  zIndex: LAYERS.busySpinner,
  "& > i": {
    position: "absolute",
    left: "94px",
    top: "48px",
    width: "12px",
    height: "24px",
    borderRadius: "40%",
    background: brandTheme.primary,
    // The centre of the box.
    transformOrigin: "6px 52px",
    animation: `${fadeOut} 1s linear infinite`,
  },
});

/** In the middle of the screen. */
export const FixedSpinner = styled(Spinner)({
  position: "fixed",
  top: "50%",
  left: "50%",
  transform: "translate(-50%, -50%)",
});

/** In the page's flow, centred. */
export const OffsetSpinner = styled(Spinner)({ top: "100px", left: "50%", transform: "translate(-50%, -50%)" });

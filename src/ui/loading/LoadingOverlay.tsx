import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useState } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { suppressDoubleTap } from "../overlays/strayTaps";
import { LAYERS } from "../styles/layers";
import { ScreenReaderOnly } from "../text/Typography";

interface Props {
  display?: boolean;
  /** Message for screen readers. */
  title?: string;
  /** Whether the spinner is in the middle of the screen. Otherwise, it is part of the page's layout. */
  isFixedPosition?: boolean;
}

/** Spinner on a backdrop that covers the screen while a page or form is waiting for a response. */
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

/** A backdrop appears without fading in if the previous one disappeared less than this long ago. */
const MAX_GAP_BETWEEN_BACKDROPS_MS = 300;
/** Time when the last backdrop disappeared, or infinity while a backdrop is visible. */
let backdropShownUntil = Number.NEGATIVE_INFINITY;

/**
 * Backdrop that fades in. If it directly follows the previous screen's backdrop, it appears immediately so that the
 * page doesn't flash between the two.
 */
function Backdrop() {
  const [skipsFadeIn] = useState(() => performance.now() - backdropShownUntil < MAX_GAP_BETWEEN_BACKDROPS_MS);
  // If a request fails immediately, the backdrop disappears before the second tap of a double tap. Ignore that tap, or
  // it would repeat the request.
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

/** Spinner with a circle of bars that fade out one after another. */
export function Spinner({ steps = 12, className }: SpinnerProps) {
  // Synchronize all spinners so that one can replace another without a visible jump.
  const [phase] = useState(() => (performance.now() / 1000) % 1);
  return (
    <SpinnerBox aria-hidden data-busy className={className}>
      {Array.from({ length: steps }, (_, bar) => (
        <i
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars differ only in their position
          key={bar}
          style={{ transform: `rotate(${(360 * bar) / steps}deg)`, animationDelay: `${bar / steps - 1 - phase}s` }}
        />
      ))}
    </SpinnerBox>
  );
}

const fadeOut = keyframes({ from: { opacity: 1 }, to: { opacity: 0 } });

const SpinnerBox = styled.div({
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
    // Rotate around the center of the box.
    transformOrigin: "6px 52px",
    animation: `${fadeOut} 1s linear infinite`,
  },
});

/** Spinner in the middle of the screen. */
export const FixedSpinner = styled(Spinner)({
  position: "fixed",
  top: "50%",
  left: "50%",
  transform: "translate(-50%, -50%)",
});

/** Spinner that is part of the page's layout. */
export const OffsetSpinner = styled(Spinner)({ top: "100px", left: "50%", transform: "translate(-50%, -50%)" });

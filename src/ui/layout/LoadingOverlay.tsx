import { keyframes } from "@emotion/react";
import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { LAYERS } from "../overlays/layers";
import { ScreenReaderOnly } from "../text/Typography";
import { FixedSpinner } from "./FixedSpinner";
import { OffsetSpinner } from "./OffsetSpinner";

interface Props {
  display?: boolean;
  /** What screen readers hear. */
  title?: string;
  /** Over the screen; else the spinner stands in the page's flow. */
  isFixedPosition?: boolean;
}

const appear = keyframes({ from: { opacity: 0 } });

const Backdrop = styled.div({
  position: "fixed",
  inset: 0,
  zIndex: LAYERS.busyBackdrop,
  background: brandTheme.backdrop,
  animation: `${appear} 0.2s`,
});

/** The busy state of screens and forms. */
export function LoadingOverlay({ display = false, title = "loading", isFixedPosition = true }: Props) {
  const PlacedSpinner = isFixedPosition ? FixedSpinner : OffsetSpinner;
  return (
    <div aria-live="assertive">
      {display && (
        <>
          <Backdrop />
          <ScreenReaderOnly role="alert">{title}</ScreenReaderOnly>
          <PlacedSpinner />
        </>
      )}
    </div>
  );
}

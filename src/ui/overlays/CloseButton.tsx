import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import { ScreenReaderOnly } from "../text/Typography";

interface CloseButtonProps {
  /** For screen readers. */
  label: string;
  onClick: () => void;
  className?: string;
}

const Corner = styled(Button)({
  position: "absolute",
  // The cross stands 20 pixels from the corner; the rest is for the finger.
  top: "8px",
  right: "8px",
  width: "44px",
  height: "44px",
  color: brandTheme.iconGrey,
  svg: { width: "20px", height: "20px", fill: "none", stroke: "currentColor", strokeWidth: 2 },
});

/** The cross in the upper right corner of a dialog or drawer. */
export const CloseButton = ({ label, ...button }: CloseButtonProps) => (
  <Corner {...button} kind="icon" type="button">
    <svg viewBox="0 0 20 20" aria-hidden>
      <path d="m2 2 16 16m0-16L2 18" />
    </svg>
    <ScreenReaderOnly component="span">{label}</ScreenReaderOnly>
  </Corner>
);

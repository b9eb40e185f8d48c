import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import { CloseIcon } from "../icons/CloseIcon";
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
});

/** The cross in the upper right corner of a dialog or drawer. */
export const CloseButton = ({ label, ...button }: CloseButtonProps) => (
  <Corner {...button} kind="icon" type="button">
    <CloseIcon width="28" height="28" />
    <ScreenReaderOnly component="span">{label}</ScreenReaderOnly>
  </Corner>
);

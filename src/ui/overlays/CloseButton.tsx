import styled from "@emotion/styled";
import type { ComponentProps } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Button } from "../buttons/Button";
import { CloseIcon } from "../icons/CloseIcon";

interface CloseButtonProps extends Pick<ComponentProps<typeof Button>, "className" | "style" | "ref"> {
  /** Label for screen readers. */
  label: string;
  onClick: () => void;
}

/** Button with a cross for closing a dialog, drawer or toast. */
export const CloseButton = ({ label, ...button }: CloseButtonProps) => (
  <Square {...button} kind="icon" type="button" aria-label={label}>
    <CloseIcon width="28" height="28" />
  </Square>
);

const Square = styled(Button)({
  display: "grid",
  flex: "none",
  placeContent: "center",
  width: "44px",
  height: "44px",
  color: brandTheme.iconGrey,
});

import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { focusRing } from "../styles/focusRing";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface ButtonBaseProps {
  /** Defaults to the full width. */
  buttonWidth?: string;
  /** Whether the button has square corners on phones. */
  noMobileBorderRadius?: boolean;
}

/** Base component for all buttons. Button components add their own styles. */
export const ButtonBase = styled(
  "button",
  preventPropForwarding("buttonWidth", "noMobileBorderRadius"),
)<ButtonBaseProps>(({ buttonWidth = "100%", noMobileBorderRadius }) => ({
  boxSizing: "border-box",
  position: "relative",
  border: "1px solid",
  background: "none",
  color: "inherit",
  borderRadius: byBrand({ QMR: "0", VRX: "360px", LKQ: "0" }),
  [`@media not all and ${brandTheme.devices.tablet}`]: { borderRadius: noMobileBorderRadius ? 0 : undefined },
  userSelect: "none",
  WebkitTapHighlightColor: "transparent",
  touchAction: "manipulation",
  height: "3.75rem",
  width: buttonWidth,
  transform: "translate3d(0, 0, 0)",
  transition: "background-color 0.15s, border-color 0.15s, color 0.15s, transform 0.1s",
  "&:hover": { cursor: "pointer" },
  "&:active": { transform: "translate3d(0, 1px, 0) scale(0.985)" },
  "&:disabled": { cursor: "not-allowed", transform: "none" },
  ...focusRing,
  "@media (prefers-reduced-motion: reduce)": { transition: "none", "&:active": { transform: "none" } },
}));

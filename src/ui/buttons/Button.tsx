import type { CSSObject } from "@emotion/react";
import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { byBrand } from "#brand/theme/byBrand";
import { toRem } from "../styles/getTypographyStyles";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { touchArea } from "../styles/touchArea";
import { ButtonBase } from "./ButtonBase";
import { buttonColors } from "./buttonColors";
import type { ButtonKind } from "./buttonKinds";

interface Props {
  kind?: ButtonKind;
  /** Whether this is the selected button. Only for the kinds `selectable` and `day_select`. */
  active?: boolean;
  /** Whether to show the label exactly as written. Otherwise, the brand may show it in capitals. */
  normalCase?: boolean;
}

const { devices, primary, errorColor, white, textLink, button, explore, sendButton, typography } = brandTheme;

/** Minimum size. The button grows if its label wraps or the font is large. */
const callToActionSize: CSSObject = {
  height: "fit-content",
  minHeight: "2.5rem",
  // Reduce the padding at large font sizes, to leave more space for the label.
  padding: "4px clamp(8px, 72px - 2.25rem, 36px)",
  overflowWrap: "break-word",
  ...touchArea,
  // Unlike `devices.tablet`, `devices.responsive.tablet` leaves out phones in landscape mode.
  [`@media ${devices.responsive.tablet}`]: { minHeight: "3.75rem", padding: "4px 40px" },
};
const callToActionWidth: CSSObject = { width: "100%", [`@media ${devices.tablet}`]: { width: "320px" } };
const bareStyles: CSSObject = { background: "none", border: "none" };
const smallStyles: CSSObject = { padding: 0, width: "auto", height: "auto", ...touchArea };
const oneLineStyles: CSSObject = { whiteSpace: "nowrap", overflow: "hidden", textOverflow: "ellipsis" };

const getOutlinedStyles = (color: string): CSSObject => ({ background: white, border: `1px solid ${color}`, color });

/** Styles for the button kinds that use `callToActionSize`. `primary` and `submit` have no further styles. */
const callToActionStyles: Partial<Record<ButtonKind, CSSObject>> = {
  PRIMARY_CTA: buttonColors("primaryCTA"),
  SECONDARY_CTA: {
    ...buttonColors("secondaryCTA"),
    boxShadow: byBrand({
      VRX: "0px 3px 6px 0px rgba(51, 51, 51, 0.16), 0px -1px 6px 0px rgba(51, 51, 51, 0.16)",
    }),
  },
  TERTIARY_CTA: buttonColors("tertiaryCTA"),
  secondary_subdued: getOutlinedStyles(primary),
  remove: getOutlinedStyles(errorColor),
  login: { background: button.background, borderColor: button.explore, color: explore.text },
  modest: { background: sendButton.background, color: sendButton.color, border: "none" },
};

/** Styles for button kinds with their own size. All other kinds use `callToActionSize`. */
const ownSizeStyles: Partial<Record<ButtonKind, CSSObject>> = {
  GUIDED_PAGE: { ...buttonColors("primaryCTA"), width: "100%", borderRadius: 0 },
  icon: { ...bareStyles, ...smallStyles, color: "inherit" },
  text: { ...bareStyles, ...smallStyles, margin: "0 5px", color: textLink },
  text_link: { ...bareStyles, ...smallStyles, color: textLink, textDecoration: "underline", borderRadius: 0 },
  secondary_text: {
    ...bareStyles,
    borderBottom: `2px solid ${primary}`,
    color: primary,
    textDecoration: "none",
    borderRadius: 0,
    padding: "10px 0 7px",
    margin: "20px auto 0",
    display: "block",
    height: "auto",
    width: "auto !important",
  },
  "chat-dialog": { height: "1.875rem", padding: 0, margin: "0 5px", ...touchArea },
  "chat-contact": { ...bareStyles, padding: 0, height: "auto", textAlign: "left" },
  FLIP: {
    ...bareStyles,
    color: primary,
    transform: "none",
    textTransform: "none",
    textDecoration: "none",
    textAlign: "center",
  },
  selectable: {
    ...buttonColors("selectable"),
    ...oneLineStyles,
    fontFamily: typography.lightFontFamily,
    borderRadius: "5px",
    height: "2.75rem",
    padding: "4px 20px",
  },
  day_select: {
    ...buttonColors("day_select"),
    fontFamily: typography.lightFontFamily,
    fontSize: toRem(typography.mobile.body3.size),
    width: "2.8125rem",
    minWidth: "2.8125rem",
    height: "2.8125rem",
    borderRadius: "50%",
    padding: 0,
  },
};

const activeStyles: Partial<Record<ButtonKind, CSSObject>> = {
  selectable: buttonColors("selectable", { isActive: true }),
  day_select: buttonColors("day_select", { isActive: true }),
};

export const Button = styled(
  ButtonBase,
  preventPropForwarding("kind", "active", "normalCase"),
)<Props>(({ kind = "primary", active = false, normalCase, buttonWidth }) => [
  {
    fontSize: toRem(button.fontSize),
    fontWeight: button.fontWeight,
    fontFamily: typography.buttonFontFamily,
    lineHeight: 1.2,
    textTransform: normalCase ? "none" : button.textTransform,
    "&:disabled": { opacity: 0.5 },
  },
  ownSizeStyles[kind] ?? [callToActionSize, !buttonWidth && callToActionWidth, callToActionStyles[kind]],
  active && activeStyles[kind],
]);
Button.displayName = "Button";

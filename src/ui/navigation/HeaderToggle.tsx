import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { toRem } from "../styles/getTypographyStyles";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { touchArea } from "../styles/touchArea";

const { headerBackground, headerToggle, headerV2, itineraryToggleText, titleUppercaseTransform, typography } =
  brandTheme;

/** The row under the header in which the tabs stand. */
export const HeaderToggleBar = styled.div({
  boxSizing: "border-box",
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  width: "100%",
  // Often nothing stands above it but the screen's edge.
  minHeight: headerV2.height,
  padding: "0 calc(0.8rem + env(safe-area-inset-right, 0px)) 0 calc(0.8rem + env(safe-area-inset-left, 0px))",
  background: headerBackground,
});

export const HeaderToggleCell = styled(
  "div",
  preventPropForwarding("width"),
)<{ width: string }>(({ width }) => ({
  width,
  // On a small phone long labels take from the short ones.
  minWidth: "max-content",
  padding: "0 4px",
  boxSizing: "border-box",
  height: "1.5rem",
  textAlign: "center",
}));

export const HeaderToggleButton = styled(
  "button",
  preventPropForwarding("current"),
)<{ current: boolean }>(({ current }) => ({
  position: "relative",
  display: "inline-block",
  padding: "0 0 0.2rem",
  border: "none",
  borderBottom: current ? `2px solid ${headerToggle.activeTabColor}` : undefined,
  background: "transparent",
  color: itineraryToggleText,
  fontFamily: typography.defaultFontFamily,
  // Large type must not push the labels over each other.
  fontSize: `min(${toRem(typography.mobile.label3.size)}, 4vw)`,
  textTransform: titleUppercaseTransform,
  cursor: "pointer",
  WebkitTapHighlightColor: "transparent",
  ...touchArea,
  "&:focus-visible": { outline: `2px solid ${systemColors.white}`, outlineOffset: "3px" },
}));

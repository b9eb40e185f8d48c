import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { systemColors } from "#brand/theme/systemColors";
import { toRem } from "../styles/getTypographyStyles";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { touchArea } from "../styles/touchArea";

const { headerBackground, headerToggle, headerV2, itineraryToggleText, titleUppercaseTransform, typography } =
  brandTheme;

/** Row for the tabs below the header. */
export const HeaderToggleBar = styled.div({
  boxSizing: "border-box",
  display: "flex",
  alignItems: "center",
  justifyContent: "center",
  width: "100%",
  // Make the row as high as the header, because the row is often the topmost element on the screen.
  minHeight: headerV2.height,
  padding: "0 calc(0.8rem + env(safe-area-inset-right, 0px)) 0 calc(0.8rem + env(safe-area-inset-left, 0px))",
  background: headerBackground,
});

export const HeaderToggleCell = styled(
  "div",
  preventPropForwarding("width"),
)<{ width: string }>(({ width }) => ({
  width,
  // On small phones, long labels may take space from short ones.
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
  // Limit the font size so that large labels don't overlap.
  fontSize: `min(${toRem(typography.mobile.label3.size)}, 4vw)`,
  textTransform: titleUppercaseTransform,
  cursor: "pointer",
  WebkitTapHighlightColor: "transparent",
  ...touchArea,
  "&:focus-visible": { outline: `2px solid ${systemColors.white}`, outlineOffset: "3px" },
}));

import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

const { devices, contentDefaultBreakpointViewWidth } = brandTheme;

// Columns with a limited width. For a page's normal content, use `PageColumn`.

/** Full-width column on phones, with margins on tablets and wider screens. */
export const ContentWidth = styled.div({
  width: "100%",
  [`@media ${devices.tablet}`]: { width: contentDefaultBreakpointViewWidth, margin: "0 auto" },
});

/** Column for the sign-in and check-in forms. */
export const FormColumn = styled.div({
  maxWidth: "500px",
  margin: "0 auto 1rem",
  [`@media ${devices.tablet}`]: { maxWidth: "550px" },
  [`@media ${devices.laptop}`]: { maxWidth: "600px" },
});

/** Centred column with an optional maximum width. */
export const MaxWidth = styled.div<{ maxWidth?: string }>(({ maxWidth = "initial" }) => ({
  maxWidth,
  margin: "0 auto",
}));

/** Full-width box with an optional maximum width. Unlike `MaxWidth`, the box isn't centered. */
export const MaxWidthBox = styled.div<{ maxWidth?: string }>(({ maxWidth }) => ({ width: "100%", maxWidth }));

// Columns that arrange their children

/** Flex column with its parent's height so that a child can fill the remaining space. */
export const FlexColumn = styled.div({ display: "flex", flexDirection: "column", height: "100%" });

/** Column with gaps between its children. */
export const AboutListColumn = styled.div({ display: "flex", flexDirection: "column", gap: "1rem" });

/** Flex column that centers its children in both directions. */
export const CenteredColumn = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
});

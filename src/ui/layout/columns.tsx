import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

const { devices, contentDefaultBreakpointViewWidth } = brandTheme;

// By their width; what stands on a page stands in a `PageColumn`.

/** From edge to edge on phones, most of the screen from the tablet on. */
export const ContentWidth = styled.div({
  width: "100%",
  [`@media ${devices.tablet}`]: { width: contentDefaultBreakpointViewWidth, margin: "0 auto" },
});

/** The framed forms of sign-in and check-in. */
export const FormColumn = styled.div({
  maxWidth: "500px",
  margin: "0 auto 1rem",
  [`@media ${devices.tablet}`]: { maxWidth: "550px" },
  [`@media ${devices.laptop}`]: { maxWidth: "600px" },
});

/** In the middle. */
export const MaxWidth = styled.div<{ maxWidth?: string }>(({ maxWidth = "initial" }) => ({
  maxWidth,
  margin: "0 auto",
}));

/** As wide as its parent, up to a limit. */
export const MaxWidthBox = styled.div<{ maxWidth?: string }>(({ maxWidth }) => ({ width: "100%", maxWidth }));

// By how their children stand

/** As high as its parent, so that a child can take the rest of the height. */
export const FlexColumn = styled.div({ display: "flex", flexDirection: "column", height: "100%" });

/** The rows of the about page. */
export const AboutListColumn = styled.div({ display: "flex", flexDirection: "column", gap: "1rem" });

/** Its children stand in the middle, one below the other. */
export const CenteredColumn = styled.div({
  display: "flex",
  flexDirection: "column",
  alignItems: "center",
  justifyContent: "center",
});

import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** The usual width of a page's content. */
export const ContentWidth = styled.div({
  width: "100%",
  [`@media ${brandTheme.devices.tablet}`]: { width: brandTheme.contentDefaultBreakpointViewWidth, margin: "0 auto" },
});

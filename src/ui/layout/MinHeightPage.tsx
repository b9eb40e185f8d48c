import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { screenHeight } from "./screenHeight";

/** Fills the space between header and footer and grows with its content. */
export const MinHeightPage = styled.div({
  width: "100%",
  minHeight: screenHeight(brandTheme.header.height, brandTheme.footer.height),
});

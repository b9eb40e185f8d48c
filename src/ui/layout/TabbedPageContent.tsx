import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";
import { screenHeight } from "./screenHeight";

const { header, headerToggle, footer } = brandTheme;

/** For pages with header, tab bar and footer. */
export const TabbedPageContent = styled.div({
  width: "100%",
  height: screenHeight(header.height, headerToggle.height, footer.height),
});

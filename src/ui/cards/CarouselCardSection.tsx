import styled from "@emotion/styled";
import { CardSection } from "./CardSection";

/** Section that fills the remaining height of a `CarouselCard`. Its last child, e.g. a button, is at the bottom. */
export const CarouselCardSection = styled(CardSection)({
  display: "flex",
  flex: 1,
  flexDirection: "column",
  justifyContent: "space-between",
});

import styled from "@emotion/styled";
import { CardSection } from "./CardSection";

/** Fills the rest of a `CarouselCard`; buttons at its end stand at the card's foot. */
export const CarouselCardSection = styled(CardSection)({
  display: "flex",
  flex: 1,
  flexDirection: "column",
  justifyContent: "space-between",
});

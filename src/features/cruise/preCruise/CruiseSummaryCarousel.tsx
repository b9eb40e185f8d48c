import styled from "@emotion/styled";
import { Children, type ReactNode } from "react";
import { SlideShow } from "../carousels/SlideShow";

/** Carousel with a card for each future voyage. */
export const CruiseSummaryCarousel = ({ children }: { children: ReactNode }) => (
  <Cards>
    <SlideShow id="CruiseSummaryCarouselContainer" name="cruise-summary-carousel" slides={Children.toArray(children)} />
  </Cards>
);

/** Leaves space for the cards' shadows, which the carousel would otherwise cut off. */
const Cards = styled.div({ margin: "-4px", "& [role=tabpanel]": { width: "100%" } });

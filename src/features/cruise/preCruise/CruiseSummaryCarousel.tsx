import styled from "@emotion/styled";
import { Children, type ReactNode } from "react";
import { SlideShow } from "../carousels/SlideShow";

/** The voyages ahead, one card at a time. */
export const CruiseSummaryCarousel = ({ children }: { children: ReactNode }) => (
  <Cards>
    <SlideShow id="CruiseSummaryCarouselContainer" name="cruise-summary-carousel" slides={Children.toArray(children)} />
  </Cards>
);

/** The cards' shadows need room within the carousel. */
const Cards = styled.div({ margin: "-4px", "& [role=tabpanel]": { width: "100%" } });

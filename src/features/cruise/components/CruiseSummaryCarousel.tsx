import styled from "@emotion/styled";
import { Children, type ReactNode } from "react";
import { SlideShow } from "./SlideShow";

/** The voyages ahead, one card at a time. */
export const CruiseSummaryCarousel = ({ children }: { children: ReactNode }) => (
  <Cards>
    <SlideShow id="CruiseSummaryCarouselContainer" name="cruise-summary-carousel" slides={Children.toArray(children)} />
  </Cards>
);

const Cards = styled.div({ "& [role=tabpanel]": { width: "100%" } });

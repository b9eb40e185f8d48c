import styled from "@emotion/styled";
import { BaseCard } from "./BaseCard";

/** A card as a carousel's slide. */
export const CarouselCard = styled(BaseCard)({
  display: "flex",
  flexDirection: "column",
  height: "calc(100% - 15px)",
  margin: "5px 10px 10px",
});

import styled from "@emotion/styled";
import { BaseCard } from "./BaseCard";

/** Card that fills the height of a carousel slide. */
export const CarouselCard = styled(BaseCard)({
  display: "flex",
  flexDirection: "column",
  height: "calc(100% - 15px)",
  margin: "5px 10px 10px",
});

import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** Fills a tile; its last row stands at the foot. */
export const TileGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "space-between",
  height: "100%",
  fontFamily: brandTheme.typography.bookFontFamily,
});

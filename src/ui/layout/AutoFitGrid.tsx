import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

/** Excursion tiles. */
export const AutoFitGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(300px, 100%), 1fr))",
  gap: brandTheme.grid.gap,
  justifyContent: "center",
  [`@media ${brandTheme.devices.tablet}`]: {
    width: "80vw",
    margin: "0 auto",
    gridTemplateColumns: "repeat(auto-fit, 300px)",
  },
  [`@media ${brandTheme.devices.laptopL}`]: { gridTemplateColumns: "repeat(auto-fit, 400px)" },
});

import styled from "@emotion/styled";
import type { CSSProperties } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

interface Props {
  gridGap?: string;
  alignItems?: CSSProperties["alignItems"];
  margin?: string;
}

const { devices, grid } = brandTheme;

export const CardsGrid = styled.div<Props>(({ gridGap = grid.gap, alignItems = "initial", margin = grid.gap }) => ({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(270px, 100%), 1fr))",
  gap: gridGap,
  alignItems,
  margin,
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "repeat(2, 1fr)" },
  [`@media ${devices.laptop}`]: { gridTemplateColumns: "repeat(3, 1fr)" },
  [`@media ${devices.laptopL}`]: { gridTemplateColumns: "repeat(auto-fit, 300px)" },
}));

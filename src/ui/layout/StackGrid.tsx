import styled from "@emotion/styled";
import { brandTheme } from "#brand/theme/brandTheme";

export interface StackGridProps {
  gridGap?: string;
  /** Centres the grid, too. */
  maxWidth?: string;
  /** Cells from right to left; their text stays left-aligned. */
  reverse?: boolean;
}

/** Pairs of form fields: one below the other on phones, side by side from the tablet on. */
export const StackGrid = styled.div<StackGridProps>(({ gridGap = brandTheme.grid.gap, maxWidth, reverse }) => ({
  display: "grid",
  gridTemplateColumns: "1fr",
  gap: gridGap,
  ...(maxWidth && { maxWidth, margin: "0 auto" }),
  ...(reverse && { direction: "rtl", "& > *": { direction: "ltr", textAlign: "left" } }),
  [`@media ${brandTheme.devices.tablet}`]: {
    gridTemplateColumns: "repeat(2, 1fr)",
    // Fields stay level when one label wraps or one shows a help text.
    alignItems: "first baseline",
  },
}));

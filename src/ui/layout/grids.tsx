import styled from "@emotion/styled";
import { Children, type CSSProperties, type HTMLAttributes, type ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";

const { devices, grid, typography } = brandTheme;
const { gap } = grid;

// Grids for cards and tiles

/** Grid for cards with an image, e.g. excursions. It has as many columns as fit. Use it in a `PaddedSection`. */
export const AutoFitGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(300px, 100%), 1fr))",
  gap,
  justifyContent: "center",
  [`@media ${devices.tablet}`]: {
    width: "80vw",
    // Make room for two columns even on the narrowest tablets.
    minWidth: `calc(600px + ${gap})`,
    margin: "0 auto",
    gridTemplateColumns: "repeat(auto-fit, 300px)",
  },
  [`@media ${devices.laptopL}`]: { gridTemplateColumns: "repeat(auto-fit, 400px)" },
});

interface CardsGridProps {
  gridGap?: string;
  alignItems?: CSSProperties["alignItems"];
  margin?: string;
}

/** Grid for smaller cards, with two columns on tablets and three on laptops. */
export const CardsGrid = styled.div<CardsGridProps>(({ gridGap = gap, alignItems = "initial", margin = gap }) => ({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(270px, 100%), 1fr))",
  gap: gridGap,
  alignItems,
  margin,
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "repeat(2, 1fr)" },
  [`@media ${devices.laptop}`]: { gridTemplateColumns: "repeat(3, 1fr)" },
  [`@media ${devices.laptopL}`]: { gridTemplateColumns: "repeat(auto-fit, 300px)" },
}));

// Grids for parts of forms. For normal fields, use `FieldGrid`.

interface StackGridProps {
  gridGap?: string;
  /** CSS maximum width. If set, the grid is also centered. */
  maxWidth?: string;
  /** Whether the cells are arranged from right to left. Their text stays left-aligned. */
  reverse?: boolean;
}

/** Grid with one column on phones, and two on tablets and wider screens. */
export const StackGrid = styled.div<StackGridProps>(({ gridGap = gap, maxWidth, reverse }) => ({
  display: "grid",
  gridTemplateColumns: "1fr",
  gap: gridGap,
  ...(maxWidth && { maxWidth, margin: "0 auto" }),
  ...(reverse && { direction: "rtl", "& > *": { direction: "ltr", textAlign: "left" } }),
  [`@media ${devices.tablet}`]: {
    gridTemplateColumns: "repeat(2, 1fr)",
    // Align both fields, even if one of them has a longer label or help text.
    alignItems: "first baseline",
  },
}));

/** Row with a country code and a phone number. At large font sizes, the number wraps below the code. */
export const LabelGrid = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "start",
  gap: "10px",
  margin: "20px 0",
  "& > :first-of-type": { flex: "0 0 max(25%, 5.5rem)" },
  "& > :last-of-type": { flex: "1 1 10rem" },
});

// General grids

interface GridProps {
  gridTemplateColumns?: string;
  gridTemplateRows?: string;
  gridGap?: string;
  gridColGap?: string;
  gridRowGap?: string;
  gridColumnStart?: CSSProperties["gridColumnStart"];
  gridColumnEnd?: CSSProperties["gridColumnEnd"];
  justifyContent?: CSSProperties["justifyContent"];
}

export const Grid = styled.div<GridProps>(
  ({
    gridTemplateColumns = grid.template.columns,
    gridTemplateRows = grid.template.rows,
    gridGap = gap,
    gridColGap,
    gridRowGap,
    gridColumnStart,
    gridColumnEnd,
    justifyContent = "inherit",
  }) => ({
    display: "grid",
    gridTemplateColumns,
    gridTemplateRows,
    gap: gridGap,
    columnGap: gridColGap,
    rowGap: gridRowGap,
    gridColumnStart,
    gridColumnEnd,
    justifyContent,
  }),
);

interface ResponsiveGridProps extends GridProps, HTMLAttributes<HTMLDivElement> {
  children: ReactNode;
  /** Number of columns. Defaults to "auto-fit". A single child always uses "auto-fit". */
  columns?: number | "auto-fit";
  /**
   * With `true`, phones show a single column, and wider screens show columns of a fixed width. With `false`, the
   * columns share the full width on all devices.
   */
  mediaQuery?: boolean;
  /** Whether the first child is on the right. */
  reverse?: boolean;
}

/** Grid for the buttons in a dialog or form. */
export function ResponsiveGrid({
  children,
  columns = "auto-fit",
  mediaQuery = true,
  reverse = false,
  ...props
}: ResponsiveGridProps) {
  const count = Children.toArray(children).length === 1 ? "auto-fit" : columns;
  return (
    <ButtonColumns count={count} hasFixedColumns={mediaQuery} reverse={reverse} {...props}>
      {children}
    </ButtonColumns>
  );
}

interface ButtonColumnsProps {
  count: number | "auto-fit";
  hasFixedColumns: boolean;
  reverse: boolean;
}

const getColumnStyles = (count: number | "auto-fit", width: string) => ({
  gridTemplateColumns: `repeat(${count}, ${width})`,
});

const ButtonColumns = styled(
  Grid,
  preventPropForwarding("count", "hasFixedColumns", "reverse"),
)<ButtonColumnsProps>(({ count, hasFixedColumns, reverse }) => ({
  justifyContent: "center",
  direction: reverse ? "rtl" : undefined,
  "& > *": { direction: "ltr" },
  "& button, & > a": { width: "100%" },
  // Give all buttons in a row the same height, even if one label wraps.
  "& > button, & > a": { height: "auto" },
  ...(hasFixedColumns
    ? {
        [`@media ${devices.tablet}`]: getColumnStyles(count, "minmax(0, 217px)"),
        [`@media ${devices.laptopL}`]: getColumnStyles(count, "minmax(0, 240px)"),
      }
    : // `repeat(auto-fit, 1fr)` is invalid CSS, because "auto-fit" needs a minimum width.
      getColumnStyles(count, count === "auto-fit" ? "minmax(min(100%, 150px), 1fr)" : "1fr")),
}));

// Grids for new pages. No page uses them at the moment.

/** Grid that fills a tile, with the last row at the bottom. */
export const TileGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "space-between",
  height: "100%",
  fontFamily: typography.bookFontFamily,
});

/** Grid with a narrow left column and a wide right one. On phones, there is a single column. */
export const SidebarGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "1fr",
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "1fr 2fr", gap },
});

/** Grid with three rows. The third one fills the remaining height. */
export const HeaderContentGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "auto auto 1fr",
});

/** `StackGrid` whose two columns have a fixed width. */
export const TwoColumnGrid = styled(StackGrid)({
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "repeat(2, 260px)" },
  [`@media ${devices.laptop}`]: { gridTemplateColumns: "repeat(2, 300px)" },
});

import styled from "@emotion/styled";
import { Children, type CSSProperties, type HTMLAttributes, type ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";

const { devices, grid, typography } = brandTheme;
const { gap } = grid;

// Cards and tiles

/** Cards with a picture, such as excursions, in a `PaddedSection`: as many columns as there is room for. */
export const AutoFitGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(300px, 100%), 1fr))",
  gap,
  justifyContent: "center",
  [`@media ${devices.tablet}`]: {
    width: "80vw",
    // Two columns on the narrowest tablet, too.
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

/** Smaller cards: two columns on tablets, three on laptops. */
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

/** Fills a tile; its last row stands at the foot. */
export const TileGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  alignContent: "space-between",
  height: "100%",
  fontFamily: typography.bookFontFamily,
});

// Pages

/** A narrow column beside a wide one. */
export const SidebarGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "1fr",
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "1fr 2fr", gap },
});

/** Two rows as high as their content; the third takes the rest. */
export const HeaderContentGrid = styled.div({
  display: "grid",
  gridTemplateColumns: "minmax(0, 1fr)",
  gridTemplateRows: "auto auto 1fr",
});

// Forms; `FieldGrid` is the one for their fields.

interface StackGridProps {
  gridGap?: string;
  /** Centres the grid, too. */
  maxWidth?: string;
  /** Cells from right to left; their text stays left-aligned. */
  reverse?: boolean;
}

/** Pairs: one below the other on phones, side by side from the tablet on. */
export const StackGrid = styled.div<StackGridProps>(({ gridGap = gap, maxWidth, reverse }) => ({
  display: "grid",
  gridTemplateColumns: "1fr",
  gap: gridGap,
  ...(maxWidth && { maxWidth, margin: "0 auto" }),
  ...(reverse && { direction: "rtl", "& > *": { direction: "ltr", textAlign: "left" } }),
  [`@media ${devices.tablet}`]: {
    gridTemplateColumns: "repeat(2, 1fr)",
    // Fields stay level when one label wraps or one shows a help text.
    alignItems: "first baseline",
  },
}));

/** The fields of the sign-in. */
export const TwoColumnGrid = styled(StackGrid)({
  [`@media ${devices.tablet}`]: { gridTemplateColumns: "repeat(2, 260px)" },
  [`@media ${devices.laptop}`]: { gridTemplateColumns: "repeat(2, 300px)" },
});

/** A country code beside a phone number, or above it when large type needs the room. */
export const LabelGrid = styled.div({
  display: "flex",
  flexWrap: "wrap",
  alignItems: "start",
  gap: "10px",
  margin: "20px 0",
  "& > :first-of-type": { flex: "0 0 max(25%, 5.5rem)" },
  "& > :last-of-type": { flex: "1 1 10rem" },
});

/** Lays out the hosted payment fields of the children named "cardNumber" and "securityCode". */
export const CardPaymentFields = styled.div({
  display: "grid",
  gap,
  "& iframe": { maxWidth: "none" },
  [`@media ${devices.mobileL}`]: {
    gridTemplateColumns: "2fr 1fr",
    "& .cardNumber iframe": { maxWidth: "60vw" },
    "& .securityCode iframe": { maxWidth: "30vw" },
  },
});

/** Two hosted payment fields side by side, or one below the other in large type. */
export const TwoColumnFields = styled.div({
  display: "grid",
  gridTemplateColumns: "repeat(auto-fit, minmax(min(100%, 7rem), 1fr))",
  gap,
  "& > * > iframe": { maxWidth: "43vw" },
});

/** The label line above a hosted payment field. */
export const FieldRow = styled.div({ display: "flex", alignItems: "center", minHeight: "1.75rem" });

// Any other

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
  /** "auto-fit" unless given, and always for a single child. */
  columns?: number | "auto-fit";
  /** Columns of a fixed width from the tablet on, one below; without it they share the width everywhere. */
  mediaQuery?: boolean;
  /** The first child stands rightmost. */
  reverse?: boolean;
}

/** A row of buttons in a dialog or a form. */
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
  // As high as a neighbour whose label wraps.
  "& > button, & > a": { height: "auto" },
  ...(hasFixedColumns
    ? {
        [`@media ${devices.tablet}`]: getColumnStyles(count, "minmax(0, 217px)"),
        [`@media ${devices.laptopL}`]: getColumnStyles(count, "minmax(0, 240px)"),
      }
    : // A flexible width can't repeat by itself; it needs a least width to know how many fit.
      getColumnStyles(count, count === "auto-fit" ? "minmax(min(100%, 150px), 1fr)" : "1fr")),
}));

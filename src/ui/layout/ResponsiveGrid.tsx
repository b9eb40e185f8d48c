import styled from "@emotion/styled";
import { Children, type HTMLAttributes, type ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Grid, type GridProps } from "./Grid";
import { ownProps } from "./ownProps";

interface Props extends GridProps, HTMLAttributes<HTMLDivElement> {
  children: ReactNode;
  /** "auto-fit" unless given, and always for a single child. */
  columns?: number | "auto-fit";
  /** Columns of a fixed width from the tablet on, one below; without it they share the width everywhere. */
  mediaQuery?: boolean;
  /** The first child stands rightmost. */
  reverse?: boolean;
}

interface BoxProps {
  count: number | "auto-fit";
  hasFixedColumns: boolean;
  reverse: boolean;
}

const { tablet, laptopL } = brandTheme.devices;
const columnsOf = (count: number | "auto-fit", width: string) => ({
  gridTemplateColumns: `repeat(${count}, ${width})`,
});

const Box = styled(
  Grid,
  ownProps("count", "hasFixedColumns", "reverse"),
)<BoxProps>(({ count, hasFixedColumns, reverse }) => ({
  justifyContent: "center",
  direction: reverse ? "rtl" : undefined,
  "& > *": { direction: "ltr" },
  "& button, & > a": { width: "100%" },
  ...(hasFixedColumns
    ? {
        [`@media ${tablet}`]: columnsOf(count, "minmax(0, 217px)"),
        [`@media ${laptopL}`]: columnsOf(count, "minmax(0, 240px)"),
      }
    : // A flexible width can't repeat by itself; it needs a least width to know how many fit.
      columnsOf(count, count === "auto-fit" ? "minmax(min(100%, 150px), 1fr)" : "1fr")),
}));

/** A row of buttons in a dialog or a form. */
export function ResponsiveGrid({
  children,
  columns = "auto-fit",
  mediaQuery = true,
  reverse = false,
  ...props
}: Props) {
  const count = Children.toArray(children).length === 1 ? "auto-fit" : columns;
  return (
    <Box count={count} hasFixedColumns={mediaQuery} reverse={reverse} {...props}>
      {children}
    </Box>
  );
}

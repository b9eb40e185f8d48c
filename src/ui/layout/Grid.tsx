import styled from "@emotion/styled";
import type { CSSProperties } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

const { template, gap } = brandTheme.grid;

export interface GridProps {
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
    gridTemplateColumns = template.columns,
    gridTemplateRows = template.rows,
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

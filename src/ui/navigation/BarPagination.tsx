import styled from "@emotion/styled";
import { Fragment, type ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { ownProps } from "../layout/ownProps";
import { type PageItem, type PaginationProps, pageItems } from "./pageItems";

type Render<Result> = (item: PageItem, index: number, items: PageItem[]) => Result;

interface Props extends PaginationProps {
  /** What screen readers hear; the page's number unless given. */
  renderLabel?: Render<string>;
  renderItem?: Render<ReactNode>;
}

const { color, activeColor } = brandTheme.pagination;

const List = styled.ul({
  display: "flex",
  alignItems: "center",
  justifyContent: "space-between",
  gap: "12px",
  listStyle: "none",
  margin: 0,
  padding: "12px 0",
  "& > li": { flex: 1 },
});

const Segment = styled(
  "button",
  ownProps("selected"),
)<{ selected: boolean }>(({ selected }) => ({
  position: "relative",
  display: "block",
  boxSizing: "border-box",
  width: "100%",
  height: "8px",
  padding: 0,
  border: `4px solid ${selected ? activeColor : color}`,
  "@media (forced-colors: active)": { borderColor: selected ? "Highlight" : "ButtonText" },
  borderRadius: "4px",
  cursor: "pointer",
  transition: "border-color 0.2s",
  // A bar is thin for a finger.
  "&::after": { content: '""', position: "absolute", inset: "-20px 0" },
  "&:hover, &:focus": { ...brandTheme.focus.baseOutline, outlineOffset: "6px" },
}));

/** A row of bars, one for each page. */
export function BarPagination({ renderLabel = ({ page }) => String(page), renderItem, ...pages }: Props) {
  const drawSegment: Render<ReactNode> = (item, index, items) => {
    const label = renderLabel(item, index, items);
    return (
      <li>
        <Segment
          type="button"
          selected={item.selected}
          aria-label={label}
          aria-current={item.selected || undefined}
          title={label}
          onClick={item.onClick}
        />
      </li>
    );
  };
  return (
    <List>
      {pageItems(pages).map((item, index, items) => (
        <Fragment key={item.page}>{(renderItem ?? drawSegment)(item, index, items)}</Fragment>
      ))}
    </List>
  );
}

import styled from "@emotion/styled";
import { Fragment, type ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { buildPaginationItems, type PaginationItem, type PaginationProps } from "./buildPaginationItems";

type PaginationItemRenderer<Result> = (item: PaginationItem, index: number, items: PaginationItem[]) => Result;

interface Props extends PaginationProps {
  /** Returns the label for screen readers. Defaults to the page number. */
  renderLabel?: PaginationItemRenderer<string>;
  renderItem?: PaginationItemRenderer<ReactNode>;
}

/** Row of bars that each open one page, e.g. of a carousel. */
export function BarPagination({ renderLabel = ({ page }) => String(page), renderItem, ...pages }: Props) {
  const renderSegment: PaginationItemRenderer<ReactNode> = (item, index, items) => {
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
      {buildPaginationItems(pages).map((item, index, items) => (
        <Fragment key={item.page}>{(renderItem ?? renderSegment)(item, index, items)}</Fragment>
      ))}
    </List>
  );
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
  preventPropForwarding("selected"),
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
  // Enlarge the touch area, because the bars are thin.
  "&::after": { content: '""', position: "absolute", inset: "-20px 0" },
  "&:hover, &:focus": { ...brandTheme.focus.baseOutline, outlineOffset: "6px" },
}));

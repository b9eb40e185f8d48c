import styled from "@emotion/styled";
import { Fragment, type ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { focusRing } from "../styles/focusRing";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { buildPaginationItems, type PaginationItem, type PaginationProps } from "./buildPaginationItems";

interface Props extends PaginationProps {
  renderItem?: (item: PaginationItem) => ReactNode;
}

const Dot = styled(
  "button",
  preventPropForwarding("selected"),
)<{ selected: boolean }>(({ selected }) => ({
  boxSizing: "border-box",
  position: "relative",
  width: "1rem",
  height: "1rem",
  margin: "0 0.25rem",
  padding: 0,
  border: `1px solid ${brandTheme.gray}`,
  borderRadius: "50%",
  background: selected ? brandTheme.primary : brandTheme.white,
  "@media (forced-colors: active)": { background: selected ? "Highlight" : "Canvas" },
  transition: "background-color 0.2s",
  cursor: "pointer",
  // Enlarge the touch area, because the dots are small.
  "&::after": { content: '""', position: "absolute", inset: "-14px -4px" },
  ...focusRing,
}));

const renderDot = ({ page, selected, onClick }: PaginationItem) => (
  <li>
    <Dot
      type="button"
      selected={selected}
      aria-label={`ticket ${page}`}
      aria-current={selected || undefined}
      onClick={onClick}
    />
  </li>
);

/** Row of dots that each open one boarding pass or ticket. The current dot is highlighted. */
export const DotPagination = ({ renderItem = renderDot, ...pages }: Props) => (
  <nav>
    <List>
      {buildPaginationItems(pages).map((item) => (
        <Fragment key={item.page}>{renderItem(item)}</Fragment>
      ))}
    </List>
  </nav>
);

const List = styled.ul({ display: "flex", justifyContent: "center", listStyle: "none", margin: 0, padding: 0 });

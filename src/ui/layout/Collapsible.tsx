import styled from "@emotion/styled";
import type { HTMLAttributes } from "react";

interface Props extends HTMLAttributes<HTMLDivElement> {
  isOpen: boolean;
}

export const COLLAPSE_DURATION_MS = 300;

/** Expands and collapses its children with an animation. Collapsed children can't be focused. */
export const Collapsible = ({ isOpen, children, ...attributes }: Props) => (
  <Rows data-open={isOpen ? "" : undefined} {...attributes}>
    <div>{children}</div>
  </Rows>
);

const Rows = styled.div({
  display: "grid",
  gridTemplateRows: "0fr",
  visibility: "hidden",
  opacity: 0,
  transition: `${COLLAPSE_DURATION_MS}ms`,
  transitionProperty: "grid-template-rows, opacity, visibility",
  "&[data-open]": { gridTemplateRows: "1fr", visibility: "visible", opacity: 1 },
  "& > div": { minWidth: 0, minHeight: 0, overflow: "hidden" },
  "@media (prefers-reduced-motion: reduce)": { transition: "none" },
});

import styled from "@emotion/styled";
import type { HTMLAttributes } from "react";
import { brandTheme } from "#brand/theme/brandTheme";

const { devices, white, lightGray } = brandTheme;

const Panel = styled.div({
  boxSizing: "border-box",
  height: "100%",
  overflow: "auto",
  background: white,
  [`@media ${devices.tablet}`]: { height: "auto", maxWidth: "670px", margin: "0 auto" },
  [`@media ${devices.laptop}`]: { maxWidth: "827px" },
});

const Inner = styled.div({
  [`@media ${devices.tablet}`]: { margin: "1rem", border: `1px solid ${lightGray}` },
});

/** A white panel: it scrolls in itself on phones and stands framed in the middle on wider screens. */
export const ContentPanel = ({ children, ...attributes }: HTMLAttributes<HTMLDivElement>) => (
  <Panel {...attributes}>
    <Inner>{children}</Inner>
  </Panel>
);

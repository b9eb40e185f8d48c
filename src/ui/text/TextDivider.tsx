import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body1 } from "./Typography";

/** Text with a horizontal line on each side. */
export const TextDivider = ({ text }: { text?: ReactNode }) => (
  <Row>
    <Body1>{text}</Body1>
  </Row>
);

const Row = styled.div({
  display: "flex",
  alignItems: "center",
  textAlign: "center",
  padding: "1em",
  "&::before, &::after": { content: '""', flex: 1, borderBottom: `1px solid ${brandTheme.dividerColor}` },
  "&::before": { marginRight: "0.5em" },
  "&::after": { marginLeft: "0.5em" },
});

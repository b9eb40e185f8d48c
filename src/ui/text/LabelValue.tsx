import type { HTMLAttributes, ReactNode } from "react";
import { Body2, Label } from "./Typography";

interface Props extends HTMLAttributes<HTMLDivElement> {
  label: ReactNode;
  value: ReactNode;
  bold?: boolean;
  marginBottom?: boolean;
}

/** Label and value on one line, e.g. "Deck: 5". */
export const LabelValue = ({ label, value, bold = false, marginBottom, ...attributes }: Props) => (
  <div style={{ marginBottom: marginBottom ? "5px" : 0 }} {...attributes}>
    <Label as="span">{label}: </Label>
    <Body2 component="span" color="secondary" fontWeight={bold ? "bold" : undefined}>
      {value}
    </Body2>
  </div>
);

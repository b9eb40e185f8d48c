import type { ReactNode } from "react";
import { H3, Label } from "#ui/text/Typography";

interface Props {
  label?: ReactNode;
  value: ReactNode;
}

export const InlineLabelValue = ({ label, value }: Props) => (
  <div style={{ margin: "5px 0" }}>
    <Label component="span">{label}: </Label>
    <H3 component="span">{value}</H3>
  </div>
);

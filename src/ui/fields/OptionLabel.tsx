import styled from "@emotion/styled";
import type { ComponentPropsWithoutRef, ReactNode } from "react";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface OptionLabelProps extends ComponentPropsWithoutRef<"label"> {
  /** Checkbox, switch or radio button that the label belongs to. */
  control: ReactNode;
  alignItems?: "center" | "start";
}

/** Label next to a control. Tapping the label is the same as tapping the control. */
export function OptionLabel({ control, alignItems = "center", children, ...label }: OptionLabelProps) {
  return (
    <Row {...label} alignItems={alignItems}>
      {control}
      {children}
    </Row>
  );
}

const Row = styled(
  "label",
  preventPropForwarding("alignItems"),
)<{ alignItems: string }>(({ alignItems }) => ({
  display: "inline-flex",
  alignItems,
  gap: "12px",
  minHeight: "44px",
  cursor: "pointer",
}));

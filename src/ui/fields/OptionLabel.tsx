import styled from "@emotion/styled";
import type { ComponentPropsWithoutRef, ReactNode } from "react";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface OptionLabelProps extends ComponentPropsWithoutRef<"label"> {
  /** The checkbox, switch or radio button that the children say something of. */
  control: ReactNode;
  alignItems?: "center" | "start";
}

/** A control beside its label; a tap on either counts. */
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

import styled from "@emotion/styled";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface CheckboxRowProps {
  noMargin?: boolean;
  /** Whether the row is as high as a text field. */
  minHeight?: boolean;
}

/** Row for a checkbox and its label. */
export const CheckboxRow = styled(
  "div",
  preventPropForwarding("noMargin", "minHeight"),
)<CheckboxRowProps>(({ noMargin, minHeight }) => ({
  display: "flex",
  alignItems: "center",
  minHeight: minHeight ? "55px" : "35px",
  margin: noMargin ? 0 : "10px 0",
}));

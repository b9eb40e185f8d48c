import styled from "@emotion/styled";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { fieldTextStyles } from "./fieldStyles";

/** Label for a group of controls, on the same line as the controls. */
export const InlineFormLabel = styled("label", preventPropForwarding("alignItems"))<{ alignItems?: string }>(
  fieldTextStyles,
  ({ alignItems = "center" }) => ({ display: "inline-block", alignItems, transform: "translateY(1.5px)" }),
);

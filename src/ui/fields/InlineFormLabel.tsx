import styled from "@emotion/styled";
import { preventPropForwarding } from "../styles/preventPropForwarding";
import { fieldTextStyles } from "./fieldStyles";

/** The label of several controls, in one line with them. */
export const InlineFormLabel = styled("label", preventPropForwarding("alignItems"))<{ alignItems?: string }>(
  fieldTextStyles,
  ({ alignItems = "center" }) => ({ display: "inline-block", alignItems, transform: "translateY(1.5px)" }),
);

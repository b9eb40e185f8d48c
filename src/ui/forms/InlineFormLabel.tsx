import styled from "@emotion/styled";
import { ownProps } from "../layout/ownProps";
import { enteredText } from "./fieldStyles";

/** The label of several controls, in one line with them. */
export const InlineFormLabel = styled("label", ownProps("alignItems"))<{ alignItems?: string }>(
  enteredText,
  ({ alignItems = "center" }) => ({ display: "inline-block", alignItems, transform: "translateY(1.5px)" }),
);

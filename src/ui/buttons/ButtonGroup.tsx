import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface Props {
  /** Square corners on the side where the group joins another block. */
  blendTop?: boolean;
  blendBottom?: boolean;
  children: ReactNode;
}

/** Buttons joined into one block, which share the row equally. */
export const ButtonGroup = styled(
  "div",
  preventPropForwarding("blendTop", "blendBottom"),
)<Props>(({ blendTop, blendBottom }) => {
  const top = blendTop ? 0 : "4px";
  const bottom = blendBottom ? 0 : "4px";
  return {
    display: "flex",
    alignItems: "stretch",
    borderRadius: `${top} ${top} ${bottom} ${bottom}`,
    overflow: "hidden",
    "&& button": {
      flex: "1 1 auto",
      minWidth: 0,
      width: "100%",
      height: "auto",
      minHeight: "2.75rem",
      padding: "4px 8px",
      borderRadius: 0,
    },
    // The block cuts off a ring around the button.
    "& button:focus-visible": { outlineOffset: "-4px", boxShadow: "none" },
  };
});

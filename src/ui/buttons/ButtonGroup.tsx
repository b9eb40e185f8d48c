import styled from "@emotion/styled";
import type { ReactNode } from "react";
import { preventPropForwarding } from "../styles/preventPropForwarding";

interface Props {
  /** Whether the top corners are square, because the group touches the block above. */
  blendTop?: boolean;
  blendBottom?: boolean;
  children: ReactNode;
}

/** Row of buttons of equal width, without space between them. */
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
    // The group clips everything outside its box, so draw the focus ring inside the button.
    "& button:focus-visible": { outlineOffset: "-4px", boxShadow: "none" },
  };
});

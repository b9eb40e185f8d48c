import styled from "@emotion/styled";
import { systemColors } from "#brand/theme/systemColors";
import { Collapsible } from "../layout/Collapsible";
import { Body3 } from "../text/Typography";
import type { AlertProps } from "./BaseAlert";
import { StyledAlert } from "./StyledAlert";

interface CollapsibleAlertProps extends Omit<AlertProps, "onClick"> {
  open: boolean;
  message: string;
  onClick?: () => void;
}

/** A notice that folds open and shut, and can be tapped. */
export function CollapsibleAlert({ open, message, onClick, ...alert }: CollapsibleAlertProps) {
  const text = (
    <Body3 component="span" display="block" color="secondary" margin="0">
      {message}
    </Body3>
  );
  return (
    <Collapsible isOpen={open}>
      <StyledAlert {...alert}>
        {onClick ? (
          <MessageButton type="button" className="interactable" onClick={onClick}>
            {text}
          </MessageButton>
        ) : (
          text
        )}
      </StyledAlert>
    </Collapsible>
  );
}

const MessageButton = styled.button({
  display: "block",
  width: "100%",
  padding: 0,
  border: "none",
  background: "none",
  font: "inherit",
  textAlign: "inherit",
  cursor: "pointer",
  // The folding box cuts off a ring around the text.
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
});

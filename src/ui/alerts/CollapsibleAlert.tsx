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

/** Alert that can expand and collapse. If it has an `onClick`, the guest can tap the message. */
export function CollapsibleAlert({ open, message, onClick, ...alert }: CollapsibleAlertProps) {
  const messageText = (
    <Body3 component="span" display="block" color="secondary" margin="0">
      {message}
    </Body3>
  );
  return (
    <Collapsible isOpen={open}>
      <StyledAlert {...alert}>
        {onClick ? (
          <MessageButton type="button" className="interactable" onClick={onClick}>
            {messageText}
          </MessageButton>
        ) : (
          messageText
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
  // The collapsible box clips everything outside it, so draw the focus ring inside.
  "&:focus-visible": { outline: `3px solid ${systemColors.focusBlue}`, outlineOffset: "-3px" },
});

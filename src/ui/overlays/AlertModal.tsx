import styled from "@emotion/styled";
import { type ReactNode, useId } from "react";
import { brandTheme } from "#brand/theme/brandTheme";
import { Body1, H3 } from "../text/Typography";
import { type ModalButton, ModalButtonList } from "./ModalButtonList";
import { ResponsiveModal, type ResponsiveModalProps } from "./ResponsiveModal";

export interface AlertModalProps extends ResponsiveModalProps {
  title?: ReactNode;
  message?: ReactNode;
  buttons: readonly ModalButton[];
}

/** Dialog with a title, a message and buttons. `children` are rendered below the message. */
export function AlertModal({
  title,
  message,
  buttons,
  className = "native_modal",
  children,
  ...props
}: AlertModalProps) {
  const id = useId();
  return (
    <ResponsiveModal
      role="alertdialog"
      labelledBy={title ? `${id}title` : `${id}message`}
      describedBy={title ? `${id}message` : undefined}
      {...props}
      className={className}
    >
      {title && (
        <H3 component="h1" align="center" margin="0" id={`${id}title`}>
          {title}
        </H3>
      )}
      <Message>
        <Body1 component="div" align="center" id={`${id}message`} style={{ whiteSpace: "pre-line" }}>
          {message}
        </Body1>
        {children}
      </Message>
      <ModalButtonList buttons={buttons} onButtonPress={props.onButtonPress} reverse />
    </ResponsiveModal>
  );
}

const { tablet, laptopL } = brandTheme.devices;

const Message = styled.div({
  marginTop: "0.75rem",
  marginBottom: "35px",
  overflowWrap: "anywhere",
  [`@media ${tablet}`]: { marginBottom: "40px" },
  [`@media ${laptopL}`]: { marginBottom: "60px" },
});

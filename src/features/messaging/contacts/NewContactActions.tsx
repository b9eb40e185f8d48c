import styled from "@emotion/styled";
import { useDispatch } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { Button } from "#ui/buttons/Button";
import { startAddContact, startBlockContact, startLeaveConversation } from "../chat/actions";

interface Props {
  senderId: string;
  name: string;
  convoId: string;
}

/** Buttons for a message from a non-contact: add or block the sender, or delete the conversation. */
export function NewContactActions({ senderId, name, convoId }: Props) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const contactActions = [
    { text: appMessages.add, action: () => startAddContact({ contactId: senderId, allowBlocked: true }) },
    { text: appMessages.delete, action: () => startLeaveConversation(convoId) },
    { text: appMessages.block, action: () => startBlockContact(senderId) },
  ];
  return (
    <Row>
      {contactActions.map(({ text, action }) => (
        <Button
          key={text.id}
          kind="chat-dialog"
          type="button"
          aria-label={`${formatMessage(text)} ${name}`}
          onClick={() => dispatch(action())}
        >
          {formatMessage(text)}
        </Button>
      ))}
    </Row>
  );
}

const Row = styled.div({
  display: "flex",
  // The buttons wrap if the font is large.
  flexWrap: "wrap",
  rowGap: "0.75rem",
  maxWidth: "22rem",
  padding: "0 0 1rem 3.25rem",
  "& > *": { flex: "1 0 3.5rem" },
});

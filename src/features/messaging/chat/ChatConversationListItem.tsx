import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { selectShipDateTime } from "#state/selectors/ship";
import { ChatHead, ChatListRow } from "../ChatListRow";
import type { ConversationListItem } from "../selectors";
import { ConversationRowContent } from "./ConversationRowContent";

interface Props {
  conversation: ConversationListItem;
  /** Radio button that selects the row. */
  input?: ReactNode;
}

/** List row with the name of the other guest and the latest message. */
export function ChatConversationListItem({ conversation, input }: Props) {
  const { formatMessage } = useIntl();
  const { fullName, initials, isContact, blocked, unread, lastMessage } = conversation;
  const today = useSelector((state: RootState) => selectShipDateTime(state)?.toISODate());
  const sentAt = lastMessage?.formattedTime;
  const latestMessage = () => {
    if (blocked) return formatMessage(appMessages.blocked);
    return isContact ? lastMessage?.encryptedMessage : formatMessage(appMessages.newContactAlert);
  };
  return (
    <ChatListRow input={input} chatHead={<ChatHead aria-hidden>{initials.join("")}</ChatHead>}>
      <ConversationRowContent
        name={fullName || formatMessage(appMessages.contact)}
        unread={!!unread}
        receivedTime={sentAt?.toFormat(sentAt.toISODate() === today ? "h:mm a" : "MMM d, h:mm a")}
        latestMessage={latestMessage()}
      />
    </ChatListRow>
  );
}

/** Returns the values for the row's screen reader label. */
export const getConversationLabelValues = ({ fullName, lastMessage }: ConversationListItem) => ({
  fullName,
  encryptedMessage: lastMessage?.encryptedMessage ?? "",
  formattedTime: lastMessage?.formattedTime.toFormat("h:mm") ?? "",
});

import type { ReactNode } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { ListedConversation } from "#state/selectors/chat";
import { ChatHead, ChatListRow } from "./ChatListRow";
import { ConversationRowContent } from "./ConversationRowContent";

interface Props {
  conversation: ListedConversation;
  /** Chooses the row. */
  input?: ReactNode;
}

/** With whom the guest talks, and what was said last. */
export function ChatConversationListItem({ conversation, input }: Props) {
  const { formatMessage } = useIntl();
  const { fullName, initials, isContact, blocked, unread, lastMessage } = conversation;
  const latestMessage = () => {
    if (blocked) return formatMessage(appMessages.blocked);
    return isContact ? lastMessage?.encryptedMessage : formatMessage(appMessages.newContactAlert);
  };
  return (
    <ChatListRow input={input} chatHead={<ChatHead aria-hidden>{initials.join("")}</ChatHead>}>
      <ConversationRowContent
        name={fullName || formatMessage(appMessages.contact)}
        unread={!!unread}
        receivedTime={lastMessage?.formattedTime.toFormat("h:mm a")}
        latestMessage={latestMessage()}
      />
    </ChatListRow>
  );
}

/** What screen readers say of the row. */
export const conversationValues = ({ fullName, lastMessage }: ListedConversation) => ({
  fullName,
  encryptedMessage: lastMessage?.encryptedMessage ?? "",
  formattedTime: lastMessage?.formattedTime.toFormat("h:mm") ?? "",
});

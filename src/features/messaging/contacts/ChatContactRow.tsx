import type { ReactNode } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { CHAT_MODES } from "#state/types/chat";
import { GrayIcon } from "#ui/icons/IconWrapper";
import { PlusIcon } from "#ui/icons/PlusIcon";
import { Body1, ScreenReaderOnly } from "#ui/text/Typography";
import { ChatHead, ChatListRow } from "../ChatListRow";
import { selectChatMode, type selectContactsWithInitials } from "../selectors";

export type ContactWithInitials = ReturnType<typeof selectContactsWithInitials>[number];

interface Props {
  contact: ContactWithInitials;
  /** Radio button that selects the row. */
  input?: ReactNode;
}

/** Row for a contact, or for a search result that can be added to the contacts. */
export function ChatContactRow({ contact: { fullName, initials, blocked }, input }: Props) {
  const { formatMessage } = useIntl();
  const isSearchResult = useSelector(selectChatMode) === CHAT_MODES.SEARCH;
  return (
    <ChatListRow
      input={input}
      chatHead={<ChatHead aria-hidden>{initials.join("")}</ChatHead>}
      button={isSearchResult && <GrayIcon IconComponent={<PlusIcon />} width="24px" height="24px" />}
    >
      <Body1 component="span">
        {fullName}
        {blocked && ` (${formatMessage(appMessages.blocked)})`}
        {isSearchResult && (
          <ScreenReaderOnly component="span"> {formatMessage(appMessages.newContact)}</ScreenReaderOnly>
        )}
      </Body1>
    </ChatListRow>
  );
}

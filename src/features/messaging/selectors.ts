import { DateTime } from "luxon";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import { selectUnreadCounts } from "#state/selectors/chat";
import { createSelector, emptyList, emptyRecord } from "#state/selectors/createSelector";
import { selectShipTimeZoneOffset } from "#state/selectors/ship";
import {
  CHAT_MODES,
  type ChatContact,
  type ChatMessage,
  type ChatUserEntry,
  type Conversation,
} from "#state/types/chat";

export const selectDiningErrors = (state: RootState) => state.app.dining.errors;

export const selectChatMode = (state: RootState) => state.chat.chatMode;
export const selectCurrentConversationId = (state: RootState) => state.chat.currentConversation.id;
export const selectCreatedConversationId = (state: RootState) => state.chat.currentConversation.createdId;
/** Whether the open conversation's history has been loaded. */
export const selectIsAtEndOfMessages = (state: RootState) =>
  !!state.chat.atEndOfMessages[selectCurrentConversationId(state) ?? ""];
export const selectChatCurrentContact = (state: RootState) => state.chat.currentContact;
export const selectChatCurrentContactInfo = (state: RootState) => state.chat.currentContact.contact ?? emptyRecord;
export const selectChatNotifiedId = (state: RootState) => state.chat.notified.id;
export const selectChatNotifiedCount = (state: RootState) => state.chat.notified.count;
export const selectCurrentConversationUnread = (state: RootState) =>
  selectUnreadCounts(state)[selectCurrentConversationId(state) ?? ""] ?? 0;

/** Converts a stored name, e.g. "Ada | Lovelace", to "Ada Lovelace". */
const formatDisplayName = (name?: string | null) => name?.replace(/\s*\|\s*/, " ") ?? "";
const getInitials = (name?: string | null) => name?.split(" | ").map((part) => part.charAt(0)) ?? [];

const findOtherParticipant = (participants: readonly string[] | undefined, principal: string) =>
  participants?.find((participant) => participant !== principal);

const selectChatContacts = (state: RootState) => state.chat.contacts;
const selectConversationList = (state: RootState) => state.chat.conversations.convoList;

export function selectConversationPartner(state: RootState) {
  const principal = selectPrincipal(state);
  if (!principal) return null;
  const id = selectCurrentConversationId(state);
  const listedParticipants = selectConversationList(state)?.find(
    (conversation) => conversation.id === id,
  )?.participants;
  return findOtherParticipant(listedParticipants ?? state.chat.currentConversation.participants, principal) ?? null;
}
const selectPartnerContact = (state: RootState) => {
  const partner = selectConversationPartner(state);
  return selectChatContacts(state)?.find(({ fidelioId }) => fidelioId === partner);
};
export const selectConversationPartnerName = (state: RootState) =>
  formatDisplayName(selectPartnerContact(state)?.name) || null;
export const selectConversationPartnerBlocked = (state: RootState) => selectPartnerContact(state)?.blocked ?? null;

/** Chat users by guest id. New chat partners have no name yet, so take it from the guest's contacts. */
const selectUserMapWithNames = createSelector(
  [(state: RootState) => state.chat.conversations.userMap, selectChatContacts],
  (userMap, contacts) => {
    if (!contacts) return null;
    const namedUsers = Object.entries(userMap).map(([id, user]): [string, ChatUserEntry] => {
      const contact = !user.name ? contacts.find(({ fidelioId }) => fidelioId === id) : undefined;
      return [id, contact ? { ...user, handle: contact.handle ?? null, name: contact.name } : user];
    });
    return Object.fromEntries(namedUsers);
  },
);

export interface ConversationListItem extends Omit<Conversation, "lastMessage"> {
  fullName: string;
  initials: string[];
  isContact: boolean;
  blocked: boolean;
  otherUserPrincipal: string;
  /** Null if the server hasn't sent an unread count for the conversation. */
  unread: boolean | null;
  /** `formattedTime` is in the ship's local time. */
  lastMessage?: ChatMessage & { formattedTime: DateTime };
}

/** Conversations for the list, with the partner's name and the unread status. Null until the contacts are loaded. */
export const selectConvoListWithName = createSelector(
  [
    selectUserMapWithNames,
    selectConversationList,
    selectPrincipal,
    selectChatContacts,
    selectUnreadCounts,
    (state: RootState) => selectShipTimeZoneOffset(state) ?? 0,
  ],
  (users, conversations, principal, contacts, unreadCounts, offset): ConversationListItem[] | null => {
    if (!users) return null;
    if (!conversations || !principal) return [];
    return conversations.flatMap(({ lastMessage, ...conversation }) => {
      const other = findOtherParticipant(conversation.participants, principal);
      const user = other && users[other];
      if (!user) return [];
      const contact = contacts?.find(({ fidelioId }) => fidelioId === other);
      const count = unreadCounts[conversation.id];
      const formattedTime = lastMessage && DateTime.fromMillis(lastMessage.sentAt + offset, { zone: "utc" });
      return {
        ...conversation,
        fullName: formatDisplayName(user.name),
        initials: getInitials(user.name),
        isContact: !!contact,
        blocked: !!contact?.blocked,
        otherUserPrincipal: other,
        unread: count === undefined ? null : count > 0,
        ...(lastMessage && formattedTime && { lastMessage: { ...lastMessage, formattedTime } }),
      };
    });
  },
);

/**
 * Messages in the open conversation. Until they are loaded, contains only the last message from the conversation list.
 */
export const selectCurrentConversationMessages = createSelector(
  [selectConversationList, selectCurrentConversationId, (state: RootState) => state.chat.messages],
  (conversations, id, messages): ChatMessage[] => {
    const storedMessages = messages[id ?? ""];
    if (storedMessages?.length) return storedMessages;
    const lastMessage = conversations?.find((conversation) => conversation.id === id)?.lastMessage;
    return lastMessage ? [lastMessage] : emptyList;
  },
);

/** Contacts for the list. While the guest searches, these are the search results. */
export const selectContactsWithInitials = createSelector(
  [selectChatMode, (state: RootState) => state.chat.contactSearchResults, selectChatContacts],
  (mode, found, contacts) => {
    const shownContacts: ChatContact[] = (mode === CHAT_MODES.SEARCH ? found : contacts) ?? [];
    return shownContacts.map((contact) => ({
      ...contact,
      initials: getInitials(contact.name),
      fullName: formatDisplayName(contact.name),
    }));
  },
);

import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { CHAT_MODES } from "#state/types/chat";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { Body1, H5, ScreenReaderOnly } from "#ui/text/Typography";
import { ChatList } from "../ChatListRow";
import { LOADING_CONTACTS_IDENTIFIERS, startAddContact, startCreateConversation } from "../chat/actions";
import { useShowConversation } from "../chat/useShowConversation";
import {
  selectChatMode,
  selectContactsWithInitials,
  selectConvoListWithName,
  selectCreatedConversationId,
} from "../selectors";
import { ChatContactRow, type ContactWithInitials } from "./ChatContactRow";

/**
 * List of contacts or search results. A tap opens the conversation with a contact, or adds a search result to the
 * contacts.
 */
export function ContactsList() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const mode = useSelector(selectChatMode);
  const contacts = useSelector(selectContactsWithInitials);
  const conversations = useSelector(selectConvoListWithName);
  const createdId = useSelector(selectCreatedConversationId);
  const isSearching = useIsWaitingFor(["SEARCH_CHAT_USERS"]);
  const isBusy = useSelector((state: RootState) =>
    selectIsWaitingForAny(state, [
      "CREATE_CONVERSATION",
      "ADD_CONTACT",
      ...(state.chat.contacts ? [] : LOADING_CONTACTS_IDENTIFIERS),
    ]),
  );

  const showConversation = useShowConversation();
  useEffect(() => {
    // Open a conversation that was just created. `showConversation` also clears `createdId`, so this happens only once.
    if (createdId) showConversation(createdId);
  });

  const openOrAddContact = ({ fidelioId }: ContactWithInitials) => {
    if (mode === CHAT_MODES.SEARCH) return dispatch(startAddContact({ contactId: fidelioId, allowBlocked: true }));
    const existingConversation = conversations?.find(({ otherUserPrincipal }) => otherUserPrincipal === fidelioId);
    return existingConversation
      ? showConversation(existingConversation.id)
      : dispatch(startCreateConversation({ recipientId: fidelioId }));
  };

  if (isSearching) return <LoadingOverlay display />;
  return (
    <PageColumn aria-live="polite">
      {isBusy && <LoadingOverlay display />}
      {mode === CHAT_MODES.SELECT && (
        <H5 component="h1" margin="0">
          {formatMessage(appMessages.myContacts)}:
        </H5>
      )}
      {mode === CHAT_MODES.SEARCH && (
        <ScreenReaderOnly component="h1">
          {formatMessage(appMessages.searchResults, { count: contacts.length })}
        </ScreenReaderOnly>
      )}
      {mode === CHAT_MODES.SEARCH_FAILURE ? (
        <Body1>{formatMessage(appMessages.noContactsFound)}</Body1>
      ) : (
        <ChatList>
          {contacts.map((contact) => (
            <li key={contact.fidelioId}>
              <Button kind="chat-contact" type="button" onClick={() => openOrAddContact(contact)}>
                <ChatContactRow contact={contact} />
              </Button>
            </li>
          ))}
        </ChatList>
      )}
    </PageColumn>
  );
}

import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { CHAT_MODES, type ChatMode } from "#state/types/chat";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefreshOnMountAndPull } from "#ui/hooks/useRefreshOnMountAndPull";
import { LOADING_CONTACTS_IDENTIFIERS, startGetContacts, turnOffSearchMode } from "../chat/actions";
import { ChatUnavailable } from "../chat/ChatUnavailable";
import { MessagesPage } from "../MessagesPage";
import { selectChatMode } from "../selectors";
import { ContactsList } from "./ContactsList";
import { EditContactsList } from "./EditContactsList";
import { useFetchMissingContacts } from "./useFetchMissingContacts";

/**
 * Modes that show `EditContactsList`. If blocking a contact fails, the list stays open so that its dialog can show the
 * error.
 */
const EDIT_MODES: readonly ChatMode[] = [CHAT_MODES.EDIT, CHAT_MODES.BLOCK_CONTACT_FAILURE];

export function ChatContacts() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const mode = useSelector(selectChatMode);
  const isEditing = EDIT_MODES.includes(mode);
  usePageTitle(
    formatMessage(isEditing ? appMessages.editContacts : appMessages.contacts),
    formatMessage(appMessages.chat),
  );
  useRefreshOnMountAndPull(
    useCallback(() => {
      dispatch(startGetContacts());
      dispatch(turnOffSearchMode());
    }, [dispatch]),
  );
  useFetchMissingContacts();
  const areContactsUnavailable = useSelector(
    (state: RootState) => !state.chat.contacts && !selectIsWaitingForAny(state, LOADING_CONTACTS_IDENTIFIERS),
  );
  // Search results can be shown without the contacts.
  if (areContactsUnavailable && mode === CHAT_MODES.SELECT) return <ChatUnavailable />;
  return <MessagesPage>{isEditing ? <EditContactsList /> : <ContactsList />}</MessagesPage>;
}

import { useCallback } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectChatMode } from "#state/selectors/chat";
import { CHAT_MODES, type ChatMode } from "#state/shapes/chat";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { useRefresh } from "#ui/hooks/useRefresh";
import { startGetContacts, turnOffSearchMode } from "../chatActions";
import { ContactsList } from "../components/ContactsList";
import { EditContactsList } from "../components/EditContactsList";
import { MessagesPage } from "../components/MessagesPage";
import { NothingLoaded } from "../components/NothingLoaded";
import { useMissingContacts } from "../components/useMissingContacts";

/** After a failure the question stands there still, and says so. */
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
  useRefresh(
    useCallback(() => {
      dispatch(startGetContacts());
      dispatch(turnOffSearchMode());
    }, [dispatch]),
  );
  useMissingContacts();
  const isMissing = useSelector(
    (state: RootState) => !state.chat.contacts && !selectIsWaitingForAny(state, ["GET_CONTACTS"]),
  );
  // Who is being looked for needn't be a contact.
  if (isMissing && mode === CHAT_MODES.SELECT) return <NothingLoaded />;
  return <MessagesPage>{isEditing ? <EditContactsList /> : <ContactsList />}</MessagesPage>;
}

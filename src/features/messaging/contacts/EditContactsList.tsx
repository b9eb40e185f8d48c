import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import { Button } from "#ui/buttons/Button";
import { RadioButton } from "#ui/fields/RadioButton";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { SimpleNativeModal } from "#ui/overlays/SimpleNativeModal";
import { ChatList } from "../ChatListRow";
import {
  chatContactAction,
  chatContactSelected,
  startBlockContact,
  startDeleteContact,
  startUnblockContact,
} from "../chat/actions";
import { selectChatCurrentContact, selectContactsWithInitials } from "../selectors";
import { ChatContactRow, type ContactWithInitials } from "./ChatContactRow";
import { buildChatActionModal } from "./chatActionModal";
import { CHAT_CONTACT_ACTIONS } from "./chatContactActions";

/** List of contacts to edit. The guest selects a contact and then an action, e.g. "Block". */
export function EditContactsList() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const contacts = useSelector(selectContactsWithInitials);
  const { contact } = useSelector(selectChatCurrentContact);
  // If the message input has selected the contact, `contact` is only an id. Ignore that selection.
  const selected = contacts.find(({ fidelioId }) => typeof contact === "object" && fidelioId === contact?.fidelioId);
  const fetchedContacts = useSelector((state: RootState) => state.chat.contacts);
  // Select the first contact when the list opens, and when a new list has cleared the selection.
  // biome-ignore lint/correctness/useExhaustiveDependencies: if a change clears the selection, wait for the new list
  useEffect(() => {
    if (!selected) dispatch(chatContactSelected(fetchedContacts?.[0] ?? null));
  }, [dispatch, fetchedContacts]);
  // Clear the selection when the list closes. Otherwise, an unfinished action's dialog would open again with the list.
  useEffect(
    () => () => {
      dispatch(chatContactSelected(null));
    },
    [dispatch],
  );

  return (
    <ActionLayout action={selected && <ContactActionsBar contact={selected} />}>
      <PageColumn>
        <ChatList>
          {contacts.map((candidate) => (
            <li key={candidate.fidelioId}>
              <ChatContactRow
                contact={candidate}
                input={
                  <RadioButton
                    name="editContact"
                    aria-label={formatMessage(appMessages.selectedContact, { contact: candidate.fullName })}
                    checked={candidate === selected}
                    onChange={() => dispatch(chatContactSelected(candidate))}
                  />
                }
              />
            </li>
          ))}
        </ChatList>
      </PageColumn>
    </ActionLayout>
  );
}

/** Action creators by `actionName` in `CHAT_CONTACT_ACTIONS`. */
const CONTACT_ACTION_CREATORS = { startBlockContact, startDeleteContact, startUnblockContact };
const CONTACT_WAITING_IDENTIFIERS = ["BLOCK_CONTACT", "DELETE_CONTACT", "UNBLOCK_CONTACT"];

function ContactActionsBar({ contact: { fidelioId, fullName, blocked } }: { contact: ContactWithInitials }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { actionType, error } = useSelector(selectChatCurrentContact);
  const isUpdatingContact = useIsWaitingFor(CONTACT_WAITING_IDENTIFIERS);
  const actions = blocked ? [CHAT_CONTACT_ACTIONS.UNBLOCK] : [CHAT_CONTACT_ACTIONS.BLOCK, CHAT_CONTACT_ACTIONS.DELETE];
  const handleDialogButton = (code?: number) => {
    if (code !== DIALOG_BUTTON.FIRST || !actionType) dispatch(chatContactAction(null));
    else dispatch(CONTACT_ACTION_CREATORS[CHAT_CONTACT_ACTIONS[actionType].actionName](fidelioId));
  };
  return (
    <>
      {isUpdatingContact && <LoadingOverlay display />}
      {actions.map(({ name, buttonText }) => (
        <Button
          key={name}
          kind="PRIMARY_CTA"
          type="button"
          buttonWidth="auto"
          style={{ flex: "1 1 8rem", maxWidth: "320px" }}
          aria-label={`${formatMessage(buttonText)} ${fullName}`}
          onClick={() => dispatch(chatContactAction(name))}
        >
          {formatMessage(buttonText)}
        </Button>
      ))}
      <SimpleNativeModal
        {...buildChatActionModal(isUpdatingContact ? null : actionType, error, fullName, formatMessage)}
        onButtonPress={handleDialogButton}
      />
    </>
  );
}

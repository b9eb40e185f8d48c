import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { CHAT_CONTACT_ACTIONS } from "#state/chatContactActions";
import type { RootState } from "#state/RootState";
import { selectChatCurrentContact, selectContactsWithInitials } from "#state/selectors/chat";
import { Button } from "#ui/buttons/Button";
import { RadioButton } from "#ui/forms/RadioButton";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { SimpleNativeModal } from "#ui/overlays/SimpleNativeModal";
import {
  chatContactAction,
  chatContactSelected,
  startBlockContact,
  startDeleteContact,
  startUnblockContact,
} from "../chatActions";
import { ChatContactRow, type NamedContact } from "./ChatContactRow";
import { ChatList } from "./ChatListRow";
import { buildChatActionModal } from "./chatActionModal";

/** The guest chooses a contact, then what to do with it. */
export function EditContactsList() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const contacts = useSelector(selectContactsWithInitials);
  const { contact } = useSelector(selectChatCurrentContact);
  const selected = contacts.find(({ fidelioId }) => typeof contact === "object" && fidelioId === contact?.fidelioId);
  const fetched = useSelector((state: RootState) => state.chat.contacts);
  // Each new list begins anew; so does the state when one arrives.
  useEffect(() => {
    dispatch(chatContactSelected(fetched?.[0] ?? null));
  }, [dispatch, fetched]);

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

const START = { startBlockContact, startDeleteContact, startUnblockContact };
const REQUESTS = ["BLOCK_CONTACT", "DELETE_CONTACT", "UNBLOCK_CONTACT"];

function ContactActionsBar({ contact: { fidelioId, fullName, blocked } }: { contact: NamedContact }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { actionType, error } = useSelector(selectChatCurrentContact);
  const isBusy = useIsWaitingFor(REQUESTS);
  const actions = blocked ? [CHAT_CONTACT_ACTIONS.UNBLOCK] : [CHAT_CONTACT_ACTIONS.BLOCK, CHAT_CONTACT_ACTIONS.DELETE];
  const answer = (code?: number) => {
    if (code !== 1 || !actionType) dispatch(chatContactAction(null));
    else dispatch(START[CHAT_CONTACT_ACTIONS[actionType].actionName](fidelioId));
  };
  return (
    <>
      {isBusy && <LoadingOverlay display />}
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
        {...buildChatActionModal(isBusy ? null : actionType, error, fullName, formatMessage)}
        onButtonPress={answer}
      />
    </>
  );
}

import { useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { Button } from "#ui/buttons/Button";
import { RadioButton } from "#ui/fields/RadioButton";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { SimpleNativeModal } from "#ui/overlays/SimpleNativeModal";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { ChatList } from "../ChatListRow";
import { MessagesPage } from "../MessagesPage";
import { selectConvoListWithName } from "../selectors";
import { startLeaveConversation } from "./actions";
import { ChatConversationListItem, getConversationLabelValues } from "./ChatConversationListItem";

/** List for deleting conversations. Replaces the list of conversations in edit mode. */
export function DeleteConversations() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const shownConversations = (useSelector(selectConvoListWithName) ?? []).filter(({ isContact }) => isContact);
  // Store the id of the selected conversation, because a new message can change the order of the list.
  const [selectedId, setSelectedId] = useState(shownConversations[0]?.id);
  const [isConfirming, setIsConfirming] = useState(false);
  const isDeleting = useIsWaitingFor(["LEAVE_CONVERSATION"]);
  const selected = shownConversations.find(({ id }) => id === selectedId);
  // Select the first conversation when the list arrives, or when the selected one was deleted on another device.
  if (!selected && !isConfirming && shownConversations[0]) setSelectedId(shownConversations[0].id);
  const title = toTitleCase(formatMessage(appMessages.deleteMessages));
  usePageTitle(title);

  const ariaLabel = formatMessage(appMessages.deleteConvoAria, { name: selected?.fullName ?? "" });
  const cancel = formatMessage(appMessages.cancel);
  const handleDialogButton = (code?: number) => {
    if (code === DIALOG_BUTTON.FIRST && selected) dispatch(startLeaveConversation(selected.id));
    else setIsConfirming(false);
  };
  return (
    <MessagesPage>
      <HiddenPageHeading>{title}</HiddenPageHeading>
      <LoadingOverlay display={isDeleting} />
      <form
        style={{ height: "100%" }}
        onSubmit={(event) => {
          event.preventDefault();
          setIsConfirming(!!selected);
        }}
      >
        <ActionLayout
          action={
            <Button kind="PRIMARY_CTA" type="submit" aria-label={ariaLabel}>
              {formatMessage(appMessages.delete)}
            </Button>
          }
        >
          <PageColumn>
            <ChatList>
              {shownConversations.map((conversation) => (
                <li key={conversation.id}>
                  <ChatConversationListItem
                    conversation={conversation}
                    input={
                      <RadioButton
                        name="deleteConversation"
                        aria-label={formatMessage(
                          appMessages.selectConvoAria,
                          getConversationLabelValues(conversation),
                        )}
                        checked={conversation === selected}
                        onChange={() => setSelectedId(conversation.id)}
                      />
                    }
                  />
                </li>
              ))}
            </ChatList>
          </PageColumn>
        </ActionLayout>
      </form>
      <SimpleNativeModal
        type="CONFIRM"
        isOpen={isConfirming && !isDeleting}
        title={formatMessage(appMessages.deleteConversation)}
        message={formatMessage(appMessages.deleteConversationBodyText)}
        buttons={[
          { label: formatMessage(appMessages.delete), ariaLabel },
          { label: cancel, ariaLabel: cancel },
        ]}
        onButtonPress={handleDialogButton}
      />
    </MessagesPage>
  );
}

import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
import {
  selectChatCurrentContact,
  selectConversationPartner,
  selectConversationPartnerBlocked,
  selectConversationPartnerName,
} from "#state/selectors/chat";
import { Button } from "#ui/buttons/Button";
import { LabeledTextField } from "#ui/fields/LabeledTextField";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { DIALOG_BUTTON } from "#ui/overlays/dialogButton";
import { SimpleNativeModal } from "#ui/overlays/SimpleNativeModal";
import { keepToastsAbove } from "#ui/overlays/toasts/keepToastsAbove";
import { safeAreaInsets } from "#ui/styles/safeAreaInsets";
import { DEFAULT_SPACER_SIZE } from "#ui/styles/spacingMixin";
import { Body3 } from "#ui/text/Typography";
import { buildChatActionModal } from "../contacts/chatActionModal";
import {
  chatContactAction,
  chatContactSelected,
  getSendMessageWaitingIdentifier,
  saveUnsentMessage,
  startUnblockContact,
  submitMessage,
} from "./actions";

/** The field under a conversation. A new partner gets a new one, so that no text goes to the wrong guest. */
export function ChatMessageInput() {
  const partner = useSelector(selectConversationPartner);
  return partner && <PartnerMessageInput key={partner} partner={partner} />;
}

function PartnerMessageInput({ partner }: { partner: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isBlocked = !!useSelector(selectConversationPartnerBlocked);
  const isSending = useIsWaitingFor([getSendMessageWaitingIdentifier(partner)]);
  // It stays until it has arrived, also when the guest or the phone closes the page meanwhile.
  const text = useSelector((state: RootState) => state.chat.unsentMessages[partner] ?? "");
  const field = useAutoResizingField(text);

  const submit = () => dispatch(submitMessage({ conversationPartner: partner, messageBody: text }));
  const send = () => {
    if (!text.trim() || isSending) return;
    if (!isBlocked) {
      submit();
      // The button can't keep the focus while it is disabled.
      if (document.activeElement !== document.body) field.current?.focus();
      return;
    }
    dispatch(chatContactSelected(partner));
    dispatch(chatContactAction("UNBLOCK"));
  };

  const wasBlocked = useRef(isBlocked);
  useEffect(() => {
    if (wasBlocked.current && !isBlocked && text.trim()) submit();
    wasBlocked.current = isBlocked;
  });

  return (
    <Bar ref={keepToastsAbove}>
      {isBlocked && (
        <Body3 color="error" margin="0 0 0.5rem">
          {formatMessage(appMessages.messageBlockedContact)}
        </Body3>
      )}
      <MessageComposer onSubmit={(event) => event.preventDefault()}>
        <LabeledTextField
          displayMargin={false}
          style={{ minWidth: 0 }}
          inputRef={field}
          multiline
          rows={1}
          aria-label={formatMessage(appMessages.chatMessageInputLabel)}
          value={text}
          onChange={({ target }) =>
            dispatch(saveUnsentMessage({ conversationPartner: partner, messageBody: target.value }))
          }
        />
        <SendButton
          kind="modest"
          buttonWidth="auto"
          normalCase
          type="button"
          disabled={isSending}
          onClick={send}
          onMouseDown={(event) => event.preventDefault()}
        >
          {formatMessage(appMessages.send)}
        </SendButton>
      </MessageComposer>
      <UnblockDialog partner={partner} />
    </Bar>
  );
}

/** As high as its text; not every phone's browser does it by itself. */
function useAutoResizingField(text: string) {
  const field = useRef<HTMLElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height follows the text
  useLayoutEffect(() => {
    const element = field.current;
    const box = element?.parentElement;
    if (!element || !box) return;
    // While the field is measured, the messages above it must not move.
    box.style.height = `${box.offsetHeight}px`;
    element.style.height = "auto";
    element.style.height = `${element.scrollHeight + element.offsetHeight - element.clientHeight}px`;
    box.style.height = "";
  }, [text]);
  return field;
}

/** Whom the guest has blocked gets no message before the guest has changed that. */
function UnblockDialog({ partner }: { partner: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { actionType, contact, error } = useSelector(selectChatCurrentContact);
  const name = useSelector(selectConversationPartnerName) ?? "";
  const isUnblocking = useIsWaitingFor(["UNBLOCK_CONTACT"]);
  // What was begun on the page of the contacts isn't meant.
  const isUnblockDialogOpen = actionType === "UNBLOCK" && contact === partner && !isUnblocking;
  return (
    <SimpleNativeModal
      {...buildChatActionModal(isUnblockDialogOpen ? actionType : null, error, name, formatMessage)}
      onButtonPress={(code) =>
        dispatch(code === DIALOG_BUTTON.FIRST ? startUnblockContact(partner) : chatContactAction(null))
      }
    />
  );
}

/** As wide as the messages above. */
const Bar = styled.div({
  position: "sticky",
  bottom: 0,
  boxSizing: "border-box",
  padding: `0.5rem max(${DEFAULT_SPACER_SIZE}, ${safeAreaInsets.right}, calc(50% - 18.5rem)) 0.5rem max(${DEFAULT_SPACER_SIZE}, ${safeAreaInsets.left}, calc(50% - 18.5rem))`,
  background: brandTheme.white,
  ...brandTheme.boxShadow,
});

const MessageComposer = styled.form({
  display: "flex",
  alignItems: "center",
  gap: "0.5rem",
  // Grows with the text, up to a few lines.
  "& textarea.input": { minHeight: "3rem", maxHeight: "9rem", resize: "none" },
});

const SendButton = styled(Button)({ "&&": { flexShrink: 0, padding: "0 0.5rem" } });

import styled from "@emotion/styled";
import { useEffect, useLayoutEffect, useRef } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import type { RootState } from "#state/RootState";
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
  selectChatCurrentContact,
  selectConversationPartner,
  selectConversationPartnerBlocked,
  selectConversationPartnerName,
} from "../selectors";
import {
  chatContactAction,
  chatContactSelected,
  getSendMessageWaitingIdentifier,
  saveUnsentMessage,
  startUnblockContact,
  submitMessage,
} from "./actions";

/**
 * Message input for the open conversation. The `key` creates a new input for each partner so that no message goes to
 * the wrong guest.
 */
export function ChatMessageInput() {
  const partner = useSelector(selectConversationPartner);
  return partner && <PartnerMessageInput key={partner} partner={partner} />;
}

function PartnerMessageInput({ partner }: { partner: string }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isBlocked = !!useSelector(selectConversationPartnerBlocked);
  const isSending = useIsWaitingFor([getSendMessageWaitingIdentifier(partner)]);
  // The text stays in the store until the message has been sent, even if the guest leaves the page or closes the app.
  const text = useSelector((state: RootState) => state.chat.unsentMessages[partner] ?? "");
  const field = useAutoResizingField(text);

  const submit = () => dispatch(submitMessage({ conversationPartner: partner, messageBody: text }));
  const send = () => {
    if (!text.trim() || isSending) return;
    if (isBlocked) {
      // Ask whether to unblock the partner. If the guest agrees, the effect below sends the text.
      dispatch(chatContactSelected(partner));
      dispatch(chatContactAction("UNBLOCK"));
      return;
    }
    submit();
    // The button loses focus when it is disabled, so move focus to the text field. If nothing has focus, keep it that
    // way. Otherwise, a phone's keyboard could open.
    if (document.activeElement !== document.body) field.current?.focus();
  };

  /**
   * Whether the guest has typed on this page or chosen to unblock the partner here. A text from an earlier visit must not
   * be sent without a tap, e.g. if the guest has just unblocked the partner on the contacts page.
   */
  const isTextCurrent = useRef(false);
  // Send the text as soon as the partner has been unblocked.
  const wasBlocked = useRef(isBlocked);
  useEffect(() => {
    if (wasBlocked.current && !isBlocked && text.trim() && isTextCurrent.current) submit();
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
          onChange={({ target }) => {
            isTextCurrent.current = true;
            dispatch(saveUnsentMessage({ conversationPartner: partner, messageBody: target.value }));
          }}
        />
        <SendButton
          kind="modest"
          buttonWidth="auto"
          normalCase
          type="button"
          disabled={isSending}
          onClick={send}
          // Keep the focus in the text field. Otherwise, a phone's keyboard could close.
          onMouseDown={(event) => event.preventDefault()}
        >
          {formatMessage(appMessages.send)}
        </SendButton>
      </MessageComposer>
      <UnblockDialog
        partner={partner}
        onConfirm={() => {
          isTextCurrent.current = true;
          dispatch(startUnblockContact(partner));
        }}
      />
    </Bar>
  );
}

/** Resizes the text field to fit its text, because not every browser can do that with CSS. Returns the field's ref. */
function useAutoResizingField(text: string) {
  const field = useRef<HTMLElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height depends on the text
  useLayoutEffect(() => {
    const element = field.current;
    const box = element?.parentElement;
    if (!element || !box) return;
    // Keep the parent's height fixed while measuring so that the messages above don't move.
    box.style.height = `${box.offsetHeight}px`;
    element.style.height = "auto";
    element.style.height = `${element.scrollHeight + element.offsetHeight - element.clientHeight}px`;
    box.style.height = "";
  }, [text]);
  return field;
}

/** Dialog that offers to unblock the partner. Messages can't be sent to a blocked guest. */
function UnblockDialog({ partner, onConfirm }: { partner: string; onConfirm: () => void }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { actionType, contact, error } = useSelector(selectChatCurrentContact);
  const name = useSelector(selectConversationPartnerName) ?? "";
  const isUnblocking = useIsWaitingFor(["UNBLOCK_CONTACT"]);
  // Close the dialog when the guest leaves the conversation. Otherwise, it would open again at the next visit.
  useEffect(
    () => () => {
      dispatch(chatContactSelected(null));
    },
    [dispatch],
  );
  // Ignore an action that was started on the contacts page. There, `contact` is an object instead of an id.
  const isUnblockDialogOpen = actionType === "UNBLOCK" && contact === partner && !isUnblocking;
  return (
    <SimpleNativeModal
      {...buildChatActionModal(isUnblockDialogOpen ? actionType : null, error, name, formatMessage)}
      onButtonPress={(code) => (code === DIALOG_BUTTON.FIRST ? onConfirm() : dispatch(chatContactAction(null)))}
    />
  );
}

/** Bar for the message field. Its content lines up with the messages above. */
const Bar = styled.div({
  position: "sticky",
  bottom: 0,
  boxSizing: "border-box",
  padding: `0.5rem max(${DEFAULT_SPACER_SIZE}, ${safeAreaInsets.right}, calc(50% - 18.5rem)) 0.5rem max(${DEFAULT_SPACER_SIZE}, ${safeAreaInsets.left}, calc(50% - 18.5rem))`,
  background: brandTheme.white,
  ...brandTheme.boxShadow,
  // With the classic home page, there is no menu below this bar. Keep the bar's content above the iPhone's home
  // indicator.
  "&:last-child": { paddingBottom: `calc(0.5rem + ${safeAreaInsets.bottom})` },
});

const MessageComposer = styled.form({
  display: "flex",
  alignItems: "center",
  gap: "0.5rem",
  // The field grows with its text, up to `maxHeight`.
  "& textarea.input": { minHeight: "3rem", maxHeight: "9rem", resize: "none" },
});

const SendButton = styled(Button)({ "&&": { flexShrink: 0, padding: "0 0.5rem" } });

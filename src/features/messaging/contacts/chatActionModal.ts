import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { ChatContactAction } from "#state/types/chat";
import { CHAT_CONTACT_ACTIONS } from "./chatContactActions";

/**
 * Returns the props for the dialog that confirms a change to a contact. After a failure, the dialog shows the error.
 */
export function buildChatActionModal(
  actionType: ChatContactAction["actionType"],
  error: unknown,
  fullName: string,
  formatMessage: IntlShape["formatMessage"],
) {
  if (!actionType) return { type: "CONFIRM", isOpen: false, title: "", message: "", buttons: [] } as const;
  const { titleText, bodyText, buttonText } = CHAT_CONTACT_ACTIONS[actionType];
  const formatErrorMessage = () =>
    formatMessage(appMessages.chatModalError, {
      verb: actionType.toLowerCase(),
      subject: formatMessage(appMessages.contact).toLowerCase(),
    });
  const label = formatMessage(buttonText);
  const cancel = formatMessage(appMessages.cancel);
  return {
    type: "CONFIRM",
    isOpen: true,
    title: formatMessage(titleText),
    message: error ? formatErrorMessage() : formatMessage(bodyText),
    buttons: [
      { label, ariaLabel: `${label} ${fullName}` },
      { label: cancel, ariaLabel: cancel },
    ],
  } as const;
}

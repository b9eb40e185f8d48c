import { appMessages } from "#brand/messages/appMessages";

/** What a guest can do with a chat contact: the creator to call, and the texts of the dialog that asks first. */
export const CHAT_CONTACT_ACTIONS = {
  BLOCK: {
    name: "BLOCK",
    actionName: "startBlockContact",
    titleText: appMessages.blockContact,
    buttonText: appMessages.block,
    bodyText: appMessages.blockContactBodyText,
  },
  DELETE: {
    name: "DELETE",
    actionName: "startDeleteContact",
    titleText: appMessages.deleteContact,
    buttonText: appMessages.delete,
    bodyText: appMessages.deleteContactBodyText,
  },
  UNBLOCK: {
    name: "UNBLOCK",
    actionName: "startUnblockContact",
    titleText: appMessages.unblockContact,
    buttonText: appMessages.unblock,
    bodyText: appMessages.unblockContactBodyText,
  },
} as const;

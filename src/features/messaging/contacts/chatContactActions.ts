import { appMessages } from "#brand/messages/appMessages";

/**
 * Actions that a guest can take on a contact, each with the name of its action creator and the labels for its
 * confirmation dialog.
 */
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

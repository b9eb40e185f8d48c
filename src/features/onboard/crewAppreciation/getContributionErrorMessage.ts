import { appMessages } from "#brand/messages/appMessages";

/**
 * Returns the message for a failed request. If the response was lost, the app can't check whether the server has
 * received the contribution.
 */
export const getContributionErrorMessage = (mayHaveArrived?: boolean) =>
  mayHaveArrived ? appMessages.selectionMayHaveArrived : appMessages.somethingWentWrongOnOurEnd;

import { appMessages } from "#brand/messages/appMessages";

/**
 * Returns the message for a failed request. If the response got lost, the app can't check whether the contribution has
 * arrived.
 */
export const getContributionErrorMessage = (mayHaveArrived?: boolean) =>
  mayHaveArrived ? appMessages.selectionMayHaveArrived : appMessages.somethingWentWrongOnOurEnd;

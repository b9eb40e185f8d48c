import { appMessages } from "#brand/messages/appMessages";

/** Nobody can look up whether a contribution without an answer has arrived. */
export const getContributionErrorMessage = (mayHaveArrived?: boolean) =>
  mayHaveArrived ? appMessages.selectionMayHaveArrived : appMessages.somethingWentWrongOnOurEnd;

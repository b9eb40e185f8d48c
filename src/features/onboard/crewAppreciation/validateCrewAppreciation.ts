import { appMessages } from "#brand/messages/appMessages";
import { CONTRIBUTION_OPTIONS, type ContributionValues, isValidContributionAmount } from "./contribution";

export const validateCrewAppreciation = ({ crewAppreciation, customAmount }: ContributionValues) =>
  crewAppreciation === CONTRIBUTION_OPTIONS.CUSTOM && !isValidContributionAmount(customAmount)
    ? { customAmount: appMessages.crewAppreciationCustomAmountError }
    : {};

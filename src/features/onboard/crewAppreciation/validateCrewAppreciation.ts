import { appMessages } from "#brand/messages/appMessages";
import { CONTRIBUTION_OPTIONS, type ContributionValues, isContribution } from "./model/contribution";

export const validateCrewAppreciation = ({ crewAppreciation, customAmount }: ContributionValues) =>
  crewAppreciation === CONTRIBUTION_OPTIONS.CUSTOM && !isContribution(customAmount)
    ? { customAmount: appMessages.crewAppreciationCustomAmountError }
    : {};

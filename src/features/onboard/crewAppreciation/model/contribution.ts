export const CONTRIBUTION_OPTIONS = { STANDARD: "standard", CUSTOM: "custom", NONE: "none" } as const;
export type ContributionOption = (typeof CONTRIBUTION_OPTIONS)[keyof typeof CONTRIBUTION_OPTIONS];

export interface ContributionValues {
  crewAppreciation: ContributionOption;
  /** As entered: digits and points. */
  customAmount?: string;
}

export const isContribution = (amount?: string) => Number(amount) > 0 && Number.isFinite(Number(amount));

/** What the guest gives for the whole voyage, not rounded. */
export function contributionTotal({ crewAppreciation, customAmount }: ContributionValues, rate: number, days: number) {
  if (crewAppreciation === CONTRIBUTION_OPTIONS.STANDARD) return rate * days;
  const isCustom = crewAppreciation === CONTRIBUTION_OPTIONS.CUSTOM && isContribution(customAmount);
  return isCustom ? Number(customAmount) * days : 0;
}

export const CONTRIBUTION_OPTIONS = { STANDARD: "standard", CUSTOM: "custom", NONE: "none" } as const;
export type ContributionOption = (typeof CONTRIBUTION_OPTIONS)[keyof typeof CONTRIBUTION_OPTIONS];

export interface ContributionValues {
  crewAppreciation: ContributionOption;
  /** As entered by the guest, with only digits and points. */
  customAmount?: string;
}

export const isValidContributionAmount = (amount?: string) => Number(amount) > 0 && Number.isFinite(Number(amount));

/** Returns the contribution for the whole voyage in dollars. The result isn't rounded. */
export function getContributionTotal(
  { crewAppreciation, customAmount }: ContributionValues,
  rate: number,
  days: number,
) {
  if (crewAppreciation === CONTRIBUTION_OPTIONS.STANDARD) return rate * days;
  const hasValidCustomAmount =
    crewAppreciation === CONTRIBUTION_OPTIONS.CUSTOM && isValidContributionAmount(customAmount);
  return hasValidCustomAmount ? Number(customAmount) * days : 0;
}

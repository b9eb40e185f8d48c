import { normalizeLoyaltyText } from "#core/text";
import { loyaltyTierName } from "./loyaltyTierName";

/** The guest's level in the loyalty programme; that of the party's record when the account names none. */
export const loyaltyText = (level = "", memberLevel?: string) =>
  normalizeLoyaltyText(loyaltyTierName(level) || level) || normalizeLoyaltyText(loyaltyTierName(memberLevel));

import { normalizeLoyaltyText } from "#core/text";

const TIER_NAMES: Record<string, string> = {
  NEW_MEMBER: "New Member",
  ONE_STAR_TOLLARD: "One Star Tollard",
  TWO_STAR_TOLLARD: "Two Star Tollard",
  THREE_STAR_TOLLARD: "Three Star Tollard",
  FOUR_STAR_TOLLARD: "Four Star Tollard",
  FIVE_STAR_TOLLARD: "Five Star Tollard",
  AMBRELS_CLUB: "Ambrel's Club",
  CLUB: "Club Member",
  SILVER: "Silver Member",
  GOLD: "Gold Member",
  PLATINUM: "Platinum Member",
  DIAMOND: "Diamond Member",
  DIAMONDELITE: "Diamond Elite Member",
};

/** Returns the name of a loyalty tier, or an empty string for an unknown code. */
const loyaltyTierName = (code?: string) => TIER_NAMES[code?.toUpperCase() ?? ""] ?? "";

/**
 * Returns the guest's loyalty level for display. If the account has none, uses `memberLevel`, which comes from the
 * party's data.
 */
export const formatLoyaltyLevel = (level = "", memberLevel?: string) =>
  normalizeLoyaltyText(loyaltyTierName(level) || level) || normalizeLoyaltyText(loyaltyTierName(memberLevel));

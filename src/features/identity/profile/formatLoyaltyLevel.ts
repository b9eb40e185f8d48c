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

/** The name of a loyalty tier, "" for a code that none has. */
const loyaltyTierName = (code?: string) => TIER_NAMES[code?.toUpperCase() ?? ""] ?? "";

/** The guest's level in the loyalty programme; that of the party's record when the account names none. */
export const formatLoyaltyLevel = (level = "", memberLevel?: string) =>
  normalizeLoyaltyText(loyaltyTierName(level) || level) || normalizeLoyaltyText(loyaltyTierName(memberLevel));

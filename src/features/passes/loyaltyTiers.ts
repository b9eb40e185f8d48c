/**
 * Tiers of each brand's loyalty programme, by code. `image` is the name of the badge. The key "null" is for guests
 * without a code.
 */
export const LOYALTY_TIERS: Record<string, Record<string, { name: string; image?: string }>> = {
  QMR: {
    null: { name: "unknown" },
    CM: { name: "club", image: "CLUB" },
    SM: { name: "silver", image: "SILVER" },
    GM: { name: "gold", image: "GOLD" },
    PM: { name: "platinum", image: "PLATINUM" },
    DM: { name: "diamond", image: "DIAMOND" },
    DE: { name: "diamond elite", image: "DIAMOND_ELITE" },
  },
  VRX: {
    null: { name: "unknown" },
    NH: { name: "new member" },
    "1N": { name: "one star tollard", image: "ONE" },
    "1S": { name: "one star tollard", image: "ONE" },
    "2S": { name: "two star tollard", image: "TWO" },
    "3S": { name: "three star tollard", image: "THREE" },
    "4S": { name: "four star tollard", image: "FOUR" },
    "5S": { name: "five star tollard", image: "FIVE" },
    P1: { name: "ambrel's club", image: "AMBRELS" },
  },
  LKQ: {
    null: { name: "unknown" },
    VIP: { name: "vip", image: "anchor" },
  },
};

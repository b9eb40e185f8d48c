/*
 * Turns the table of feature flags into the list that a given world reports. It starts from FLAGS,
 * lays the overrides that the world's `flags` setting calls for over the table, and adds a
 * readable name and description to each entry. The brand, ship and role rules are handed on as
 * data and aren't evaluated here. Nothing is stored or changed, so each call depends only on the
 * world it is given.
 */
import type { World } from "./World";

interface FlagRule {
  brand?: string[];
  ship?: string[];
  role?: string[];
}

interface Flag {
  key: string;
  active: boolean;
  on?: FlagRule;
  off?: FlagRule;
}

/** The operator's current feature flags. The rules `on` and `off` override `active`, and `off` overrides `on`. */
const FLAGS: Flag[] = [
  { key: "ADOBE_ANALYTICS", active: false },
  { key: "CHAT", active: true, on: { brand: ["VRX", "QMR"] }, off: { brand: ["LKQ"] } },
  { key: "CREW_APPRECIATION", active: false },
  { key: "CREW_HELMSIGHT", active: false, on: { role: ["CREW"] } },
  { key: "CREW_REDIRECT_TO_OLD", active: false, on: { brand: ["VRX", "QMR"], role: ["CREW"] } },
  {
    key: "CREW_SHOREX_BOOKING",
    active: false,
    on: { role: ["CREW_SHOREX", "CREW_IT", "CREW_ADMIN", "CREW_GUEST_SERVICES"] },
  },
  { key: "CRUISE_MAP", active: false, on: { brand: ["LKQ", "QMR"] } },
  { key: "HOME_PAGE_V2", active: true, off: { brand: ["LKQ"] } },
  { key: "DAILY_PLANNER", active: true, on: { brand: ["VRX"] }, off: { brand: ["LKQ", "QMR"] } },
  { key: "DAILY_PLANNER_V2", active: false },
  { key: "DEV_TOOLS", active: false },
  { key: "DINING_PURCHASE", active: true, off: { brand: ["QMR"] } },
  { key: "DINING_PURCHASE_PRECRUISE", active: false },
  { key: "DINING_UI_UPDATE", active: false },
  { key: "EMBARKATION_CARD", active: false },
  { key: "EMERGENCY_CONTACT_MY_ACCOUNT", active: false },
  { key: "EVENT_TICKETING", active: false },
  { key: "EVENT_ACTIVITY_FILTER", active: false },
  { key: "FCM_PUSH_NOTIFICATION", active: true },
  { key: "FEEDBACK", active: true },
  { key: "FOOD_DRINK", active: true },
  { key: "FORCED_UPDATE", active: false },
  { key: "BVZ_ONBOARD", active: true },
  { key: "IAATO", active: false, on: { ship: ["QP"] } },
  { key: "INBOX", active: false },
  { key: "INVOICE_SHOW_NONREFUNDABLE", active: true },
  { key: "MEDALLIA_SHOREX_SURVEY", active: false, off: { brand: ["LKQ", "QMR"] } },
  { key: "ONLINE_CHECKIN", active: false },
  { key: "ORDERING", active: true },
  { key: "ORDER_STATUS", active: true, off: { brand: ["QMR"] } },
  { key: "OSW_SPA_UI", active: false },
  { key: "OWNID", active: false },
  { key: "PAST_STATEMENTS", active: true },
  {
    key: "PHOTOS",
    active: false,
    on: { brand: ["LKQ", "VRX"], ship: ["JB", "JD", "JR", "JY", "CG", "VH", "JM", "ZF", "ZM", "ZR", "ZS"] },
    off: { role: ["CREW"] },
  },
  { key: "POSITIVE_SURPRISES", active: false },
  { key: "PRE_NO_CRUISE_V2", active: false },
  { key: "PROMOTIONS", active: false },
  { key: "SHOREX_72_HOURS", active: false },
  { key: "SHOREX_DISPLAY_DEPARTURE_AVAILABILITY", active: false },
  { key: "SHOREX_DISPLAY_SINGLE_DEPARTURE_TIME", active: false },
  { key: "SMART_BANNER", active: true, off: { brand: ["LKQ"] } },
  { key: "SURVEY", active: true, off: { role: ["CREW"] } },
  { key: "VRX_NEW_FONTS", active: false },
  { key: "VIRTUAL_DINING_QUEUE", active: false },
  { key: "WALLET", active: true },
  { key: "X_DINING", active: true, off: { brand: ["LKQ", "QMR"] } },
];

/** Feature flag overrides that make all areas of the app available. */
const ALL_AREAS_OVERRIDES: Record<string, boolean> = {
  ADOBE_ANALYTICS: true,
  CREW_APPRECIATION: true,
  CREW_REDIRECT_TO_OLD: false,
  DAILY_PLANNER: true,
  DAILY_PLANNER_V2: true,
  DINING_PURCHASE: true,
  DINING_PURCHASE_PRECRUISE: true,
  DINING_UI_UPDATE: true,
  EMBARKATION_CARD: true,
  EVENT_ACTIVITY_FILTER: true,
  EVENT_TICKETING: true,
  HOME_PAGE_V2: true,
  INBOX: true,
  ONLINE_CHECKIN: true,
  OSW_SPA_UI: true,
  PHOTOS: true,
  POSITIVE_SURPRISES: true,
  PRE_NO_CRUISE_V2: true,
  PROMOTIONS: true,
  SHOREX_72_HOURS: true,
  VIRTUAL_DINING_QUEUE: true,
};

/**
 * Compares the whole key, including its case: "CHAT" is known, "chat" isn't.
 */
export const isKnownFlag = (key: string) => FLAGS.some((flag) => flag.key === key);

/**
 * Lowercases everything but the first letter, so "DAILY_PLANNER_V2" becomes "Daily planner v2".
 */
const toFlagName = (key: string) => {
  const words = key.toLowerCase().replaceAll("_", " ");
  return words.charAt(0).toUpperCase() + words.slice(1);
};

export function getFlagList({ flags }: World) {
  // "built-in" leaves the table as it is and "all" applies ALL_AREAS_OVERRIDES. Any other value is
  // spread last, so its entries win over that set: { INBOX: false } opens all areas except the
  // inbox.
  const overrides = flags === "built-in" ? {} : { ...ALL_AREAS_OVERRIDES, ...(flags === "all" ? {} : flags) };
  return FLAGS.map((flag) => {
    // The table drives the loop, so an override whose key isn't in FLAGS has no effect.
    const overrideValue = overrides[flag.key];
    // Compared with undefined because false is a valid override. An overridden entry is built anew
    // without `on` and `off`: if DAILY_PLANNER kept its `off` rule, that rule would still beat
    // `active: true` for LKQ and QMR.
    const entry = overrideValue === undefined ? flag : { key: flag.key, active: overrideValue };
    return { ...entry, name: toFlagName(flag.key), description: `Switches "${toFlagName(flag.key)}"` };
  });
}

/** Types of items in the guest's schedule and in the cart. */
export const SCHEDULE_ITEM_TYPES = {
  DINING: "DINING",
  EVENT: "EVENT",
  GIFT: "GIFT",
  SHOREX: "SHOREX",
  SPA: "SPA",
  XDINING: "XDINING",
  XDINING_EVENT: "XDINING_EVENT",
  DINING_EVENT: "DINING_EVENT",
  TOUR_EVENT: "TOUR_EVENT",
  EXCURSION_CUTOFF: "EXCURSION_CUTOFF",
  EXCURSION: "EXCURSION",
} as const;
export type ScheduleItemType = (typeof SCHEDULE_ITEM_TYPES)[keyof typeof SCHEDULE_ITEM_TYPES];

/** Groups of schedule items. Also used as the types of reservation tickets. */
export const SCHEDULE_FILTERS = {
  DINING: "DINING",
  EXCURSIONS: "EXCURSIONS",
  MYEVENTS: "MYEVENTS",
} as const;
export type ScheduleFilter = (typeof SCHEDULE_FILTERS)[keyof typeof SCHEDULE_FILTERS];

/** Categories that guests can filter events by. */
export const ACTIVITY_CATEGORIES = {
  ACTIVITY: "ACTIVITY",
  DINING: "DINING",
  ENTERTAINMENT: "ENTERTAINMENT",
  EXTRA_COST: "EXTRA_COST",
  FITNESS: "FITNESS",
  SHOW_ALL: "SHOW_ALL",
  SHOPPING: "SHOPPING",
  SPA: "SPA",
} as const;
export type ActivityCategory = (typeof ACTIVITY_CATEGORIES)[keyof typeof ACTIVITY_CATEGORIES];

export const PRICE_TYPES = {
  ADULT: "adult",
  CHILD: "child",
  CHILD_COMPLIMENTARY: "childComplimentary",
  COMPLIMENTARY: "excursionComplimentary",
  PARTY: "party",
  PERSON: "person",
} as const;
export type PriceType = (typeof PRICE_TYPES)[keyof typeof PRICE_TYPES];

export const DRESS_CODES = {
  NIVESSA: "NIVESSA",
  BTS_PARTY: "BTS_PARTY",
  CASUAL: "CASUAL",
  COCKTAIL: "COCKTAIL",
  FORMAL: "FORMAL",
  GATSBY: "GATSBY",
  MANUAL: "MANUAL",
} as const;
export type DressCode = (typeof DRESS_CODES)[keyof typeof DRESS_CODES];

/**
 * Travel rules for a voyage. Together with the guest's country and age, these determine which travel documents are
 * accepted.
 */
export const TRAVEL_INITIATIVE_TYPES = {
  O: "O",
  L: "L",
} as const;
export type TravelInitiativeType = (typeof TRAVEL_INITIATIVE_TYPES)[keyof typeof TRAVEL_INITIATIVE_TYPES];

/** Types of push messages and inbox messages. */
export const NOTIFICATION_TYPES = {
  OFFER: "offer",
  SHIP: "ship",
  MESSAGE: "message",
  CHAT: "chat",
  ORDER_READY: "order-ready",
  ANNOUNCEMENT: "announcement",
  INVITATION: "invitation",
  REMINDER: "reminder",
  MARKETING_OFFER: "marketing_offer",
  CREW_APPRECIATION: "eu_crew_appreciation",
  BOUNTIVA: "bvz-notification",
  VIRTUAL_QUEUE: "vq-notification",
} as const;
export type NotificationType = (typeof NOTIFICATION_TYPES)[keyof typeof NOTIFICATION_TYPES];

/** Bit flags in a form field's `view` property. Guests can edit a field if its `EDIT` bit is set. */
export const PERMISSION_LEVELS = {
  NONE: 0,
  VIEW: 1,
  EDIT: 2,
} as const;

/** Units of Luxon durations. */
export const TIME_UNITS = {
  DAYS: "days",
  HOURS: "hours",
  MILLISECONDS: "milliseconds",
  MINUTES: "minutes",
  MONTHS: "months",
  QUARTERS: "quarters",
  SECONDS: "seconds",
  WEEKS: "weeks",
  YEARS: "years",
} as const;
export type TimeUnit = (typeof TIME_UNITS)[keyof typeof TIME_UNITS];

/** Key of in-room ordering in the list of venues. Its entry has only `active` and `menus`. */
export const IN_ROOM_ORDERING_KEY = "inRoomOrdering";

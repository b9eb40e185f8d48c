/** Types of items in the guest's schedule and in the cart. */
export const SCHEDULE_ITEM_TYPES = {
  /** Table reservation, or a table in the cart. */
  DINING: "DINING",
  /** Event in the ship's programme. */
  EVENT: "EVENT",
  GIFT: "GIFT",
  /** Shore excursion in the schedule. */
  SHOREX: "SHOREX",
  SPA: "SPA",
  /** Table reservation made through x-dining, the reservation service of some ships. */
  XDINING: "XDINING",
  /** Reserved event with tickets. */
  XDINING_EVENT: "XDINING_EVENT",
  /** Dinner with a host. */
  DINING_EVENT: "DINING_EVENT",
  /** One day of a land tour, e.g. with flights, transfers and a hotel. */
  TOUR_EVENT: "TOUR_EVENT",
  /** Shore excursion that was added to the cart in the last 72 hours before the voyage. */
  EXCURSION_CUTOFF: "EXCURSION_CUTOFF",
  /** Shore excursion in the cart. */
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
 * Types of voyages on which US and Canadian citizens can use other travel documents than a passport. On a voyage of
 * type `L`, US citizens aged 16 or older can also use a birth certificate.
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

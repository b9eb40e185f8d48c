/**
 * App states, which depend on the network, on the voyage and on whether the guest is signed in.
 * `selectUserFeatureState` returns the current one. In the comments below, a passenger is a signed-in guest with an id
 * on the ship (`principal`).
 */
export const FEATURE_STATES = {
  /** Signed in, but not on the ship's network. The guest isn't a passenger, or the app knows of no voyage today. */
  AUTHENTICATED: "AUTHENTICATED",
  /** Signed in on the ship's network, but not a passenger. */
  ON_SHIP_NO_MATCH: "ON_SHIP_NO_MATCH",
  /** Passenger without a connection, or while the app is checking the network. There may be no voyage today. */
  NO_NETWORK_AUTH: "NO_NETWORK_AUTH",
  /** Passenger who uses the internet during the voyage, e.g. in a port, after being on board (`hasConnectedToShip`). */
  OFF_SHIP_AUTH: "OFF_SHIP_AUTH",
  /** Passenger on the ship's network. */
  ON_SHIP_AUTH: "ON_SHIP_AUTH",
  /** On the ship's network, but not signed in. Also used if the server has rejected a non-passenger's token. */
  ON_SHIP_UNAUTH: "ON_SHIP_UNAUTH",
  /** Passenger who uses the internet during the voyage, but hasn't been on board yet (`hasConnectedToShip`). */
  PRE_BOARDING: "PRE_BOARDING",
  /** Not signed in, and not on the ship's network. */
  UNAUTHENTICATED: "UNAUTHENTICATED",
} as const;
export type FeatureState = (typeof FEATURE_STATES)[keyof typeof FEATURE_STATES];

export const NETWORK_STATES = {
  CLOUD: "CLOUD",
  OFFLINE: "OFFLINE",
  PENDING: "PENDING",
  SHIP: "SHIP",
} as const;
export type NetworkState = (typeof NETWORK_STATES)[keyof typeof NETWORK_STATES];

export const CRUISE_PHASES = {
  NO_CRUISE: "NO_CRUISE",
  ON_CRUISE: "ON_CRUISE",
  PRE_CRUISE: "PRE_CRUISE",
} as const;
export type CruisePhase = (typeof CRUISE_PHASES)[keyof typeof CRUISE_PHASES];

/** Type of the device's connection, as reported by the network plugin. */
export const CONNECTION_TYPES = {
  WIFI: "wifi",
  CELLULAR: "cellular",
  NONE: "none",
  UNKNOWN: "unknown",
} as const;
export type ConnectionType = (typeof CONNECTION_TYPES)[keyof typeof CONNECTION_TYPES];

/** States of a scheduled guide. Despite the name, the prompt to rate the app doesn't use them. */
export const RATING_PROMPT_STATES = {
  UNSCHEDULED: "UNSCHEDULED",
  SCHEDULED: "SCHEDULED",
  OPENED: "OPENED",
  DISMISSED: "DISMISSED",
  COMPLETED: "COMPLETED",
} as const;
export type RatingPromptState = (typeof RATING_PROMPT_STATES)[keyof typeof RATING_PROMPT_STATES];

/** Screens of the restaurant waitlist. */
export const WAITLIST_STATES = {
  ADD_TO_WAITLIST: "ADD_TO_WAITLIST",
  ADDED_TO_WAITLIST: "ADDED_TO_WAITLIST",
  REMOVED_FROM_WAITLIST: "REMOVED_FROM_WAITLIST",
  TABLE_READY: "TABLE_READY",
  EXPIRED: "EXPIRED",
} as const;
export type WaitlistState = (typeof WAITLIST_STATES)[keyof typeof WAITLIST_STATES];

/** States of a reservation ticket. */
export const REQUEST_STATUSES = {
  PENDING: "PENDING",
  CONFIRMED: "CONFIRMED",
  DENIED: "DENIED",
} as const;
export type RequestStatus = (typeof REQUEST_STATUSES)[keyof typeof REQUEST_STATUSES];

/** Statuses of a gift. The app only sets ACTIVE and EXPIRED. REDEEMED can only come from the gift's message. */
export const CREDIT_STATUSES = {
  ACTIVE: "ACTIVE",
  EXPIRED: "EXPIRED",
  REDEEMED: "REDEEMED",
} as const;
export type CreditStatus = (typeof CREDIT_STATUSES)[keyof typeof CREDIT_STATUSES];

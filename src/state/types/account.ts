import type { ScheduleFilter, ScheduleItemType } from "#core/kinds";
import type { RequestStatus } from "#core/states";

export interface GuestTokens {
  /** Sign-in token. The guest counts as signed in as long as it exists. */
  token?: string;
  created?: string;
  expires?: string;
  myCruiseToken?: string;
  myCruiseTokenExpiration?: string;
  registeredGuestToken?: string;
  registeredGuestTokenExpiration?: string;
  ssoRefreshToken?: string;
  ssoRefreshTokenExpiration?: string;
}

export interface UserDetails {
  /** E-mail address that the guest signs in with. */
  userName?: string;
  firstName?: string;
  lastName?: string;
  birthDate?: string;
  countryCode?: string;
  postalCode?: string;
  /** Loyalty member number. */
  tollardId?: string;
  loyaltyLevel?: string;
  lastDay?: string;
}

export interface ContactInfo {
  emailAddress?: string;
  firstName?: string;
  lastName?: string;
  title?: string;
  gender?: string;
  addressLine1: string;
  addressLine2: string;
  city: string;
  state: string;
  zip: string;
  country?: string;
  phoneNumber: string;
}

/** Contact details in the server's format. */
export interface ContactInfoResponse {
  userInformation: Omit<ContactInfo, "emailAddress">;
  emailAddress: string;
}

/** The signed-in guest in the server's format, including `details.bookings`. */
export interface UserRecord extends GuestTokens {
  /** The guest's id on the ship. Missing until the guest has been matched to a passenger on a voyage. */
  principal?: string;
  roles?: string[];
  details?: UserDetails & { bookings?: CruiseBooking[] };
  tollardId?: string;
  /** The guest's id in the booking system. */
  morrickId?: string;
  shipCode?: string;
}

export interface AccountUser extends Omit<UserRecord, "details"> {
  details: UserDetails;
  roles: string[];
  party: PartyMember[];
  partyPrecruise: PartyMember[];
  contactInfo: ContactInfo;
  invalidAuthTokenDetected: boolean;
  myCruiseConnection: boolean;
  /** Whether the guest must enter the password again before the account pages open. */
  registeredGuestTokenRefreshRequired?: true;
}

export interface CruiseBooking {
  bookingNumber: string;
  shipCode: string;
  shipName?: string;
  /** "yyyyMMdd" */
  sailDate: string;
  /** "yyyyMMdd" */
  disembarkationDate: string;
  /** "yyyyMMdd". Includes the days on land if the cruise is part of a tour. */
  itineraryEndDate?: string;
  voyageId?: string;
  voyageName?: string;
}

export interface PartyMember {
  userID: string;
  firstName: string;
  lastName: string;
  age?: number;
  ageCode?: string;
  birthDate?: string;
  bookingNumber?: string;
  cabin?: string;
  cabinIsSuite?: boolean;
  countryCode?: string;
  crewId?: string;
  email?: string;
  estimatedDisembarkationDate?: string;
  estimatedEmbarkationDate?: string;
  gender?: string;
  loyaltyLevel?: string;
  morrickId?: string;
  musterStation?: string;
  onBoardCC?: string;
  postalCode?: string;
  routedAccount?: string;
  sequenceNumber?: string;
  shorexDiscountPercentage?: number;
  title?: string;
  tollardId?: string;
  weight?: number;

  // Credits from packages that the guest bought before the voyage: free dinners, and US dollars for excursions.
  diningCount?: number;
  shorexCount?: number;
  totalShxDollarAmountLeft?: number;
  ssvPromoCodes?: PromoCredit[];
}

export interface PromoCredit {
  promoCode: string;
  ssvItemType: "DINING" | "SHOREX";
  /** Number of remaining uses. */
  amountLeft: number;
  dollarAmountLeft: number;
  /** Restaurants where the dinner is free. */
  restaurantIds?: (string | number)[];
}

export interface BookingVoyageGuest {
  bookingNumber: string;
  shipCode?: string;
  userID?: string;
  firstName?: string;
  lastName?: string;
  musterId?: string;
  [field: string]: unknown;
}

/** Day in the itinerary. Dates and times are in the ship's local time. */
export interface ItineraryDayRecord {
  id?: string | number;
  /** ISO date */
  date: string;
  portCode: string;
  portDescription?: string;
  dayDescription?: string;
  atSea?: boolean;
  /** "HH:mm" */
  arrivalTime?: string;
  departureTime?: string;
  allAboardTime?: string;
  embarkDay?: boolean;
  disembarkDay?: boolean;
  /**
   * False on the days that a tour spends on land. If it is missing, `MyItineraryTab` and the home page treat the day as
   * a day on land, and everything else treats it as a day on the ship.
   */
  shipDay?: boolean;
}

export interface BoardingPass {
  agencyInfo?: string;
  /** E.g. "11:30 AM" */
  boardingTime?: string;
  bookingNumber?: string;
  charter?: boolean;
  checkinComplete?: boolean;
  cruiseExtras?: string;
  cruiseReady?: boolean;
  cruiseTour?: boolean;
  diningConfirmed?: boolean;
  diningDescription?: string;
  disembarkDateTime?: string;
  disembarkPier?: string;
  disembarkPort?: string;
  disembarkPortCode?: string;
  embarkDateTime?: string;
  embarkPier?: string;
  embarkPort?: string;
  embarkPortCode?: string;
  /** E.g. "1130" */
  embarkTimeString?: string;
  firstName?: string;
  lastName?: string;
  tollardId?: string;
  tollardLevel?: string;
  middleName?: string;
  numberCruiseNights?: string;
  numberFormalNights?: string;
  orlindeBeachClub?: boolean;
  paxSequenceNumber?: string;
  /** The guest's id in the booking system. Content of the barcode. */
  morrickId?: string;
  preCruiseTransferIncluded?: boolean;
  preCruiseTransferDescription?: string;
  priorityBoarding?: boolean;
  postCruiseTransferIncluded?: boolean;
  postCruiseTransferDescription?: string;
  sailDateTime?: string;
  shipName?: string;
  stateroomNumber?: string;
  stateroomCategory?: string;
  stateroomDeck?: string;
  /** When the app fetched this boarding pass, in epoch milliseconds. */
  timeUpdated?: number;
  title?: string;
  voyageName?: string;
  voyageNumber?: string;
}

/** Data on the digital key card. */
export interface DigitalKeycard {
  /** Content of the barcode. */
  resBoardCC?: string;
  firstName?: string;
  lastName?: string;
  shipName?: string;
  voyageId?: string;
  embarkPortCode?: string;
  embarkDate?: string;
  disembarkPortCode?: string;
  disembarkDate?: string;
  folioNumber?: string;
  cabin?: string;
  shipPhone?: string;
  musterStation?: string;
  lifeboat?: string;
  minor?: boolean;
  packages?: unknown[];
  serviceStaffName?: string;
  loyaltyLevel?: string;
  vip?: boolean;
}

export interface MissingBooking {
  id?: string;
  userID?: string;
  shipCode?: string;
  firstName?: string;
  lastName?: string;
  title?: string;
  cabin?: string;
  countryCode?: string;
  postalCode?: string;
  birthDate?: string;
  estimatedEmbarkationDate?: string;
  estimatedDisembarkationDate?: string;
  loyaltyLevel?: string;
  tollardId?: string;
  morrickId?: string;
  bookingNumber?: string;
  sequenceNumber?: string;
  voyageId?: string;
  email?: string;
  ageCode?: string;
}

export interface FutureCruiseCredit {
  number: string;
  /** Maximum onboard credit that the guest gets with this deposit. */
  onboardCreditMax?: number;
  appliedInfo?: { booking?: string; appliedAmount?: number }[];
  bookingAgency?: string;
  currency?: "AUD" | "CAD" | "EUR" | "GBP" | "USD";
  dateBookByExpiration?: string;
  dateCreated?: string;
  dateSailByExpiration?: string;
  description?: string;
  fccDescription?: string;
  flatRate?: number;
  percent?: number;
  /** "O" means active. The app doesn't distinguish the other values. */
  status?: "B" | "C" | "N" | "O" | "P" | "U";
  statusDescription?: "Active" | "Used";
  toFlatRate?: string;
  type?: "F" | "O" | "R" | "S";
  typeDescription?: string;
  unusedAmount?: number;
}

export interface CreditsAndDeposits {
  futureCruiseCredits?: FutureCruiseCredit[];
  futureCruiseDeposits?: FutureCruiseCredit[];
  onboardCredits?: FutureCruiseCredit[];
}

export interface StatementTransaction {
  /** ISO date-time in the ship's local time */
  date?: string;
  location?: string;
  buyerFirstName?: string;
  buyerLastName?: string;
  debit?: string | number;
  credit?: string | number;
}

export interface Statement {
  balanceDue?: string | number;
  nonRefundableBalance?: string | number;
  transactions?: StatementTransaction[];
}

/** The onboard statement, or `error` if it couldn't be fetched. */
export type Invoice = { invoice?: Statement; error?: boolean } | null;

export interface ServiceOrder {
  serviceOrderId?: string | number;
  serviceRequest?: string;
  statusCode?: string;
  statusDescription?: string;
  dateCreated?: string;
  dateModified?: string;
}

/** Reservation request that the server confirms or rejects later. All fields of the response are kept. */
export interface ReservationTicket {
  id: string;
  type: ScheduleFilter;
  status: RequestStatus;
  [field: string]: unknown;
}

interface ScheduleItemBase {
  /** The server only sends the type of each list. `normalizeUserSchedule` adds it to the entries. */
  type?: ScheduleItemType;
  /** Ids of the guests who take part. Each of them may be followed by the item's id, e.g. "7001:42". */
  guestItemId?: string[];
}

/** Reserved table, dinner with a host, or dining package that is delivered to the suite, e.g. wine. */
export interface DiningItem extends ScheduleItemBase {
  id?: string | number;
  name?: string;
  /** ISO date or date-time */
  date?: string;
  /** "HH:mm". Entries with "00:00" are hidden. */
  time?: string;
  mealPeriod?: string;
  restaurantKey?: string;
  secondaryFlowId?: string | number;
  brendockId?: string | number;
  eventCode?: string;
  /** Only set for dining packages. */
  deliveryLocation?: string;
  status?: string;
  totalGuests?: number;
  passengers?: string[];
  /** Used instead of `passengers` for tables reserved through x-dining. */
  users?: string[];

  // Only for dinners with a host:
  serviceDate?: string;
  guests?: string[];
  guestNames?: string[];
  hostName?: string;
}

interface EventDetails {
  title?: string;
  description?: string;
  location?: string;
  deck?: string;
  startTime?: string;
  endTime?: string;
}

/** Saved event, or seats at an event with tickets. The details are a copy from the time of saving. */
export interface EventItem extends ScheduleItemBase, EventDetails {
  id?: string | number;
  /** The ship's current data about the event, which may have changed since the guest saved it. */
  event?: EventDetails & {
    id: string;
    /** Minutes */
    duration?: number;
    inhouseCode?: string;
    active?: boolean;
  };
  users?: string[];
  /** Seats at an event with tickets. */
  inventoryIds?: (string | number)[];
}

export interface ExcursionItem extends ScheduleItemBase {
  /** Id of the departure. */
  idTourDprt?: string | number;
  /** If set, `normalizeUserSchedule` copies it to `idTourDprt`. */
  idBlockMgmt?: string | number;
  /** Id of a booking that the ship hasn't confirmed yet. */
  requestId?: string | number;
  name?: string;
  description?: string;
  /** ISO date */
  dateDprt?: string;
  /** "HH:mm". "00:07" or no time at all means that guests can start the excursion whenever they like. */
  timeDprt?: string;
  /** Hours */
  duration?: number;
  meetingPoint?: string;
  /** "HH:mm". If set, shown instead of the departure time. */
  meetingTime?: string;
  bookedUsers?: string[];
  waitingUsers?: string[];
}

export interface SpaItem extends ScheduleItemBase {
  serviceId?: string | number;
  name?: string;
  description?: string;
  serviceDate?: string;
  /** "HH:mm" */
  serviceTime?: string;
  /** Minutes */
  duration?: number;
  bookedUsers?: string[];
}

export interface GiftItem extends ScheduleItemBase {
  name?: string;
  desc?: string;
  serviceDate?: string;
  giftIsSurprise?: boolean;
  deliveryLocation?: string;
}

/** One day of a land tour. */
export interface LandTourItem extends ScheduleItemBase {
  id?: string | number;
  /** ISO date */
  date?: string;
  portCode?: string;
  tourEvents?: TourEvent[];
}

/**
 * Entry of any type in the guest's schedule, in the server's format. If the type is known, use its own interface above.
 */
export interface ScheduleItem extends DiningItem, EventItem, ExcursionItem, SpaItem, GiftItem, LandTourItem {
  /** Hours for excursions, minutes for spa treatments. */
  duration?: number;
}

/** Activity on a day that a tour spends on land. */
export interface TourEvent {
  /**
   * Kind of activity: "FLIGHT", "AIR", "TRANSFER", "HOTEL" or "SHIP_ACTIVITY". The app copies it from the server's
   * `type`.
   */
  subType?: string;
  type: string;
  date?: string;
  portCode?: string;
  name?: string;
  description?: string;
  flightDate?: string;
  flightDepartureTime?: string;
  flightArrivalTime?: string;
  flightCarrierName?: string;
  flightNumber?: string;
  flightAirlineReservation?: string;
}

/** One day in the guest's schedule, in the server's format. */
export interface ScheduleDay {
  schedule: { type: ScheduleItemType; data: ScheduleItem[] }[];
  [field: string]: unknown;
}

/** The guest's schedule by entry type. */
export interface UserSchedule {
  DINING: DiningItem[];
  DINING_EVENT: DiningItem[];
  EVENT: EventItem[];
  GIFT: GiftItem[];
  SHOREX: ExcursionItem[];
  SPA: SpaItem[];
  TOUR_EVENT: LandTourItem[];
  XDINING: DiningItem[];
  XDINING_EVENT: EventItem[];
}

export interface PackageGuestStatus {
  fidelioId: string;
  firstName: string;
  lastName: string;
  bvzEligible: boolean;
  bvzAlreadyPurchased: boolean;
  numberDaysOnShip: number;
}

export interface SecurityPhoto {
  fidelioId: string;
  /** Base64-encoded JPEG, without the data URL prefix. */
  base64Image: string;
  [field: string]: unknown;
}

/** Offer from the server, or `error` if it couldn't be fetched. */
export interface SurpriseOffer {
  offerId: string;
  error?: string;
  offerTitle?: string;
  offer?: string;
  offerMessage?: string;
  amount?: number | string;
  firstName?: string;
  lastName?: string;
  expirationDate?: string;
  location?: string;
  terms?: string;
}

import type { ScheduleFilter, ScheduleItemType } from "#core/kinds";
import type { RequestStatus } from "#core/states";

export interface GuestTokens {
  /** Its presence alone means that a guest is signed in. */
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
  /** The e-mail address with which the guest signs in. */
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

/** Contact data as the server sends it. */
export interface ContactInfoResponse {
  userInformation: Omit<ContactInfo, "emailAddress">;
  emailAddress: string;
}

/** The signed-in guest as the server sends it, `details.bookings` included. */
export interface UserRecord extends GuestTokens {
  /** The guest's id on the ship; only there once the guest is matched to a guest of a sailing. */
  principal?: string;
  roles?: string[];
  details?: UserDetails & { bookings?: CruiseBooking[] };
  tollardId?: string;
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
  /** The password must be entered again before the account pages open. */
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
  /** "yyyyMMdd", after the land days of a tour */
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
  /** What packages give the guest before the voyage: free dinners, and dollars for excursions. */
  diningCount?: number;
  shorexCount?: number;
  totalShxDollarAmountLeft?: number;
  ssvPromoCodes?: PromoCredit[];
}

export interface PromoCredit {
  promoCode: string;
  ssvItemType: "DINING" | "SHOREX";
  /** Uses left. */
  amountLeft: number;
  dollarAmountLeft: number;
  /** Where a dinner is free. */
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

/** Dates and times are the ship's wall clock. */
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
  /** False on the land days of a tour. */
  shipDay?: boolean;
}

export interface BoardingPass {
  agencyInfo?: string;
  /** "11:30 AM" */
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
  /** "1130" */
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
  /** When the app has fetched it, epoch milliseconds. */
  timeUpdated?: number;
  title?: string;
  voyageName?: string;
  voyageNumber?: string;
}

/** The key card as the app shows it. */
export interface DigitalKeycard {
  /** What the bars say. */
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
  /** What comes with a deposit to spend on board. */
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
  /** ISO date-time of the ship's clock */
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

/** The statement on board, or the mark that it couldn't be fetched. */
export type Invoice = { invoice?: Statement; error?: boolean } | null;

export interface ServiceOrder {
  serviceOrderId?: string | number;
  serviceRequest?: string;
  statusCode?: string;
  statusDescription?: string;
  dateCreated?: string;
  dateModified?: string;
}

/** A reservation that the server answers later, kept whole as it came. */
export interface ReservationTicket {
  id: string;
  type: ScheduleFilter;
  status: RequestStatus;
  [field: string]: unknown;
}

/** An entry of the guest's schedule as the server sends it. Which fields there are depends on its type. */
export interface ScheduleItem {
  type?: ScheduleItemType;
  id?: string | number;
  idTourDprt?: string | number;
  /** In place of `idTourDprt` when there. */
  idBlockMgmt?: string | number;
  requestId?: string | number;
  name?: string;

  /** The event as it was booked. */
  event?: {
    id: string;
    title?: string;
    description?: string;
    location?: string;
    deck?: string;
    startTime?: string;
    endTime?: string;
    /** Minutes */
    duration?: number;
    inhouseCode?: string;
    active?: boolean;
  };
  startTime?: string;
  endTime?: string;

  /** ISO date-time for dining, ISO date else */
  date?: string;
  /** "HH:mm"; "00:00" isn't to be shown. */
  time?: string;
  mealPeriod?: string;
  restaurantKey?: string;
  secondaryFlowId?: string | number;
  brendockId?: string | number;

  dateDprt?: string;
  timeDprt?: string;
  serviceDate?: string;
  serviceTime?: string;
  giftIsSurprise?: boolean;

  // The ids of the guests for whom it is.
  users?: string[];
  passengers?: string[];
  guestItemId?: string[];
  guests?: string[];
  bookedUsers?: string[];
  waitingUsers?: string[];

  title?: string;
  displayName?: string;
  description?: string;
  desc?: string;
  location?: string;
  deck?: string;
  meetingPoint?: string;
  /** "HH:mm", in place of the departure's time when there */
  meetingTime?: string;
  deliveryLocation?: string;
  notes?: string;
  recommendedClothes?: string;
  /** Hours for excursions, minutes else */
  duration?: number;
  nbrTour?: string;
  numberOfTicketsBooked?: number;
  numberOfTicketsWaitlisted?: number;
  totalGuests?: number;
  guestNames?: string[];
  hostName?: string;
  serviceId?: string | number;
  eventCode?: string;
  inventoryIds?: (string | number)[];
  status?: string;
  created?: string;
  expiration?: string;
  portCode?: string;
  tourEvents?: TourEvent[];
}

/** What happens on a land day of a tour. */
export interface TourEvent {
  /** FLIGHT, AIR, TRANSFER, HOTEL or SHIP_ACTIVITY; `type` once it is part of the schedule. */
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

/** One day of the schedule as the server answers it. */
export interface ScheduleDay {
  schedule: { type: ScheduleItemType; data: ScheduleItem[] }[];
  [field: string]: unknown;
}

/** By kind. The server uses two more, which stand in no list. */
export type UserSchedule = Record<Exclude<ScheduleItemType, "EXCURSION" | "EXCURSION_CUTOFF">, ScheduleItem[]>;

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
  /** JPEG, base64 without a data address' prefix. */
  base64Image: string;
  [field: string]: unknown;
}

/** An offer as the server answered it, or the message of the failure. */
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

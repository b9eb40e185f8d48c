import type { TravelInitiativeType } from "#core/kinds";

interface CodedValue {
  code?: string;
  name?: string;
}

interface CheckinPhone {
  /** "H" for home, "M" for mobile, "D" for daytime */
  typeCode: string;
  typeDescription: string;
  value?: null;
  number: string;
  textMessagePreference?: "Y" | "N";
}

interface CheckinAddress {
  /** "H" for the home address */
  addressType?: string;
  street1?: string;
  street2?: string;
  city?: string;
  stateCode?: string;
  zipCode?: string;
  countryCode?: string;
  phones?: CheckinPhone[];
}

export interface TravelDocument {
  /** One-letter code. */
  documentType?: string;
  documentNumber?: string;
  issueCountryCode?: string;
  issueCountryName?: string;
  issueDate?: string;
  expirationDate?: string;
  birthCountryCode?: string;
  docStateCode?: string;
  /** Whether the guest has acknowledged that a visa may be required. */
  visaRequirement?: boolean | string;
  [field: string]: unknown;
}

export interface FlightDetail {
  /** Airline code. The airports below are codes, too. */
  carrierCode?: string;
  flightNumber?: string;
  departCityCode?: string;
  arriveCityCode?: string;
  /** Midnight UTC on the departure day. The time is in `departureTime`. */
  departureDate?: string;
  arrivalDate?: string;
  /** "HHmm" */
  departureTime?: string;
  arrivalTime?: string;
  flightClass?: string;
  oldSequenceNum?: string;
}

export interface FlightSegment {
  /** "O" for flights before the cruise, "T" for flights after it */
  directionCode?: "O" | "T";
  flightSegmentDetail?: FlightDetail;
}

export interface CheckinGuest {
  /** The server sends this number as a string. */
  seqNumber: number | string;
  firstName?: string;
  lastName?: string;
  /** "NMN" if the guest has no middle name. */
  middleName?: string;
  pastGuestNumber?: string;
  gender?: { description?: string };
  birthDate?: { birthdateOnFile?: boolean };
  /** The guest's e-mail address. */
  eref?: string;
  nationality?: CodedValue;
  countryOfResidence?: CodedValue;
  age?: number | string;
  passportConfirmed?: boolean;
  addresses?: CheckinAddress[];
  immigrationDocInfos?: TravelDocument[];
  guestFlightDetails?: FlightSegment[];
  transportations?: unknown[];
  [field: string]: unknown;
}

export interface EmergencyContactEntry {
  /** The guest's `seqNumber`. */
  sequenceNumber?: number | string;
  /** The contact's full name. */
  lastName?: string;
  contactPhones?: CheckinPhone[];
  email?: string;
  address?: CheckinAddress;
}

/** Check-in data for a booking. To save changes to one guest, the app sends back the whole object. */
export interface CheckinRecord {
  bookingNumber?: string;
  synchronizationID?: unknown;
  sailingId?: string;
  webItineraryId?: string;
  tripDays?: number;
  itineraryName?: string;
  shipName?: string;
  fromPortName?: string;
  toPortName?: string;
  sailDate?: string;
  disembarkDate?: string;
  stateroomNumber?: string;
  stateroomType?: string;
  allowEU?: string;
  travelInitiativeType?: TravelInitiativeType;
  checkinGuests?: CheckinGuest[];
  emergencyContacts?: EmergencyContactEntry[];
  cruiseDocuments?: unknown[];
  [field: string]: unknown;
}

/** Entry for a guest in `onboardAccounts`. `idCheckin` identifies the guest there. */
export interface CheckinPassenger {
  idCheckin: number;
  bookingNumber?: string;
  paxSequence?: number | string;
  product?: string;
  placeOfBirth?: string;
}

/** A guest's own payment method for purchases on board. */
export interface CheckinPayer {
  idCheckinPayer: number;
  /** The `idCheckin` of the passenger to whom this payment method belongs. */
  idCheckin: number;
  codeCo?: string;
  guestId?: string;
  firstName?: string;
  lastName?: string;
  creditCardName?: string;
  creditCardType?: string;
  creditCardLastFour?: string;
  creditCardExpireMonth?: string;
  creditCardExpireYear?: string;
  address1?: string;
  address2?: string;
  nameCity?: string;
  codeZip?: string;
  codeCountry?: string;
  codeState?: string;
  dateLastUpdated?: number;
}

/** Guest whose expenses are paid by another guest. */
export interface CheckinCovered {
  idCheckinCovered: number;
  idCheckinPayer: number;
  /** May have trailing spaces. */
  guestId: string;
  firstName?: string;
  lastName?: string;
  codeCo?: string;
}

export interface CheckinState {
  checkin?: CheckinRecord;
  onboardAccounts?: {
    checkinPassengers?: CheckinPassenger[];
    checkinPayers?: CheckinPayer[];
    coveredPassengers?: CheckinCovered[];
  };
}

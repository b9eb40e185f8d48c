import type { TravelInitiativeType } from "#core/kinds";

interface CodedValue {
  code?: string;
  name?: string;
}

interface CheckinPhone {
  /** "H" home, "M" mobile, "D" daytime */
  typeCode: string;
  typeDescription: string;
  value?: null;
  number: string;
  textMessagePreference?: "Y" | "N";
}

interface CheckinAddress {
  /** "H" is the home address. */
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
  /** One letter. */
  documentType?: string;
  documentNumber?: string;
  issueCountryCode?: string;
  issueCountryName?: string;
  issueDate?: string;
  expirationDate?: string;
  birthCountryCode?: string;
  docStateCode?: string;
  /** The guest knows that a visa may be needed. */
  visaRequirement?: boolean | string;
  [field: string]: unknown;
}

export interface FlightDetail {
  /** Airline and airports by their codes. */
  carrierCode?: string;
  flightNumber?: string;
  departCityCode?: string;
  arriveCityCode?: string;
  /** Midnight of the day in UTC, whatever the time. */
  departureDate?: string;
  arrivalDate?: string;
  /** "HHmm" */
  departureTime?: string;
  arrivalTime?: string;
  flightClass?: string;
  oldSequenceNum?: string;
}

export interface FlightSegment {
  /** "O" before the cruise, "T" after it. */
  directionCode?: "O" | "T";
  flightSegmentDetail?: FlightDetail;
}

export interface CheckinGuest {
  /** A text as the server sends it. */
  seqNumber: number | string;
  firstName?: string;
  lastName?: string;
  /** "NMN" without a middle name. */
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

/** The check-in of a booking, sent back whole with one guest's changes. */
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

export interface CheckinPassenger {
  idCheckin: number;
  bookingNumber?: string;
  paxSequence?: number | string;
  product?: string;
  placeOfBirth?: string;
}

export interface CheckinPayer {
  idCheckinPayer: number;
  /** Whose payer it is. */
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

/** A guest whose costs another guest's payer covers. */
export interface CheckinCovered {
  idCheckinCovered: number;
  idCheckinPayer: number;
  /** May carry trailing blanks. */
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

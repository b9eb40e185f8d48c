import type {
  CheckinCovered,
  CheckinGuest,
  CheckinPassenger,
  CheckinPayer,
  CheckinRecord,
  EmergencyContactEntry,
  FlightDetail,
  TravelDocument,
} from "#state/shapes/checkin";
import type { Flights } from "../actions";
import { type Direction, flightIndex, storedFlight } from "./flights";

/** The check-in as last fetched, and whose part of it is being edited. */
export interface Checkin {
  record: CheckinRecord;
  guests: readonly CheckinGuest[];
  /** Those at the same places as the guests. */
  passengers: readonly CheckinPassenger[];
  payers: readonly CheckinPayer[];
  covered: readonly CheckinCovered[];
  selected: number;
}

const withEntry = <Entry>(list: readonly Entry[], index: number, entry: Entry) => {
  const copy = [...list];
  copy[index] = entry;
  return copy;
};

/** What every save sends: the whole record, with the documents of the edited guest alone. */
const wholeRecord = ({ record, guests, passengers, selected }: Checkin) => ({
  bookingNumber: record.bookingNumber,
  synchronizationID: record.synchronizationID,
  checkinGuests: guests.map((guest, index): CheckinGuest => {
    if (index === selected) return guest;
    const { immigrationDocInfos, ...others } = guest;
    return others;
  }),
  emergencyContacts: record.emergencyContacts ?? [],
  cruiseDocuments: record.cruiseDocuments ?? [],
  checkinPassengers: passengers,
});

export type RecordBody = ReturnType<typeof wholeRecord>;

export function withGuestInfo(checkin: Checkin, changes: Partial<CheckinGuest>) {
  const body = wholeRecord(checkin);
  const guest = { ...checkin.guests[checkin.selected], ...changes } as CheckinGuest;
  return { ...body, checkinGuests: withEntry(body.checkinGuests, checkin.selected, guest) };
}

export function withEmergencyContact(checkin: Checkin, contact: EmergencyContactEntry) {
  const body = wholeRecord(checkin);
  const contacts = body.emergencyContacts;
  const index = contacts.findIndex(({ sequenceNumber }) => Number(sequenceNumber) === Number(contact.sequenceNumber));
  const place = index < 0 ? contacts.length : index;
  return { ...body, emergencyContacts: withEntry(contacts, place, { ...contacts[place], ...contact }) };
}

/** A new document takes the first one's place. Of another type it keeps nothing of it: not even its number. */
function withDocument(documents: readonly TravelDocument[], document: TravelDocument) {
  const typeOf = ({ documentType }: TravelDocument) => documentType?.toUpperCase();
  const [first] = documents;
  if (!first) return [document];
  const isSameType = typeOf(first) === typeOf(document);
  return documents.map((stored) => {
    if (typeOf(stored) !== typeOf(first)) return stored;
    return isSameType ? { ...stored, ...document } : document;
  });
}

export function withTravelDocument(checkin: Checkin, document: TravelDocument, placeOfBirth?: string) {
  const { guests, passengers, selected } = checkin;
  const body = withGuestInfo(checkin, {
    immigrationDocInfos: withDocument(guests[selected]?.immigrationDocInfos ?? [], document),
  });
  const passenger = passengers[selected];
  if (!placeOfBirth || !passenger) return body;
  return { ...body, checkinPassengers: withEntry(passengers, selected, { ...passenger, placeOfBirth }) };
}

/** A flight that is on file is changed, never taken out. */
export function withFlights(
  checkin: Checkin,
  { before, after }: Flights,
  isFlyingBefore: boolean,
  isFlyingAfter: boolean,
) {
  if (!before && !after) return wholeRecord(checkin);
  const guest = checkin.guests[checkin.selected];
  const oldSequenceNum = String(guest?.seqNumber ?? "").padStart(2, "0");
  const flights = [...(guest?.guestFlightDetails ?? [])];
  const put = (directionCode: Direction, flight: FlightDetail | undefined) => {
    const flightSegmentDetail = {
      ...storedFlight(flights, directionCode),
      ...flight,
      flightClass: " ",
      oldSequenceNum,
    };
    const index = flightIndex(flights, directionCode);
    const place = directionCode === "O" ? 0 : flights.length;
    flights.splice(index < 0 ? place : index, index < 0 ? 0 : 1, { directionCode, flightSegmentDetail });
  };
  if (isFlyingBefore) put("O", before);
  if (isFlyingAfter) put("T", after);
  return withGuestInfo(checkin, { guestFlightDetails: flights });
}

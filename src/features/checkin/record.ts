import { selectNextCheckin } from "#state/selectors/checkin";
import { createSelector } from "#state/selectors/createSelector";
import type {
  CheckinCovered,
  CheckinGuest,
  CheckinPassenger,
  CheckinPayer,
  CheckinRecord,
  CheckinState,
  EmergencyContactEntry,
  FlightDetail,
  TravelDocument,
} from "#state/types/checkin";
import { type Direction, type Flights, findFlightIndex, findStoredFlight } from "./flights/storedFlights";
import { selectOlciSelectedGuest, toCheckinGuests } from "./selectors";

/** A booking's check-in, as last fetched. `selected` is the index of the guest whose check-in is being edited. */
export interface Checkin {
  record: CheckinRecord;
  guests: readonly CheckinGuest[];
  /** In the same order as `guests`. */
  passengers: readonly CheckinPassenger[];
  payers: readonly CheckinPayer[];
  covered: readonly CheckinCovered[];
  selected: number;
}

/** Converts the server's response, in which any part may be missing or null. */
export const toCheckin = ({ checkin, onboardAccounts }: CheckinState, selected: number): Checkin => ({
  record: checkin ?? {},
  guests: toCheckinGuests(checkin?.checkinGuests),
  passengers: onboardAccounts?.checkinPassengers ?? [],
  payers: onboardAccounts?.checkinPayers ?? [],
  covered: onboardAccounts?.coveredPassengers ?? [],
  selected,
});

export const selectFullCheckin = createSelector([selectNextCheckin, selectOlciSelectedGuest], toCheckin);

/** Returns a copy of the list with this entry at `index`. If `index` is the list's length, the entry is added. */
const withEntryAt = <Entry>(list: readonly Entry[], index: number, entry: Entry) => {
  const copy = [...list];
  copy[index] = entry;
  return copy;
};

/**
 * Builds the request body for a save: the whole record, but without the other guests' travel documents. The server
 * keeps documents that it isn't sent.
 */
export const buildCheckinRecordBody = ({ record, guests, passengers, selected }: Checkin) => ({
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

export type CheckinRecordBody = ReturnType<typeof buildCheckinRecordBody>;

export function buildGuestInfoBody(checkin: Checkin, changes: Partial<CheckinGuest>) {
  const body = buildCheckinRecordBody(checkin);
  const guest = { ...checkin.guests[checkin.selected], ...changes } as CheckinGuest;
  return { ...body, checkinGuests: withEntryAt(body.checkinGuests, checkin.selected, guest) };
}

export function buildEmergencyContactBody(checkin: Checkin, contact: EmergencyContactEntry) {
  const body = buildCheckinRecordBody(checkin);
  const contacts = body.emergencyContacts;
  const storedIndex = contacts.findIndex(
    ({ sequenceNumber }) => Number(sequenceNumber) === Number(contact.sequenceNumber),
  );
  const index = storedIndex < 0 ? contacts.length : storedIndex;
  return { ...body, emergencyContacts: withEntryAt(contacts, index, { ...contacts[index], ...contact }) };
}

/**
 * Replaces the guest's first document, and any others of the same type, with the new one. If the new document has this
 * type, too, values that are missing from it are copied from the old one.
 */
function replaceDocument(documents: readonly TravelDocument[], document: TravelDocument) {
  const getDocumentType = ({ documentType }: TravelDocument) => documentType?.toUpperCase();
  const [first] = documents;
  if (!first) return [document];
  const isSameType = getDocumentType(first) === getDocumentType(document);
  return documents.map((stored) => {
    if (getDocumentType(stored) !== getDocumentType(first)) return stored;
    return isSameType ? { ...stored, ...document } : document;
  });
}

export function buildTravelDocumentBody(checkin: Checkin, document: TravelDocument, placeOfBirth?: string) {
  const { guests, passengers, selected } = checkin;
  const body = buildGuestInfoBody(checkin, {
    immigrationDocInfos: replaceDocument(guests[selected]?.immigrationDocInfos ?? [], document),
  });
  const passenger = passengers[selected];
  if (!placeOfBirth || !passenger) return body;
  return { ...body, checkinPassengers: withEntryAt(passengers, selected, { ...passenger, placeOfBirth }) };
}

/** Adds or updates the guest's flights before and after the cruise. Stored flights are never removed. */
export function buildFlightsBody(
  checkin: Checkin,
  { before, after }: Flights,
  { isFlyingBefore, isFlyingAfter }: { isFlyingBefore: boolean; isFlyingAfter: boolean },
) {
  if (!before && !after) return buildCheckinRecordBody(checkin);
  const guest = checkin.guests[checkin.selected];
  const oldSequenceNum = String(guest?.seqNumber ?? "").padStart(2, "0");
  const flights = [...(guest?.guestFlightDetails ?? [])];
  const addOrUpdateFlight = (directionCode: Direction, flight: FlightDetail | undefined) => {
    const storedFlight = findStoredFlight(flights, directionCode);
    // The app doesn't ask for the flight class and always sends a space. `oldSequenceNum` is the guest's `seqNumber`
    // with two digits, e.g. "03".
    const segment = {
      directionCode,
      flightSegmentDetail: { ...storedFlight, ...flight, flightClass: " ", oldSequenceNum },
    };
    const index = findFlightIndex(flights, directionCode);
    if (index >= 0) flights[index] = segment;
    else if (directionCode === "O") flights.unshift(segment);
    else flights.push(segment);
  };
  if (isFlyingBefore) addOrUpdateFlight("O", before);
  if (isFlyingAfter) addOrUpdateFlight("T", after);
  return buildGuestInfoBody(checkin, { guestFlightDetails: flights });
}

import type {
  CheckinCovered,
  CheckinGuest,
  CheckinPassenger,
  CheckinPayer,
  EmergencyContactEntry,
} from "#state/shapes/checkin";
import { coverageOf, payerOf } from "./payers";

export interface Completion {
  cruiseContract: boolean;
  guestInfo: boolean;
  travelDocs: boolean;
  flightDetails: boolean;
  emergencyContact: boolean;
  paymentMethod: boolean;
}

function hasGuestInfo({ nationality, countryOfResidence, addresses, eref, middleName }: CheckinGuest) {
  const { street1, city, stateCode, zipCode, countryCode, phones } = addresses?.[0] ?? {};
  const home = [street1, city, stateCode, zipCode, countryCode, phones?.[0]?.number];
  return [nationality?.code, countryOfResidence?.code, ...home, eref, middleName].every(Boolean);
}

/** An entry without the guest's number belongs to the guest at its place. */
const hasContact = (contacts: readonly EmergencyContactEntry[], seqNumber: CheckinGuest["seqNumber"], index: number) =>
  contacts.some(({ sequenceNumber }, place) =>
    sequenceNumber ? Number(sequenceNumber) === Number(seqNumber) : place === index,
  );

interface Record {
  contacts: readonly EmergencyContactEntry[];
  passengers: readonly CheckinPassenger[];
  payers: readonly CheckinPayer[];
  covered: readonly CheckinCovered[];
}

/** Which sections a guest has done. */
export function completionOf(guest: CheckinGuest, index: number, record: Record): Completion {
  const { contacts, passengers, payers, covered } = record;
  const passenger = passengers[index];
  return {
    // The record doesn't say whether the contract was accepted.
    cruiseContract: false,
    guestInfo: hasGuestInfo(guest),
    travelDocs: !!guest.immigrationDocInfos?.length,
    flightDetails: !!guest.transportations?.length,
    emergencyContact: hasContact(contacts, guest.seqNumber, index),
    paymentMethod: !!payerOf(payers, passenger) || !!coverageOf(covered, payers, passenger),
  };
}

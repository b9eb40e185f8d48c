import type { BoardingPass } from "#state/shapes/account";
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
  passes: readonly BoardingPass[];
  contacts: readonly EmergencyContactEntry[];
  passengers: readonly CheckinPassenger[];
  payers: readonly CheckinPayer[];
  covered: readonly CheckinCovered[];
}

/** What a guest can do here and hasn't yet. The contract can't be accepted here: the pass says that it was. */
export const isMissing = (complete: Completion, section: keyof Completion) =>
  !complete[section] && section !== "cruiseContract";

/** Which sections a guest has done. */
export function completionOf(guest: CheckinGuest, index: number, record: Record): Completion {
  const { passes, contacts, passengers, payers, covered } = record;
  const passenger = passengers[index];
  // The record knows neither the contract nor who comes by car: the operator's pass says that nothing is missing.
  const hasPass = passes.some(({ paxSequenceNumber }) => Number(paxSequenceNumber) === Number(guest.seqNumber));
  return {
    cruiseContract: hasPass,
    guestInfo: hasGuestInfo(guest),
    travelDocs: !!guest.immigrationDocInfos?.length,
    flightDetails: hasPass || !!guest.transportations?.length,
    emergencyContact: hasContact(contacts, guest.seqNumber, index),
    paymentMethod: !!payerOf(payers, passenger) || !!coverageOf(covered, payers, passenger),
  };
}

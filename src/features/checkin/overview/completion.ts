import type { BoardingPass } from "#state/types/account";
import type { CheckinGuest, EmergencyContactEntry } from "#state/types/checkin";
import { findCoverage, findPayer } from "../payment/payers";
import type { Checkin } from "../record";

export interface SectionCompletion {
  cruiseContract: boolean;
  guestInfo: boolean;
  travelDocs: boolean;
  flightDetails: boolean;
  emergencyContact: boolean;
  paymentMethod: boolean;
}

function hasGuestInfo({ nationality, countryOfResidence, addresses, eref, middleName }: CheckinGuest) {
  const { street1, city, stateCode, zipCode, countryCode, phones } = addresses?.[0] ?? {};
  const contactFields = [street1, city, stateCode, zipCode, countryCode, phones?.[0]?.number];
  return [nationality?.code, countryOfResidence?.code, ...contactFields, eref, middleName].every(Boolean);
}

/**
 * Whether the guest has an emergency contact. A contact without `sequenceNumber` belongs to the guest at the same
 * index.
 */
const hasEmergencyContact = (
  contacts: readonly EmergencyContactEntry[],
  seqNumber: CheckinGuest["seqNumber"],
  guestIndex: number,
) =>
  contacts.some(({ sequenceNumber }, contactIndex) =>
    sequenceNumber ? Number(sequenceNumber) === Number(seqNumber) : contactIndex === guestIndex,
  );

/** Whether the guest still has to complete the section. False for the contract, which can't be accepted in the app. */
export const isSectionIncomplete = (complete: SectionCompletion, section: keyof SectionCompletion) =>
  !complete[section] && section !== "cruiseContract";

/** Returns which sections of the check-in the guest has completed. */
export function getSectionCompletion(
  guest: CheckinGuest,
  guestIndex: number,
  checkin: Checkin,
  passes: readonly BoardingPass[],
): SectionCompletion {
  // The record doesn't show whether a guest has accepted the contract, or needs no flight because they arrive by car. A
  // boarding pass shows that both sections are complete.
  const hasBoardingPass = passes.some(({ paxSequenceNumber }) => Number(paxSequenceNumber) === Number(guest.seqNumber));
  return {
    cruiseContract: hasBoardingPass,
    guestInfo: hasGuestInfo(guest),
    travelDocs: !!guest.immigrationDocInfos?.length,
    flightDetails: hasBoardingPass || !!guest.transportations?.length,
    emergencyContact: hasEmergencyContact(checkin.record.emergencyContacts ?? [], guest.seqNumber, guestIndex),
    paymentMethod: !!findPayer(checkin, guestIndex) || !!findCoverage(checkin, guestIndex),
  };
}

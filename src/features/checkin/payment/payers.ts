import { pick } from "#core/records";
import { FLEET_CODE } from "#core/settings";
import type { CheckinPassenger } from "#state/types/checkin";
import type { Checkin } from "../record";

/** Values of the form BILLING_INFO_OLCI. */
export interface BillingAddress {
  creditCardName?: string;
  address1?: string;
  address2?: string;
  nameCity?: string;
  codeCountry?: string;
  codeState?: string;
  codeZip?: string;
}

/** Returns the guest's id in the format of `CheckinCovered.guestId`. */
const guestKey = ({ bookingNumber = "", paxSequence = "", product = "" }: CheckinPassenger) =>
  `${bookingNumber}0${paxSequence}${product}`;

/** Returns the guest's own payment method for purchases on board. */
export function findPayer({ passengers, payers, selected }: Checkin, guestIndex = selected) {
  const passenger = passengers[guestIndex];
  return passenger && payers.find(({ idCheckin }) => idCheckin === passenger.idCheckin);
}

/**
 * Returns the entry for another guest who pays for this guest's purchases. Ignores entries whose payer has been
 * removed.
 */
export function findCoverage({ passengers, payers, covered, selected }: Checkin, guestIndex = selected) {
  const passenger = passengers[guestIndex];
  return (
    passenger &&
    covered.find(
      (coverage) =>
        coverage.guestId?.trim() === guestKey(passenger) &&
        payers.some(({ idCheckinPayer }) => idCheckinPayer === coverage.idCheckinPayer),
    )
  );
}

function buildPayer({ record: { bookingNumber = "", sailingId = "" }, guests, passengers, selected }: Checkin) {
  const { firstName, lastName, seqNumber } = guests[selected] ?? {};
  // Same format as in `guestKey`.
  const guestId = `${bookingNumber}0${seqNumber}${sailingId}`;
  return { codeCo: FLEET_CODE, firstName, guestId, idCheckin: passengers[selected]?.idCheckin, lastName };
}

/**
 * Builds the request body for saving a credit card. It contains no card data, only the id of the session in which the
 * payment gateway stored the card.
 */
export function buildCardPayerBody(checkin: Checkin, sessionId: string | undefined, billing: BillingAddress) {
  const address = pick(
    billing,
    "creditCardName",
    "address1",
    "address2",
    "nameCity",
    "codeZip",
    "codeCountry",
    "codeState",
  );
  return {
    bookingNumber: checkin.record.bookingNumber,
    checkinPayer: { ...buildPayer(checkin), ...address },
    paxSequence: checkin.guests[checkin.selected]?.seqNumber,
    sailingId: checkin.record.sailingId,
    masterCardSessionId: sessionId,
  };
}

export const buildCashPayerBody = (checkin: Checkin) => ({
  bookingNumber: checkin.record.bookingNumber,
  cash: true,
  checkinPayer: buildPayer(checkin),
  paxSequence: checkin.guests[checkin.selected]?.seqNumber,
  sailingId: checkin.record.sailingId,
});

export function buildCoverageBody(checkin: Checkin, idCheckinPayer: number) {
  const { firstName, lastName, seqNumber } = checkin.guests[checkin.selected] ?? {};
  return {
    bookingNumber: checkin.record.bookingNumber,
    checkinCovered: { idCheckinPayer, firstName, lastName, codeCo: FLEET_CODE },
    paxSequence: seqNumber,
    sailingId: checkin.record.sailingId,
  };
}

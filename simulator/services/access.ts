import { HttpError, notFound } from "../http/HttpError";
import type { SignedInCall } from "../http/Service";
import { isCrew } from "../world/accounts";
import { getCurrentBooking } from "../world/parties";
import { type Booking, findBooking } from "../world/people";

export function requireBooking(bookingNumber: string | undefined): Booking {
  const booking = findBooking(bookingNumber ?? "");
  if (!booking) throw notFound("Booking");
  return booking;
}

const assertSameParty = ({ account }: SignedInCall, { party }: Booking) => {
  if (!isCrew(account) && !party.some((person) => person === account.person)) {
    throw new HttpError(403, "ZOVID-4003", "That is somebody else's booking");
  }
};

/** A guest may act for those of the same booking, crew for everybody. */
export function requireGuestBooking(call: SignedInCall, guest: string | undefined): Booking {
  const booking = getCurrentBooking(call.world, guest);
  assertSameParty(call, booking);
  return booking;
}

/** The booking of that number, when it is the guest's own. */
export function requireOwnBooking(call: SignedInCall, bookingNumber: string | undefined): Booking {
  const booking = requireBooking(bookingNumber);
  assertSameParty(call, booking);
  return booking;
}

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

/**
 * Returns a guest's current booking. Guests may only act on behalf of people in the same booking. Crew members may act
 * on behalf of anyone.
 */
export function requireGuestBooking(call: SignedInCall, guest: string | undefined): Booking {
  const booking = getCurrentBooking(call.world, guest);
  assertSameParty(call, booking);
  return booking;
}

/** Returns a booking by its number. Throws if the signed-in guest may not access it. */
export function requireOwnBooking(call: SignedInCall, bookingNumber: string | undefined): Booking {
  const booking = requireBooking(bookingNumber);
  assertSameParty(call, booking);
  return booking;
}

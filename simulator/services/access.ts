import { notFound, Refusal } from "../frame/refusal";
import type { SignedInCall } from "../frame/Service";
import { isCrew } from "../world/accounts";
import { bookingOfGuest } from "../world/parties";
import { type Booking, findBooking } from "../world/people";

export function needBooking(bookingNumber: string | undefined): Booking {
  const booking = findBooking(bookingNumber ?? "");
  if (!booking) throw notFound("Booking");
  return booking;
}

const checkParty = ({ account }: SignedInCall, { party }: Booking) => {
  if (!isCrew(account) && !party.some((person) => person === account.person)) {
    throw new Refusal(403, "ZOVID-4003", "That is somebody else's booking");
  }
};

/** A guest may act for those of the same booking, crew for everybody. */
export function bookingFor(call: SignedInCall, guest: string | undefined): Booking {
  const booking = bookingOfGuest(call.world, guest);
  checkParty(call, booking);
  return booking;
}

/** The booking of that number, when it is the guest's own. */
export function ownBooking(call: SignedInCall, bookingNumber: string | undefined): Booking {
  const booking = needBooking(bookingNumber);
  checkParty(call, booking);
  return booking;
}

/*
 * Provides guest data for a booking or a signed-in account, from party and itinerary to schedule,
 * statement and survey. Most signed-in routes first call requireGuestBooking or requireOwnBooking
 * and build their response from the booking that it returns. Past-voyage routes depend on the
 * ship's day, not on a stored status. Only the crew appreciation request changes anything: it
 * validates the body and then passes a rounded amount to replaceCharge.
 */
import { badRequest, HttpError, notFound } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import { SHIP } from "../world/brand";
import { getCredits } from "../world/credits";
import { fromCompactDay } from "../world/days";
import { getOffers } from "../world/offers";
import {
  getGuestsOnBoard,
  getPartyMembers,
  getPartyWithCredits,
  MUSTER_STATION,
  toBookingSearchResults,
} from "../world/parties";
import { getKeyCardCode, PEOPLE } from "../world/people";
import { getScheduleDays } from "../world/schedule";
import { getStatement, replaceCharge } from "../world/statement";
import { getItinerary, getSailingDates } from "../world/voyages";
import { getShipDay } from "../world/World";
import { requireBooking, requireGuestBooking, requireOwnBooking } from "./access";

/** Returns the link to the survey about a past voyage. */
function getSurvey({ world, params, account }: SignedInCall) {
  // Searches only the account's own bookings, so another account's booking number ends in the same
  // error as an unknown one.
  const booking = account.bookings.find(({ bookingNumber }) => bookingNumber === params.bookingNumber);
  // The comparison includes the last day. For a sailing that ends on the 20th, the survey is still
  // not found on the 20th and becomes available on the 21st.
  if (!booking || getSailingDates(world, booking.sailing).last >= getShipDay(world)) throw notFound("Survey");
  return { url: `https://survey.example.com/voyage?booking=${booking.bookingNumber}` };
}

function getOffer({ world, params }: SignedInCall) {
  const found = getOffers(world).find(({ offerId }) => offerId === params.offerId);
  if (!found) throw notFound("Offer");
  return found;
}

function chargeCrewAppreciation({ world, account, body }: SignedInCall) {
  const { amount, optingIn } = body;
  // Checks the types because the body is unvalidated input. Zero is a valid amount; negative
  // numbers and numeric strings are not.
  if (typeof amount !== "number" || amount < 0 || typeof optingIn !== "boolean")
    throw badRequest("amount or optingIn is missing");
  // Rounding to two decimals keeps fractions of a cent off the account: 7.128 becomes 7.13.
  replaceCharge(world, account.person, "Crew Appreciation", Math.round(amount * 100) / 100);
}

export const guestService: Service = {
  open: {
    "GET /guest/v1.0.0/companyCode/QMR/booking/:booking/birthdate/:birthDate": ({ world, params }) => {
      // For testing a booking that has no guests yet.
      if (params.booking === "QPX000") return [];
      // Converts the compact date from the path to the format of the search results, since the
      // filter compares the two for equality.
      const born = fromCompactDay(params.birthDate ?? "");
      // An unknown booking is left to requireBooking, while a known booking without a matching
      // birth date returns an empty list.
      return toBookingSearchResults(world, requireBooking(params.booking)).filter(
        ({ birthDate }) => birthDate === born,
      );
    },
    "GET /guest/v1.0.0/user/id/:code": ({ params }) => {
      // There is no lookup table by card code, so the code of each person is computed until one
      // matches. Only the person's id is returned, without name or cabin.
      const holder = PEOPLE.find((person) => getKeyCardCode(person) === params.code);
      if (!holder) throw notFound("Key card");
      return { id: holder.id };
    },
  },
  signedIn: {
    "GET /guest/v1.0.0/user/:fidelioId/party": (call) =>
      getPartyMembers(call.world, requireGuestBooking(call, call.params.fidelioId)),
    "GET /guest/v1.0.0/companyCode/QMR/bookingNumber/:bookingNumber": (call) =>
      getPartyWithCredits(call.world, requireOwnBooking(call, call.params.bookingNumber)),
    "GET /guest/v1.0.0/:bookingNumber/:voyageId/bookingVoyage": (call) => {
      // sequenceNumber is the one-based position in the party, as a string: the first guest gets
      // "1".
      const { bookingNumber, party } = requireOwnBooking(call, call.params.bookingNumber);
      return party.map(({ id, firstName, lastName }, index) => ({
        bookingNumber,
        shipCode: SHIP.code,
        userID: id,
        sequenceNumber: String(index + 1),
        firstName,
        lastName,
        musterId: MUSTER_STATION,
      }));
    },
    "GET /guest/v1.0.0/user/:fidelioId/itinerary": (call) =>
      getItinerary(call.world, requireGuestBooking(call, call.params.fidelioId).sailing),
    "GET /guest/v1.0.0/user/:principal/schedule": (call) => {
      const { principal } = call.params;
      const { party } = requireGuestBooking(call, principal);
      // The cabin comes from the party member whose id is in the path, so the same request can
      // give different cabin mates for different guests of one booking.
      const cabin = party.find(({ id }) => id === principal)?.cabin;
      const inCabin = party.filter((person) => person.cabin === cabin).map(({ id }) => id);
      // Passes either a list of ids or a single id. Any value of includeCabin other than "true",
      // including none, selects the single guest.
      return getScheduleDays(call.world, call.query.includeCabin === "true" ? inCabin : principal);
    },
    "POST /guest/v1.0.0/user/:principal/invoice": (call) =>
      getStatement(call.world, requireGuestBooking(call, call.params.principal)),
    "GET /guest/v1.0.0/fms/finalStatement/:bookingId/:tollardId": (call) => {
      const booking = requireOwnBooking(call, call.params.bookingId);
      // Uses >= so that the statement isn't treated as final while the last day is still running.
      if (getSailingDates(call.world, booking.sailing).last >= getShipDay(call.world))
        throw notFound("Final statement");
      return getStatement(call.world, booking);
    },
    "GET /guest/v1.0.0/fcc/companyCode/QMR/tollardId/:id": ({ world, account, params }) => {
      // Members can request only their own credits. Without a person in the account, the left side
      // is undefined and the request fails too.
      if (account.person?.memberNumber !== params.id) throw notFound("Member");
      return getCredits(world);
    },
    "GET /guest/v1.0.0/survey/tollardId/:tollardId/voyageId/:voyageId/bookingNumber/:bookingNumber": getSurvey,
    "GET /guest/v1.0.0/offer/:offerId": getOffer,
    "POST /guest/v1.0.0/addCrewAppreciation": chargeCrewAppreciation,
    "GET /guest/v1.0.0/cabin/:cabinId/user/:lastName": ({ world, params }) => {
      // Compares last names in lower case but cabins as they are. Relatives with the same name in
      // one cabin all match, so the response is an array.
      const found = getGuestsOnBoard(world).filter(
        ({ cabin, lastName }) => cabin === params.cabinId && lastName.toLowerCase() === params.lastName?.toLowerCase(),
      );
      // Uses HttpError directly to send a specific error code for this search.
      if (!found.length) throw new HttpError(404, "GUEST-6000", "Nobody of that name in the cabin");
      return found.map(({ id, firstName, lastName, cabin }) => ({ userID: id, firstName, lastName, cabin }));
    },
  },
  neverExpected: [
    "GET /guest/v1.0.0/crewAppreciationSelection/:principal",
    "GET /guest/v1.0.0/bvz/status/:fidelioId",
    "POST /guest/v1.0.0/bvz/purchase/:fidelioId",
  ],
};

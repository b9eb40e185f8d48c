/*
 * Lists excursions grouped by tour and books guests onto a departure. Listings derive availability
 * from the departure's capacity and the bookings in the schedule. A booking request is first
 * looked up among the stored responses; a new one is validated for party, guests, start time and
 * space before it is handed to bookOrIssueTicket with callbacks for the schedule entry and the
 * charge. Those entries feed back into availability and the conflict checks, so validation must
 * come before the booking is written.
 */
import { badRequest, conflict, notFound } from "../http/HttpError";
import type { Call, Service, SignedInCall } from "../http/Service";
import { fromCompactDay, toDateTime } from "../world/days";
import { areDeparturesTooClose, getDepartures, getStartTime, type Tour, type TourDeparture } from "../world/excursions";
import { findPersonById, isAdult, type Person } from "../world/people";
import { createExcursionEntry, createId, getBookedGuests, getSchedule, getScheduleDay } from "../world/schedule";
import { chargeAccount } from "../world/statement";
import { bookOrIssueTicket } from "../world/tickets";
import { getShipTime, memoizePerWorld, type World } from "../world/World";
import { requireGuestBooking, requireOwnBooking } from "./access";

/**
 * Subtracts two separate groups: places taken on the departure itself and guests booked in the
 * schedule. With 12 places, 7 taken and 2 booked, 3 remain. The result never goes below 0, even
 * when the departure is overbooked.
 */
const countPlacesLeft = (world: World, departure: TourDeparture) =>
  Math.max(0, departure.places - departure.taken - getBookedGuests(world, departure).length);

/**
 * The two promotion spreads exclude each other. Before the voyage both promotion flags are false;
 * on board, the promotional fields appear only if the tour has a promoPrice, and then for adults
 * only.
 */
const toDepartureResponse = (world: World, departure: TourDeparture, isBeforeVoyage: boolean) => {
  const { id, tour, date, time, port, places, waiting = 0 } = departure;
  const { adultPrice, childPrice, promoPrice, surcharge } = tour;
  // Used for both countForSale and okToBook, so a departure with 0 places is never shown as
  // bookable. okToBook is also false once the start time has been reached.
  const countForSale = countPlacesLeft(world, departure);
  return {
    idTourDprt: id,
    // Before the voyage, promotions are applied in the cart, so don't include them here.
    ...(isBeforeVoyage && { idBlockMgmt: id, adultPromoPriceAvailable: false, childPromoPriceAvailable: false }),
    ...(!isBeforeVoyage &&
      promoPrice && {
        adultPromoPrice: promoPrice,
        adultPromoPriceAvailable: true,
        adultPriceAppliedPromoCode: "EARLY",
        childPromoPriceAvailable: false,
      }),
    dateDprt: date,
    timeDprt: time,
    nbrDuration: tour.hours,
    meetingPoint: tour.meetingPoint,
    okToBook: countForSale > 0 && getStartTime(departure) > getShipTime(world),
    countForSale,
    paxWaitlisted: waiting,
    maxPaxAllowed: places,
    minPaxNeeded: 2,
    adultPrice,
    childPrice,
    surchargeWeightLimit: surcharge?.above ?? 0,
    weightSurchargeAmount: surcharge ? String(surcharge.amount) : "",
    weightSurchargeType: surcharge ? "AMOUNT" : "",
    portCode: tour.portCode,
    portDescription: port,
  };
};

/** Groups departures by tour. */
function toTourResponses(
  world: World,
  departures: readonly TourDeparture[],
  { isBeforeVoyage } = { isBeforeVoyage: false },
) {
  // Tours are compared by reference, and the set keeps their first-seen order. Copying the tour
  // objects beforehand would split one tour into several groups.
  const tours = new Set(departures.map(({ tour }) => tour));
  // own is never empty here, since each tour was taken from one of the departures. This matters
  // for limitedAvailability, because every returns true for an empty list. One departure with more
  // than 8 places is enough to make it false.
  return Array.from(tours, (tour) => ({ tour, own: departures.filter((departure) => departure.tour === tour) })).map(
    ({ tour, own }) => ({
      nbrTour: tour.nbrTour,
      idTour: Number(tour.nbrTour.slice(3)),
      nameExcursion: tour.name,
      description: tour.description,
      codeActivityLevel: tour.activityLevel,
      location: own[0]?.port,
      maxWeightAllowed: tour.heaviest ?? 0,
      limitedAvailability: own.every(({ places }) => places <= 8),
      multiPaxUse: !!tour.isPartyPrice,
      codeDeptAcct: "SHOREX",
      ...Object.fromEntries(tour.sellingPoints.map((point, index) => [`topSellingPoint${index + 1}`, point])),
      pricingImpactors: {
        eligibleForDiscount: !tour.donation,
        priceIsPerEquipment: !!tour.isPartyPrice,
        priceIsWeightDependent: !!tour.surcharge,
        surchargeWeightLimit: tour.surcharge?.above ?? 0,
        surchargeAmount: tour.surcharge?.amount ?? 0,
        unescoName: tour.donation?.name ?? "",
        unescoDonationAmount: tour.donation?.amount ?? 0,
      },
      excursionDepartures: own.map((departure) => toDepartureResponse(world, departure, isBeforeVoyage)),
    }),
  );
}

/**
 * Includes the next sailing as well as the current one, so a departure can be found, and can
 * conflict, on either.
 */
const getAllDepartures = (world: World) => [...getDepartures(world, "current"), ...getDepartures(world, "next")];

/**
 * Route parameters are strings, so the id is converted before comparing. Throws instead of
 * returning undefined, which lets callers use the result directly.
 */
function requireDeparture({ world, params }: Call) {
  const found = getAllDepartures(world).find(({ id }) => String(id) === params.departureID);
  if (!found) throw notFound("Departure");
  return found;
}

/**
 * Checks one guest and throws a conflict with a different code for each rule. It only reads the
 * schedule, so a failure for the second guest leaves nothing to undo for the first.
 */
function assertGuestCanBook(world: World, departure: TourDeparture, guest: string, weight: unknown) {
  if (getBookedGuests(world, departure).includes(guest)) throw conflict("11201", "Booked already");
  // Written as a negation so that an undefined or non-numeric weight is rejected too: Number gives
  // NaN, and every comparison with NaN is false. Tours without a limit skip the check.
  if (departure.tour.heaviest && !(Number(weight) <= departure.tour.heaviest)) throw conflict("10100", "Too heavy");
  if (
    getAllDepartures(world).some(
      (other) => areDeparturesTooClose(departure, other) && getBookedGuests(world, other).includes(guest),
    )
  ) {
    // Always concerns a different departure, since the first check has already rejected guests who
    // are booked on this one.
    throw conflict("11200", "Too close to another excursion");
  }
}

interface BookingGuest {
  userId?: unknown;
  weight?: unknown;
}

/**
 * Starts from the adult or child price, takes off the discount, then adds donation and surcharge
 * in full. For example, 80 with a 25 percent discount and a surcharge of 15 is 60 + 15 = 75.
 */
function getGuestPrice(world: World, tour: Tour, buyer: Person | undefined, { userId, weight }: BookingGuest) {
  // Promotions and donations rule out the discount, so it is never combined with either. Otherwise
  // the buyer's percentage applies, even when the guest is someone else.
  const discountPercentage = tour.promoPrice || tour.donation ? 0 : (buyer?.shorexDiscountPercentage ?? 0);
  // The limit itself is still free of charge: with a limit of 100, a weight of 100 adds nothing
  // and 101 adds the full amount.
  const weightSurcharge = tour.surcharge && Number(weight) > tour.surcharge.above ? tour.surcharge.amount : 0;
  const guest = findPersonById(String(userId));
  // Only adults get the promotional price; children pay childPrice even while a promotion runs.
  const price = isAdult(world, guest) ? (tour.promoPrice ?? tour.adultPrice) : tour.childPrice;
  return price * (1 - discountPercentage / 100) + (tour.donation?.amount ?? 0) + weightSurcharge;
}

function bookExcursion(call: SignedInCall) {
  const { world, params, body } = call;
  const { party } = requireGuestBooking(call, params.principal);
  const departure = requireDeparture(call);
  const guests = body.guests as BookingGuest[];
  // BookingGuest[] is only a compile-time claim about the request body. This check rejects a
  // missing, empty or non-array value before the list is used.
  if (!Array.isArray(guests) || !guests.length) throw badRequest("guests is missing");
  const guestIds = guests.map(({ userId }) => String(userId));
  // One unknown guest rejects the whole request, so nobody can be booked from outside the buyer's
  // party.
  if (!guestIds.every((id) => party.some((person) => person.id === id))) throw badRequest("No such guest");
  for (const { userId, weight } of guests) assertGuestCanBook(world, departure, String(userId), weight);
  if (getStartTime(departure) <= getShipTime(world)) throw conflict("11300", "It has left");
  // Compares against the size of the whole group, so a group is never split: 4 guests need at
  // least 4 free places.
  if (countPlacesLeft(world, departure) < guestIds.length) throw conflict("11100", "No space left");

  const { tour, date, time } = departure;
  const buyer = findPersonById(params.principal);
  return bookOrIssueTicket(world, {
    type: "EXCURSIONS",
    request: { transactionId: body.transactionId },
    userList: guestIds,
    path: `/excursions/v1.0.0/user/${params.principal}/tour/${departure.id}`,
    refusalCode: "11100",
    // Adds one entry for all guests and makes a single charge to the buyer, whose price is the sum
    // over the guests.
    book: () => {
      getSchedule(world).push(createExcursionEntry(departure, guestIds));
      const debit = guests.reduce((sum, guest) => sum + getGuestPrice(world, tour, buyer, guest), 0);
      chargeAccount(world, buyer, tour.name, debit);
      return { lastTransactionId: createId() };
    },
    // The first ten characters of the combined date and time are the day, which selects the
    // buyer's schedule for the day of the excursion.
    daySchedule: () => getScheduleDay(world, params.principal, toDateTime(date, time).slice(0, 10)),
  });
}

/**
 * Kept per world, so a transactionId used in one world doesn't return a response from another.
 */
const getBookingResponses = memoizePerWorld(() => new Map<unknown, unknown>());

/** If the app repeats a request, returns the first response again. Repeated requests have the same `transactionId`. */
function bookExcursionOnce(call: SignedInCall) {
  const responses = getBookingResponses(call.world);
  // Falls back to the call object, which equals only itself. Requests without a transactionId are
  // therefore booked separately.
  const transactionKey = call.body.transactionId ?? call;
  // Uses has, so any stored response counts as present. If bookExcursion throws, set is never
  // reached, and a repeat of the request is validated afresh.
  if (!responses.has(transactionKey)) responses.set(transactionKey, bookExcursion(call));
  return responses.get(transactionKey);
}

/** Excursions for guests on board. Before the voyage, guests book excursions in the shop. */
export const excursionsService: Service = {
  open: {
    "GET /excursions/v1.0.0/tour": ({ world, query }) => {
      // A serviceDate overrides both ends of the range, which then covers a single day. The
      // comparison below includes the first and last day.
      const from = fromCompactDay(query.serviceDate ?? query.fromDate ?? "");
      const to = fromCompactDay(query.serviceDate ?? query.toDate ?? "");
      return toTourResponses(
        world,
        getAllDepartures(world).filter(({ date }) => from <= date && date <= to),
      );
    },
    "GET /excursions/v1.0.0/departure/:departureID": (call) => {
      const { tour, date } = requireDeparture(call);
      // Widens the result from the requested departure to every departure of the same tour on the
      // same date. The requested one is among them, so the first group exists.
      const own = getAllDepartures(call.world).filter((other) => other.tour === tour && other.date === date);
      return toTourResponses(call.world, own)[0];
    },
  },
  signedIn: {
    "GET /excursions/v1.0.0/tour/companyCode/QMR/booking/:bookingNumber": (call) => {
      const { sailing } = requireOwnBooking(call, call.params.bookingNumber);
      const day = call.query.serviceDate && fromCompactDay(call.query.serviceDate);
      const departures = getDepartures(call.world, sailing).filter(({ date }) => !day || date === day);
      // A booking's sailing without matching excursions is an error here, whereas the open tour
      // search returns an empty list.
      if (!departures.length) throw notFound("Excursion");
      return toTourResponses(call.world, departures, { isBeforeVoyage: true });
    },
    "POST /excursions/v1.0.0/user/:principal/tour/:departureID": bookExcursionOnce,
  },
};

import { requireString } from "../http/fields";
import { badRequest, conflict, notFound } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import { FLEET_CODE } from "../world/brand";
import { fromCompactDay, parseWallClock, toDateTime } from "../world/days";
import { findPersonById, isAdult } from "../world/people";
import { getReservationCodes, RESTAURANTS } from "../world/restaurants";
import { createDinnerEntry, getSchedule, getScheduleDay } from "../world/schedule";
import { countSeatsLeft, getSeatings, getTableBlockId } from "../world/tables";
import { bookOrIssueTicket } from "../world/tickets";
import { findSailingOn, getSailingDates, getVoyageDate } from "../world/voyages";
import { getShipDay, getShipTime, type World } from "../world/World";
import { findWaitingParty, getGuestWaitlist, getQueuePosition, joinWaitlist, leaveWaitlist } from "../world/waitlist";
import { requireGuestBooking, requireOwnBooking } from "./access";

const NIGHTS = 7;

/** Returns the tables that guests can book before the voyage. */
const getPreCruiseTables = (world: World) =>
  RESTAURANTS.filter(({ isCounter }) => !isCounter).map((restaurant) => ({
    restaurantId: restaurant.secondaryFlowId,
    restaurantCode: restaurant.key,
    displayName: restaurant.name,
    usingXDining: false,
    promoEligible: restaurant.key === "BRENVALE",
    alaCarte: restaurant.key === "ORSANNE",
    diningDayList: Array.from({ length: NIGHTS }, (_, index) => {
      const diningDay = getVoyageDate(world, "next", index + 1);
      return {
        diningDay,
        diningAvailabilities: getSeatings(restaurant).map(({ meal, time }) => ({
          availableTime: time,
          availablePlaces: countSeatsLeft(world, restaurant, diningDay, time),
          mealPeriod: meal.toUpperCase(),
          price: restaurant.price,
          itemId: index + 1,
          diningBlockId: getTableBlockId(restaurant, index + 1, time),
        })),
      };
    }),
  }));

const HALF_AN_HOUR_MS = 1_800_000;

const isTooLateToBook = (world: World, date: string, time: string) =>
  parseWallClock(toDateTime(date, time)) < getShipTime(world) + HALF_AN_HOUR_MS;

interface DiningTimeSlot {
  id: number;
  diningTime: string;
  mealPeriod: string;
  seats: number;
}

/**
 * Returns the free tables on board for each restaurant and day. `toDiningDay` converts a day's times to the response
 * format.
 */
const getOnboardTables = (world: World, toDiningDay: (times: DiningTimeSlot[], dayNumber: number) => object) => ({
  diningRestaurants: RESTAURANTS.filter(({ isCounter }) => !isCounter).map((restaurant) => ({
    restaurantId: restaurant.secondaryFlowId,
    restaurantCode: restaurant.key,
    displayName: restaurant.name,
    eventCode: getReservationCodes(restaurant)[0],
    available: true,
    okToDisplay: true,
    allowWaitlist: restaurant.key === "SELVANTO",
    diningDays: Array.from({ length: NIGHTS }, (_, index) => {
      const diningDate = getVoyageDate(world, findSailingOn(world, getShipDay(world)) ?? "current", index + 1);
      const times = getSeatings(restaurant)
        .filter(({ time }) => !isTooLateToBook(world, diningDate, time))
        .map(({ meal, time }) => ({
          id: getTableBlockId(restaurant, index + 1, time),
          diningTime: time,
          mealPeriod: meal.toUpperCase(),
          seats: countSeatsLeft(world, restaurant, diningDate, time),
        }));
      return { diningDate, available: true, allowWaitlist: true, ...toDiningDay(times, index + 1) };
    }),
  })),
});
const TABLE_SIZES = [2, 4, 6, 8];

/**
 * Handlers that return the free tables on board. Version 1 returns the number of free seats, and version 2 returns the
 * sizes of the free tables.
 */
const onboardTableHandlers: NonNullable<Service["open"]> = {
  "GET /dining/v1.0.0/catalog": ({ world }) =>
    getOnboardTables(world, (times) => ({
      diningAvailabilityList: times.map(({ id, seats, ...time }) => ({
        ...time,
        numberAvailable: seats,
        available: seats > 0,
        availabilityId: id,
      })),
    })),
  "GET /dining/v2.0.0/summary/startDate/:startDate/endDate/:endDate": ({ world }) =>
    getOnboardTables(world, (times, dayNumber) => ({
      eventId: dayNumber,
      diningAvailabilities: times.map(({ id: _, seats, ...time }) => ({
        ...time,
        eventId: dayNumber,
        available: seats > 1,
        diningCapacity: TABLE_SIZES.filter((size) => size <= seats),
      })),
    })),
};

interface TableRequest {
  guests: string[];
  /** The restaurant's key. */
  code: string;
  /** ISO date. */
  date: string;
  time: string;
}

function assertTableIsAvailable(call: SignedInCall, { guests, code, date, time }: TableRequest) {
  const { world } = call;
  const [booking] = guests.map((guest) => requireGuestBooking(call, guest));
  const restaurant = RESTAURANTS.find(({ key }) => key === code);
  if (!restaurant) throw notFound("Restaurant");

  const { first, last } = getSailingDates(world, booking?.sailing ?? "current");
  if (!guests.some((id) => isAdult(world, findPersonById(id)))) throw conflict("10400", "Too young to book alone");
  if (isTooLateToBook(world, date, time)) throw conflict("30000", "Too late");
  const hasGuestReservation = getSchedule(world).some(
    (entry) => entry.type === "DINING" && entry.day === date && entry.guests.some((guest) => guests.includes(guest)),
  );
  if (hasGuestReservation) throw conflict("30001", "One of the guests has a table that evening");
  const isSeatingOffered =
    first <= date && date <= last && getSeatings(restaurant).some((seating) => seating.time === time);
  if (!isSeatingOffered || countSeatsLeft(world, restaurant, date, time) < guests.length)
    throw conflict("30100", "No such table");
}

/** Adds the reservation to the guests' schedule and returns its id. */
function bookTable(world: World, { guests, code, date, time }: TableRequest) {
  const entry = createDinnerEntry(code, date, time, guests);
  getSchedule(world).push(entry);
  return entry.data.id;
}

function reserveTable(call: SignedInCall) {
  const { world, params, body } = call;
  const otherGuests = Array.isArray(body.additionalGuests) ? body.additionalGuests.map(String) : [];
  const guests = [params.principal ?? "", ...otherGuests];
  const request: TableRequest = {
    guests,
    date: fromCompactDay(requireString(body, "date")),
    time: requireString(body, "time"),
    code: requireString(body, "restaurant"),
  };
  assertTableIsAvailable(call, request);
  return bookOrIssueTicket(world, {
    type: "DINING",
    request: { date: body.date, mealPeriod: body.mealPeriod, time: request.time, restaurant: request.code },
    userList: guests,
    path: `/dining/v1.0.0/user/${guests[0]}/reservation`,
    refusalCode: "30100",
    book: () => ({ reservationID: bookTable(world, request) }),
    daySchedule: () => getScheduleDay(world, guests[0], request.date),
  });
}

/** Books a table or adds the guests to the waitlist. */
function reserveOrJoinWaitlist(call: SignedInCall) {
  const guests = Array.isArray(call.body.guests) ? call.body.guests.map(String) : [];
  requireGuestBooking(call, call.query.fidelioId);
  if (call.body.bookingType === "RESERVATION") {
    const [, day = "", hour, minute] = /^(\d{8})(\d\d)(\d\d)$/.exec(requireString(call.body, "dateTime")) ?? [];
    const code = requireString(call.body, "venueCode");
    const request = { guests, code, date: fromCompactDay(day), time: `${hour}:${minute}` };
    assertTableIsAvailable(call, request);
    return { bookingId: bookTable(call.world, request) };
  }
  if (!guests.length || guests.length > 8) throw badRequest("One to eight guests can wait together");
  if (getGuestWaitlist(call.world, guests[0] ?? "").length) throw conflict("30001", "You are on the waitlist already.");
  return joinWaitlist(call.world, "SELVANTO", guests);
}

/** Restaurant reservations and waitlists. */
export const diningService: Service = {
  // Only the other brands' ships list their free tables. The QMR app should never request them.
  ...(FLEET_CODE === "QMR" ? { neverExpected: Object.keys(onboardTableHandlers) } : { open: onboardTableHandlers }),
  signedIn: {
    "GET /dining/v1.0.0/availability/companyCode/QMR/bookingNumber/:bookingNumber/guestId/:guestId": (call) => {
      requireOwnBooking(call, call.params.bookingNumber);
      return getPreCruiseTables(call.world);
    },
    "POST /dining/v1.0.0/user/:principal/reservation": reserveTable,
    "POST /dining/v2.0.0/reservation": reserveOrJoinWaitlist,
    "GET /dining/2.0.0/user/:userId/reservation": (call) => {
      requireGuestBooking(call, call.params.userId);
      return getGuestWaitlist(call.world, call.params.userId ?? "");
    },
    "GET /dining/2.0.0/user/:userId/waitlistStatus/:bookingId": (call) => {
      requireGuestBooking(call, call.params.userId);
      const party = findWaitingParty(call.world, call.params.bookingId);
      if (!party) throw notFound("Booking");
      return getQueuePosition(call.world, party);
    },
    "DELETE /dining/v1.0.0/user/:userId/bookingId/:bookingId": (call) => {
      requireGuestBooking(call, call.params.userId);
      if (!leaveWaitlist(call.world, call.params.bookingId)) throw notFound("Booking");
    },
  },
};

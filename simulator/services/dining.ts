import { textField } from "../frame/fields";
import { badRequest, conflict, notFound } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { FLEET_CODE } from "../world/brand";
import { at, fromCompactDay, readWallClock } from "../world/days";
import { isAdult, personById } from "../world/people";
import { eventCodes, RESTAURANTS } from "../world/restaurants";
import { dinnerEntry, scheduleDays, scheduleOf } from "../world/schedule";
import { seatings, seatsLeft, tableBlockId } from "../world/tables";
import { reserve } from "../world/tickets";
import { sailingDays, sailingOn, voyageDay } from "../world/voyages";
import { shipDay, shipTime, type World } from "../world/World";
import { findWaiting, joinLine, leaveLine, placeInLine, waitingFor } from "../world/waitlist";
import { bookingFor, ownBooking } from "./access";

const NIGHTS = 7;

/** What the shop before the voyage can sell. */
const freeTables = (world: World) =>
  RESTAURANTS.filter(({ isCounter }) => !isCounter).map((restaurant) => ({
    restaurantId: restaurant.secondaryFlowId,
    restaurantCode: restaurant.key,
    displayName: restaurant.name,
    usingXDining: false,
    promoEligible: restaurant.key === "BRENVALE",
    alaCarte: restaurant.key === "ORSANNE",
    diningDayList: Array.from({ length: NIGHTS }, (_, index) => {
      const diningDay = voyageDay(world, "next", index + 1);
      return {
        diningDay,
        diningAvailabilities: seatings(restaurant).map(({ meal, time }) => ({
          availableTime: time,
          availablePlaces: seatsLeft(world, restaurant, diningDay, time),
          mealPeriod: meal.toUpperCase(),
          price: restaurant.price,
          itemId: index + 1,
          diningBlockId: tableBlockId(restaurant, index + 1, time),
        })),
      };
    }),
  }));

const HALF_AN_HOUR_MS = 1_800_000;

const isTooLate = (world: World, date: string, time: string) =>
  readWallClock(at(date, time)) < shipTime(world) + HALF_AN_HOUR_MS;

interface TimeOnBoard {
  id: number;
  diningTime: string;
  mealPeriod: string;
  seats: number;
}

/** What the ship itself has free: each restaurant's days with their times, as `toDay` lists them. */
const tablesOnBoard = (world: World, toDay: (times: TimeOnBoard[], day: number) => object) => ({
  diningRestaurants: RESTAURANTS.filter(({ isCounter }) => !isCounter).map((restaurant) => ({
    restaurantId: restaurant.secondaryFlowId,
    restaurantCode: restaurant.key,
    displayName: restaurant.name,
    eventCode: eventCodes(restaurant)[0],
    available: true,
    okToDisplay: true,
    allowWaitlist: restaurant.key === "SELVANTO",
    diningDays: Array.from({ length: NIGHTS }, (_, index) => {
      const diningDate = voyageDay(world, sailingOn(world, shipDay(world)) ?? "current", index + 1);
      const times = seatings(restaurant)
        .filter(({ time }) => !isTooLate(world, diningDate, time))
        .map(({ meal, time }) => ({
          id: tableBlockId(restaurant, index + 1, time),
          diningTime: time,
          mealPeriod: meal.toUpperCase(),
          seats: seatsLeft(world, restaurant, diningDate, time),
        }));
      return { diningDate, available: true, allowWaitlist: true, ...toDay(times, index + 1) };
    }),
  })),
});
const TABLES = [2, 4, 6, 8];

/** Counted by seats, or by the sizes of the tables. */
const ownTables: NonNullable<Service["open"]> = {
  "GET /dining/v1.0.0/catalog": ({ world }) =>
    tablesOnBoard(world, (times) => ({
      diningAvailabilityList: times.map(({ id, seats, ...time }) => ({
        ...time,
        numberAvailable: seats,
        available: seats > 0,
        availabilityId: id,
      })),
    })),
  "GET /dining/v2.0.0/summary/startDate/:startDate/endDate/:endDate": ({ world }) =>
    tablesOnBoard(world, (times, eventId) => ({
      eventId,
      diningAvailabilities: times.map(({ id: _, seats, ...time }) => ({
        ...time,
        eventId,
        available: seats > 1,
        diningCapacity: TABLES.filter((size) => size <= seats),
      })),
    })),
};

interface Table {
  guests: string[];
  /** The restaurant's key. */
  code: string;
  /** ISO date. */
  date: string;
  time: string;
}

/** What books this table, once it is sure that the guests can have it. */
function findTable(call: SignedInCall, { guests, code, date, time }: Table) {
  const { world } = call;
  const [booking] = guests.map((guest) => bookingFor(call, guest));
  const restaurant = RESTAURANTS.find(({ key }) => key === code);
  if (!restaurant) throw notFound("Restaurant");

  const { first, last } = sailingDays(world, booking?.sailing ?? "current");
  if (!guests.some((id) => isAdult(world, personById(id)))) throw conflict("10400", "Too young to book alone");
  if (isTooLate(world, date, time)) throw conflict("30000", "Too late");
  const isTaken = scheduleOf(world).some(
    (entry) => entry.type === "DINING" && entry.day === date && entry.guests.some((guest) => guests.includes(guest)),
  );
  if (isTaken) throw conflict("30001", "One of the guests has a table that evening");
  const isServed = first <= date && date <= last && seatings(restaurant).some((seating) => seating.time === time);
  if (!isServed || seatsLeft(world, restaurant, date, time) < guests.length) throw conflict("30100", "No such table");
  return () => {
    const entry = dinnerEntry(restaurant.key, date, time, guests);
    scheduleOf(world).push(entry);
    return entry.data.id;
  };
}

function reserveTable(call: SignedInCall) {
  const { world, params, body } = call;
  const others = Array.isArray(body.additionalGuests) ? body.additionalGuests.map(String) : [];
  const guests = [params.principal ?? "", ...others];
  const [date, time] = [fromCompactDay(textField(body, "date")), textField(body, "time")];
  const code = textField(body, "restaurant");
  const book = findTable(call, { guests, code, date, time });
  return reserve(world, {
    type: "DINING",
    request: { date: body.date, mealPeriod: body.mealPeriod, time, restaurant: code },
    userList: guests,
    path: `/dining/v1.0.0/user/${guests[0]}/reservation`,
    refusalCode: "30100",
    book: () => ({ reservationID: book() }),
    daySchedule: () => scheduleDays(world, guests[0], date)[0],
  });
}

/** A table, or a place in the line for one. */
function reserveOrWait(call: SignedInCall) {
  const guests = Array.isArray(call.body.guests) ? call.body.guests.map(String) : [];
  bookingFor(call, call.query.fidelioId);
  if (call.body.bookingType === "RESERVATION") {
    const [, day = "", hour, minute] = /^(\d{8})(\d\d)(\d\d)$/.exec(textField(call.body, "dateTime")) ?? [];
    const code = textField(call.body, "venueCode");
    return { bookingId: findTable(call, { guests, code, date: fromCompactDay(day), time: `${hour}:${minute}` })() };
  }
  if (!guests.length || guests.length > 8) throw badRequest("One to eight guests can wait together");
  if (waitingFor(call.world, guests[0] ?? "").length) throw conflict("30001", "You are on the waitlist already.");
  return joinLine(call.world, "SELVANTO", guests);
}

/** Tables in the restaurants, and the line in front of them. */
export const dining: Service = {
  // Only other brands' ships tell of theirs.
  ...(FLEET_CODE === "QMR" ? { neverExpected: Object.keys(ownTables) } : { open: ownTables }),
  signedIn: {
    "GET /dining/v1.0.0/availability/companyCode/QMR/bookingNumber/:bookingNumber/guestId/:guestId": (call) => {
      ownBooking(call, call.params.bookingNumber);
      return freeTables(call.world);
    },
    "POST /dining/v1.0.0/user/:principal/reservation": reserveTable,
    "POST /dining/v2.0.0/reservation": reserveOrWait,
    "GET /dining/2.0.0/user/:userId/reservation": (call) => {
      bookingFor(call, call.params.userId);
      return waitingFor(call.world, call.params.userId ?? "");
    },
    "GET /dining/2.0.0/user/:userId/waitlistStatus/:bookingId": (call) => {
      bookingFor(call, call.params.userId);
      const party = findWaiting(call.world, call.params.bookingId);
      if (!party) throw notFound("Booking");
      return placeInLine(call.world, party);
    },
    "DELETE /dining/v1.0.0/user/:userId/bookingId/:bookingId": (call) => {
      bookingFor(call, call.params.userId);
      if (!leaveLine(call.world, call.params.bookingId)) throw notFound("Booking");
    },
  },
};

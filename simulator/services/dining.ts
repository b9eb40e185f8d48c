import { textField } from "../frame/fields";
import { badRequest, conflict, notFound } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { at, fromCompactDay, readWallClock } from "../world/days";
import { isAdult, personById } from "../world/people";
import { RESTAURANTS } from "../world/restaurants";
import { dinnerEntry, scheduleDays, scheduleOf } from "../world/schedule";
import { seatings, seatsLeft, tableBlockId } from "../world/tables";
import { reserve } from "../world/tickets";
import { sailingDays, voyageDay } from "../world/voyages";
import { shipTime, type World } from "../world/World";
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

function reserveTable(call: SignedInCall) {
  const { world, params, body } = call;
  const others = Array.isArray(body.additionalGuests) ? body.additionalGuests.map(String) : [];
  const guests = [params.principal ?? "", ...others];
  const [booking] = guests.map((guest) => bookingFor(call, guest));
  const [date, time] = [fromCompactDay(textField(body, "date")), textField(body, "time")];
  const code = textField(body, "restaurant");
  const restaurant = RESTAURANTS.find(({ key }) => key === code);
  if (!restaurant) throw notFound("Restaurant");

  const { first, last } = sailingDays(world, booking?.sailing ?? "current");
  if (!guests.some((id) => isAdult(world, personById(id)))) throw conflict("10400", "Too young to book alone");
  if (readWallClock(at(date, time)) < shipTime(world) + HALF_AN_HOUR_MS) throw conflict("30000", "Too late");
  const isTaken = scheduleOf(world).some(
    (entry) => entry.type === "DINING" && entry.day === date && entry.guests.some((guest) => guests.includes(guest)),
  );
  if (isTaken) throw conflict("30001", "One of the guests has a table that evening");
  const isServed = first <= date && date <= last && seatings(restaurant).some((seating) => seating.time === time);
  if (!isServed || seatsLeft(world, restaurant, date, time) < guests.length) throw conflict("30100", "No such table");

  return reserve(world, {
    type: "DINING",
    request: { date: body.date, mealPeriod: body.mealPeriod, time, restaurant: code },
    userList: guests,
    path: `/dining/v1.0.0/user/${guests[0]}/reservation`,
    refusalCode: "30100",
    book: () => {
      const entry = dinnerEntry(restaurant.key, date, time, guests);
      scheduleOf(world).push(entry);
      return { reservationID: entry.data.id };
    },
    daySchedule: () => scheduleDays(world, guests[0], date)[0],
  });
}

function joinWaitlist(call: SignedInCall) {
  const guests = Array.isArray(call.body.guests) ? call.body.guests.map(String) : [];
  bookingFor(call, call.query.fidelioId);
  if (!guests.length || guests.length > 8) throw badRequest("One to eight guests can wait together");
  if (waitingFor(call.world, guests[0] ?? "").length) throw conflict("30001", "You are on the waitlist already.");
  return joinLine(call.world, "SELVANTO", guests);
}

/** Tables in the restaurants, and the line in front of them. */
export const dining: Service = {
  // Only other brands' ships have these.
  neverExpected: ["GET /dining/v1.0.0/catalog", "GET /dining/v2.0.0/summary/startDate/:startDate/endDate/:endDate"],
  signedIn: {
    "GET /dining/v1.0.0/availability/companyCode/QMR/bookingNumber/:bookingNumber/guestId/:guestId": (call) => {
      ownBooking(call, call.params.bookingNumber);
      return freeTables(call.world);
    },
    "POST /dining/v1.0.0/user/:principal/reservation": reserveTable,
    "POST /dining/v2.0.0/reservation": joinWaitlist,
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

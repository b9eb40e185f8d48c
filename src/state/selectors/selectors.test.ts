import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { initialState } from "../initialState";
import type { RootState } from "../RootState";
import type { ScheduleItem } from "../shapes/account";
import { selectHasRouteAccess, selectParty } from "./account";
import { selectIsWaitingForAny } from "./app";
import { selectCruisePhase, selectIsInPreBookingWindow, selectNextBooking, selectUserIsPreCruise } from "./bookings";
import { selectCruiseEventsByDate, selectEventActivitiesForDate, selectEventsForSelectedDate } from "./events";
import { selectUserFeatureState } from "./featureState";
import { selectEventDatePickerOptions, selectIsDisembarkationDateSelected } from "./itinerary";
import {
  selectMyActiveAndPastEvents,
  selectMyItineraryByDate,
  selectScheduleByType,
  selectScheduleItemById,
} from "./schedule";
import { selectShipDateTime } from "./ship";

type Change = { [Key in keyof RootState]?: Partial<RootState[Key]> };
const stateWith = (...changes: Change[]) => {
  const state = { ...initialState };
  for (const change of changes) {
    for (const [key, slices] of Object.entries(change))
      Object.assign(state, { [key]: { ...state[key as "app"], ...slices } });
  }
  return state;
};

const userID = "100";
const family = [
  {
    userID,
    firstName: "Ada",
    lastName: "A",
    estimatedEmbarkationDate: "2026-05-10",
    estimatedDisembarkationDate: "2026-05-17",
  },
  { userID: "101", firstName: "Bo", lastName: "B" },
];
/** A ship eight hours behind UTC, whose clock reads `time` of 12 May. */
const onBoard = (time: string, schedule: Record<string, ScheduleItem[]> = {}) =>
  stateWith({
    ship: {
      time: { shipTimeMillis: Date.parse(`2026-05-12T${time}:00Z`) + 8 * 3600000, shipTimeZoneOffset: -8 * 3600000 },
    },
    account: {
      hasConnectedToShip: true,
      user: { ...initialState.account.user, token: "t", principal: userID, party: family },
      schedule: { ...initialState.account.schedule, ...schedule },
    },
    app: { network: "CLOUD", itinerary: { ...initialState.app.itinerary, selectedDate: "2026-05-12" } },
  });

test("a guest on the cloud within the party's dates is off the ship, at any hour of the ship", () => {
  expect(selectUserFeatureState(onBoard("23:30"))).toBe("OFF_SHIP_AUTH");
  expect(selectShipDateTime(onBoard("23:30"))?.toISO()).toBe("2026-05-12T23:30:00.000Z");
});

test("a key card opens only pages without an account", () => {
  const user = { ...initialState.account.user, token: "t", roles: ["KEYCARD_GUEST_LOGGED_IN"] };
  const state = stateWith({ account: { user } });
  expect([selectHasRouteAccess(state), selectHasRouteAccess(state, true)]).toEqual([true, false]);
  expect(selectHasRouteAccess(initialState)).toBe(false);
});

test("a guest at home with a cruise ahead is pre-cruise and may buy until three days before", () => {
  const atHome = (now: string) =>
    stateWith({
      account: {
        user: { ...initialState.account.user, token: "t" },
        cruiseBookings: [{ bookingNumber: "1", shipCode: "QP", sailDate: "20260710", disembarkationDate: "20260717" }],
      },
      app: { network: "CLOUD" },
      ship: { time: { shipTimeMillis: Date.parse(now), shipTimeZoneOffset: 0 } },
    });
  expect(selectCruisePhase(atHome("2026-07-01T00:00Z"))).toBe("PRE_CRUISE");
  expect(selectUserIsPreCruise(atHome("2026-07-01T00:00Z"))).toBe(true);
  expect(selectIsInPreBookingWindow(atHome("2026-07-07T06:59Z"))).toBe(true);
  expect(selectIsInPreBookingWindow(atHome("2026-07-07T07:00Z"))).toBe(false);
  expect(selectCruisePhase(initialState)).toBe("NO_CRUISE");
});

const shorex = (timeDprt: string, bookedUsers: string[], idTourDprt = 7): ScheduleItem => ({
  type: "SHOREX",
  idTourDprt,
  dateDprt: "2026-05-12",
  timeDprt,
  bookedUsers,
});
const event = (startTime: string, more = {}): ScheduleItem => ({
  type: "EVENT",
  id: 17,
  startTime: `2026-05-12T${startTime}:00`,
  event: { id: "E5" },
  ...more,
});

test("My Itinerary holds the party's reservations of a day, earliest first, without surprises", () => {
  const state = onBoard("12:00", {
    EVENT: [event("09:00"), event("08:00", { users: ["999"] })],
    SHOREX: [shorex("09:00", [userID]), shorex("08:00", ["101"])],
    DINING: ["19:00", "00:00"].map((time) => ({
      type: "DINING",
      id: time,
      date: "2026-05-12T00:00:00",
      time,
      restaurantKey: "lido",
      passengers: [userID],
    })),
    GIFT: [
      { type: "GIFT", name: "Cake", serviceDate: "2026-05-12" },
      { type: "GIFT", name: "Ring", serviceDate: "2026-05-12", giftIsSurprise: true },
    ],
    TOUR_EVENT: [{ type: "TOUR_EVENT", id: "t", date: "2026-05-12" }],
  });
  const items = selectMyItineraryByDate(state)["2026-05-12"];
  expect(items?.map(({ type, url }) => [type, url])).toEqual([
    ["SHOREX", "/account/wallet/shorexticket/7"],
    ["EVENT", undefined],
    ["DINING", "/dining/lido"],
    ["GIFT", undefined],
  ]);
  expect(selectScheduleByType(state).GIFT).toHaveLength(2);
  expect(selectScheduleItemById(state, "7")).toMatchObject({ type: "SHOREX", id: 7 });
});

test("what began more than an hour ago is past", () => {
  const state = onBoard("12:00", { EVENT: [event("11:01"), event("10:59", { id: 18 })] });
  const { myActiveEvents, myPastEvents } = selectMyActiveAndPastEvents(state, "2026-05-12");
  expect([myActiveEvents, myPastEvents].map((items) => items.map(({ id }) => id))).toEqual([[17], [18]]);
});

test("the ship's events of a day: half an hour after their start they go", () => {
  const at = (id: string, time: string) => ({ id, startTime: `2026-05-12T${time}:00`, endTime: `2026-05-12T23:00:00` });
  const state = {
    ...onBoard("12:00", { EVENT: [event("12:00")] }),
    cruise: {
      ...initialState.cruise,
      allCruiseEvents: [at("E5", "12:00"), at("E4", "11:31"), at("E3", "11:29")],
      eventActivities: [at("A1", "10:30"), at("A2", "10:45"), at("A3", "11:30")],
    },
  };
  expect(selectEventsForSelectedDate(state).map(({ id, addedToItinerary }) => [id, addedToItinerary])).toEqual([
    ["E4", false],
    ["E5", true],
  ]);
  const { activeEventActivities, pastEventActivities } = selectEventActivitiesForDate(state, "2026-05-12");
  expect([activeEventActivities, pastEventActivities].map((list) => list.map(({ id }) => id))).toEqual([
    ["A3"],
    ["A2", "A1"],
  ]);
});

test("a ticketed event without free seats is sold out", () => {
  const state = stateWith({
    cruise: {
      allCruiseEvents: [
        {
          id: "",
          eventId: "X1",
          originType: "XDINING",
          startDateTime: "20260512190000",
          inventory: [{ status: "Sold Out" }],
        },
      ],
    },
  });
  expect(selectCruiseEventsByDate(state)["2026-05-12"]).toMatchObject([
    { id: "X1", isSoldOut: true, isAvailable: false },
  ]);
});

test("the date picker offers today up to the day of disembarkation", () => {
  const days = ["2026-05-11", "2026-05-12", "2026-05-17", "2026-05-18"];
  const state = {
    ...onBoard("12:00"),
    cruise: { ...initialState.cruise, itinerary: days.map((date) => ({ date, portCode: "KTN" })) },
  };
  const booking = { bookingNumber: "1", shipCode: "QP", sailDate: "20260510", disembarkationDate: "20260517" };
  const booked = { ...state, account: { ...state.account, cruiseBookings: [booking] } };
  expect(selectEventDatePickerOptions(booked).map(({ date, isToday }) => [date.toISODate(), isToday])).toEqual([
    ["2026-05-12", true],
    ["2026-05-17", false],
  ]);
  expect(selectIsDisembarkationDateSelected(state)).toBe(false);
});

test("unchanged inputs give the same objects", () => {
  const state = onBoard("12:00", { EVENT: [event("12:00")] });
  const later: RootState = { ...state, app: { ...state.app, waiting: ["LOGIN"] } };
  for (const select of [
    selectParty,
    selectNextBooking,
    selectShipDateTime,
    selectMyItineraryByDate,
    selectEventDatePickerOptions,
  ]) {
    expect(select(later)).toBe(select(state));
  }
  expect([selectIsWaitingForAny(later, ["LOGIN"]), selectIsWaitingForAny(later)]).toEqual([true, false]);
  expect(DateTime.isDateTime(selectShipDateTime(state))).toBe(true);
});

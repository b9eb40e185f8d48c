import { expect, test } from "vitest";
import { createEventItem, createStateOnBoard, GUEST_ID } from "../createStateOnBoard";
import { initialState } from "../initialState";
import type { RootState } from "../RootState";
import type { ScheduleItem } from "../types/account";
import { selectHasRouteAccess, selectMyCruiseTokenExpired, selectParty, selectPrecruiseParty } from "./account";
import { selectCruisePhase, selectIsInPreBookingWindow, selectUserIsPreCruise } from "./bookings";
import { selectPortById } from "./cruise";
import { selectCruiseEventsByDate } from "./events";
import { selectIsOnVoyage, selectUserFeatureState } from "./featureState";
import { selectEventDatePickerOptions } from "./itinerary";
import {
  selectAtYourServiceWithMenuAvailability,
  selectInboxDisplayMessages,
  selectOpeningHoursForSelectedDate,
  selectVenueMenuHours,
} from "./onboard";
import { selectMyActiveAndPastEvents, selectMyItineraryByDate, selectScheduleByType } from "./schedule";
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

test("uses the ship's clock, not the phone's, to check whether a token has expired", () => {
  const user = { ...initialState.account.user, myCruiseTokenExpiration: "2001-05-12T11:00:00Z" };
  const isExpiredAt = (time: string) =>
    selectMyCruiseTokenExpired(
      stateWith({ account: { user }, ship: { time: { shipTimeMillis: Date.parse(`2001-05-12T${time}:00Z`) } } }),
    );
  expect(["10:00", "11:00"].map(isExpiredAt)).toEqual([false, true]);
});

test("a guest who is connected to the cloud during the voyage counts as off the ship", () => {
  expect(selectUserFeatureState(createStateOnBoard("23:30"))).toBe("OFF_SHIP_AUTH");
  expect(selectShipDateTime(createStateOnBoard("23:30"))?.toISO()).toBe("2026-05-12T23:30:00.000Z");
});

test.each([
  ["during the voyage's dates", "2026-05-10", true, true],
  ["before the voyage's dates", "2026-05-13", true, false],
  ["has been on board, dates unknown", undefined, true, true],
  ["has never been on board, dates unknown", undefined, false, false],
])(
  "checks whether an offline guest is on a voyage: %s",
  (_, estimatedEmbarkationDate, hasConnectedToShip, expected) => {
    const { account, ...state } = createStateOnBoard("10:00");
    const party = estimatedEmbarkationDate
      ? account.user.party.map((guest) => ({ ...guest, estimatedEmbarkationDate }))
      : [];
    const user = { ...account.user, party };
    const app = { ...state.app, network: "OFFLINE" as const };
    expect(selectIsOnVoyage({ ...state, app, account: { ...account, hasConnectedToShip, user } })).toBe(expected);
  },
);

test("returns an empty party if the server sends null", () => {
  const user = { ...initialState.account.user, party: null as never, partyPrecruise: null as never };
  const state = stateWith({ account: { user } });
  expect([selectParty(state), selectPrecruiseParty(state)]).toEqual([[], []]);
});

test("a guest who signed in with a key card can't open pages that require a full login", () => {
  const user = { ...initialState.account.user, token: "t", roles: ["KEYCARD_GUEST_LOGGED_IN"] };
  const state = stateWith({ account: { user } });
  expect([selectHasRouteAccess(state), selectHasRouteAccess(state, true)]).toEqual([true, false]);
  expect(selectHasRouteAccess(initialState)).toBe(false);
});

test("guests can book activities until 72 hours before their cruise", () => {
  const atHome = (now: string, network: "CLOUD" | "OFFLINE" = "CLOUD") =>
    stateWith({
      account: {
        user: { ...initialState.account.user, token: "t", principal: "1" },
        cruiseBookings: [{ bookingNumber: "1", shipCode: "QP", sailDate: "20260710", disembarkationDate: "20260717" }],
      },
      app: { network },
      ship: { time: { shipTimeMillis: Date.parse(now), shipTimeZoneOffset: 0 } },
    });
  expect(selectCruisePhase(atHome("2026-07-01T00:00Z"))).toBe("PRE_CRUISE");
  expect(selectUserIsPreCruise(atHome("2026-07-01T00:00Z"))).toBe(true);
  expect(selectUserIsPreCruise(atHome("2026-07-01T00:00Z", "OFFLINE"))).toBe(true);
  expect(selectUserIsPreCruise(atHome("2026-07-10T09:00Z", "OFFLINE"))).toBe(false);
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
test("My Itinerary lists reservations by time and hides surprise gifts", () => {
  const schedule: Record<string, ScheduleItem[]> = {
    EVENT: [createEventItem("09:00"), createEventItem("08:00", { users: ["999"] })],
    SHOREX: [shorex("09:00", [GUEST_ID]), shorex("08:00", ["101"])],
    DINING: ["19:00", "00:00"].map((time) => ({
      type: "DINING",
      id: time,
      date: "2026-05-12T00:00:00",
      time,
      restaurantKey: "LD",
      passengers: [GUEST_ID],
    })),
    DINING_EVENT: [{ type: "DINING_EVENT", id: "d", date: "2026-05-12", time: "20:00", guests: ["101"] }],
    GIFT: [
      { type: "GIFT", name: "Cake", serviceDate: "2026-05-12" },
      { type: "GIFT", name: "Ring", serviceDate: "2026-05-12", giftIsSurprise: true },
    ],
    TOUR_EVENT: [{ type: "TOUR_EVENT", id: "t", date: "2026-05-12" }],
  };
  const lido = { restaurantKey: "lido", brendockId: "LD", display: true, additionalLocationCodes: [] } as never;
  const state = stateWith(createStateOnBoard("12:00", schedule), { cruise: { restaurants: { lido } } });
  const items = selectMyItineraryByDate(state)["2026-05-12"];
  expect(items?.map(({ type, url }) => [type, url])).toEqual([
    ["SHOREX", "/account/wallet/shorexticket/7"],
    ["EVENT", undefined],
    ["DINING", "/dining/lido"],
    ["DINING_EVENT", "/diningAndDrinks"],
    ["GIFT", undefined],
  ]);
  expect(selectScheduleByType(state).GIFT).toHaveLength(2);
});

test.each([
  ["started earlier today", "2026-05-12", "09:00", "/account/wallet/shorexticket/7"],
  ["can start at any time today, sent as 00:07", "2026-05-12", "00:07", "/account/wallet/shorexticket/7"],
  ["can start at any time today, sent without a time", "2026-05-12", "", "/account/wallet/shorexticket/7"],
  ["can start at any time today, sent as text", "2026-05-12", "TBD", "/account/wallet/shorexticket/7"],
  ["started yesterday", "2026-05-11", "23:00", "/shorex/7"],
  ["could start at any time yesterday", "2026-05-11", "", "/shorex/7"],
])("My Itinerary links to an excursion's ticket until the end of its day: %s", (_, dateDprt, time, url) => {
  const state = createStateOnBoard("12:00", { SHOREX: [{ ...shorex(time, [GUEST_ID]), dateDprt }] });
  expect(selectMyItineraryByDate(state)[dateDprt]).toMatchObject([{ url }]);
});

test("My Itinerary links to an excursion's own page while the guest is on the waitlist", () => {
  const state = createStateOnBoard("12:00", { SHOREX: [{ ...shorex("14:00", []), waitingUsers: [GUEST_ID] }] });
  expect(selectMyItineraryByDate(state)["2026-05-12"]).toMatchObject([{ url: "/shorex/7" }]);
});

test("itinerary items count as past one hour after they start", () => {
  const moved = createEventItem("10:00", { id: 19, event: { id: "E6", startTime: "2026-05-12T15:00:00" } });
  const tomorrow = createEventItem("13:00", { id: 21, event: { id: "E7", startTime: "2026-05-13T09:00:00" } });
  const cancelled = createEventItem("14:00", {
    id: 22,
    event: { id: "E8", startTime: "2026-05-13T09:00:00", active: false },
  });
  const atLeisure = { ...shorex("00:07", [GUEST_ID]), id: 20 };
  const EVENT = [createEventItem("11:01"), createEventItem("10:59", { id: 18 }), moved, tomorrow, cancelled];
  const state = createStateOnBoard("12:00", { EVENT, SHOREX: [atLeisure] });
  const idsOn = (day: string) => {
    const { myActiveEvents, myPastEvents } = selectMyActiveAndPastEvents(state, day);
    return [myActiveEvents, myPastEvents].map((items) => items.map(({ id }) => id));
  };
  expect(idsOn("2026-05-12")).toEqual([[17, 22, 19, 20], [18]]);
  expect(idsOn("2026-05-13")).toEqual([[21], []]);
});

test("an event with no seats left is shown as sold out", () => {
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

test("the date picker offers the days from today until disembarkation", () => {
  const days = ["2026-05-11", "2026-05-12", "2026-05-17", "2026-05-18"];
  const state = {
    ...createStateOnBoard("12:00"),
    cruise: { ...initialState.cruise, itinerary: days.map((date) => ({ date, portCode: "KTN" })) },
  };
  const booking = { bookingNumber: "1", shipCode: "QP", sailDate: "20260510", disembarkationDate: "20260517" };
  const booked = { ...state, account: { ...state.account, cruiseBookings: [booking] } };
  expect(selectEventDatePickerOptions(booked).map(({ date, isToday }) => [date.toISODate(), isToday])).toEqual([
    ["2026-05-12", true],
    ["2026-05-17", false],
  ]);
});

test("selectors cache a separate result for each argument", () => {
  const ketchikan = selectPortById(initialState, "KTN");
  selectPortById(initialState, "JNU");
  expect(selectPortById(initialState, "KTN")).toBe(ketchikan);
});

test("inbox messages appear when the ship's clock reaches their delivery time", () => {
  const messages = { a: { id: "a", created: "2026-05-12T19:00:00Z" }, b: { id: "b", created: "2026-05-12T21:00:00Z" } };
  const state = createStateOnBoard("12:00");
  const shown = selectInboxDisplayMessages({
    ...state,
    app: { ...state.app, inbox: { ...state.app.inbox, messages } },
  });
  expect(shown.map(({ id, displayTime }) => [id, displayTime])).toEqual([["a", "2026-05-12T11:00:00.000Z"]]);
});

test.each([
  ["06:59", false],
  ["07:00", true],
  ["10:59", true],
  ["11:00", false],
])("checks whether guests can order at %s from a menu served from 07:00 to 11:00: %s", (time, isInMenuHours) => {
  const state = createStateOnBoard(time);
  const menus = [{ id: "breakfast", startTime: "07:00", endTime: "11:00", items: [] }];
  const venues = { lido: { menus, active: true }, inRoomOrdering: { menus: [], active: true } };
  const content = [{ items: [{ link: "/order/lido" }, { link: "/order/inRoomOrdering" }, { link: "/order/closed" }] }];
  const served = {
    ...state,
    app: { ...state.app, atYourServiceConfig: { content }, ordering: { ...state.app.ordering, venues } },
  };
  expect(selectVenueMenuHours(served).lido?.isInMenuHours).toBe(isInMenuHours);
  const items = selectAtYourServiceWithMenuAvailability(served).content?.[0]?.items ?? [];
  expect(items.map(({ isMenuAvailable }) => isMenuAvailable)).toEqual([true, isInMenuHours, false]);
});

test("a venue's special opening hours override its usual hours on the selected day", () => {
  const entry = (data: object) => ({ id: "", name: "", path: "", root: "", type: "hours", data });
  const state = createStateOnBoard("12:00");
  const usual = [{ startTime: "08:00", endTime: "12:00" }];
  const openingHours = [
    entry({ otherVenue: "Pool", defaultHours: usual, overrideHours: [{ dates: ["2026-5-12"], open24Hours: true }] }),
    entry({ otherVenue: "Shop", defaultHours: usual, overrideHours: [{ dates: ["2026-5-13"], open24Hours: true }] }),
    entry({ otherVenue: "Shop", defaultHours: [{ startTime: "14:00" }, { subtext: "soon" }] }),
    entry({ otherVenue: "Bar", overrideHours: [{ dates: ["2026-5-13"], open24Hours: true }] }),
  ];
  const venues = selectOpeningHoursForSelectedDate({ ...state, app: { ...state.app, openingHours } });
  expect(venues.map(({ venueName, selectedDateHours }) => [venueName, selectedDateHours.length])).toEqual([
    ["Pool", 1],
    ["Shop", 2],
  ]);
  expect(venues[0]?.selectedDateHours[0]?.open24Hours).toBe(true);
});

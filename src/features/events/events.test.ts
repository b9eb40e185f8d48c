import { of, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { parseIsoUtc } from "#core/time";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { logoutSuccess } from "#state/actions/account";
import { clearCrewParty } from "#state/actions/crew";
import {
  addEventSuccess,
  forceScheduleRefresh,
  populatePreCruiseSchedule,
  populateUserSchedule,
  removeEventSuccess,
  startScheduleRefresh,
} from "#state/actions/events";
import { shorexReservationSuccessOffship } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import type { setSelectedDate } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { hasScheduleOverlap } from "#state/rules/hasScheduleOverlap";
import type { Reservation } from "#state/rules/schedule";
import { selectScheduleByType } from "#state/selectors/schedule";
import type { ScheduleDay, ScheduleItem } from "#state/types/account";
import { tapEventMyItinerary } from "./actions";
import { epics } from "./epics";
import { reducers } from "./reducers";

const createScheduleDay = (lists: Record<string, ScheduleItem[]>) =>
  ({ schedule: Object.entries(lists).map(([type, data]) => ({ type, data })) }) as ScheduleDay;

test("groups schedule entries by type, and skips unknown types", () => {
  const days = [
    createScheduleDay({ EXCURSION: [{ id: 1 }], SHOREX: [{ idTourDprt: 1, idBlockMgmt: 7 }, { idTourDprt: 2 }] }),
    createScheduleDay({
      EVENT: [{ id: "a" }],
      TOUR_EVENT: [{ date: "2026-05-10", portCode: "ANC", tourEvents: [{ type: "AIR" }] }],
    }),
    createScheduleDay({ EVENT: [{ id: "b" }], DINING_EVENT: [{ serviceDate: "2026-05-12" }] }),
    ...([{}, { schedule: [{ type: "EVENT" }] }] as ScheduleDay[]),
  ];
  const schedule = reducers.account.schedule(
    undefined,
    populatePreCruiseSchedule({ userSchedule: days, guests: [{ id: 5 }, { id: "6" }] }),
  );
  expect(Object.keys(schedule)).toEqual(Object.keys(initialState.account.schedule));
  expect(schedule).toMatchObject({
    SHOREX: [{ idTourDprt: 7, type: "SHOREX" }, { idTourDprt: 2 }],
    EVENT: [{ id: "a", type: "EVENT" }, { id: "b" }],
    DINING_EVENT: [{ guests: ["5", "6"], date: "2026-05-12", restaurantKey: "KELVO" }],
    TOUR_EVENT: [
      { id: "2026-05-10ANC", tourEvents: [{ type: "TOUR_EVENT", subType: "AIR", date: "2026-05-10T23:59:59.999Z" }] },
    ],
    DINING: [],
  });
});

test("updates the schedule when the guest adds, removes or books an activity", () => {
  const tour = { idTourDprt: 1, idBlockMgmt: 7, bookedUsers: ["1"] };
  const companionTour = { ...tour, bookedUsers: ["2"] };
  const actions = [
    populateUserSchedule([
      createScheduleDay({ SHOREX: [tour], EVENT: [{ event: { id: "x" } }, { event: { id: "x" } }] }),
    ]),
    addEventSuccess({ id: 3, event: { id: "y" } }),
    removeEventSuccess("x"),
    shorexReservationSuccessOffship({
      userScheduleForDay: createScheduleDay({ SHOREX: [tour, companionTour, { idTourDprt: 8 }], GIFT: [{}] }),
    }),
    populateUserSchedule(),
  ];
  const schedule = actions.reduce(reducers.account.schedule, initialState.account.schedule);
  expect(schedule.EVENT).toEqual([{ id: 3, event: { id: "y" }, type: "EVENT" }]);
  expect(schedule.SHOREX.map(({ idTourDprt }) => idTourDprt)).toEqual([7, 7, 8]);
  expect(schedule.GIFT).toEqual([]);
  expect(reducers.account.schedule(schedule, logoutSuccess())).toEqual(initialState.account.schedule);
});

const parseTime = (time: string) => parseIsoUtc(`2026-05-12T${time}`);
const SHOW = { id: "E", startTime: parseTime("21:00"), endTime: parseTime("22:00") };
test.each<[string, string, boolean, Record<string, Reservation[]>]>([
  ["a dinner at 19:00, which takes 90 minutes,", "20:29", true, { DINING: [{ time: parseTime("19:00") }] }],
  ["a dinner at 19:00, which takes 90 minutes,", "20:30", false, { DINING: [{ time: parseTime("19:00") }] }],
  ["an excursion from 9:00 to 13:00", "12:30", true, { SHOREX: [{ timeDprt: parseTime("09:00"), duration: 4 }] }],
  ["a massage from 9:00 to 9:50", "10:00", false, { SPA: [{ serviceDateTime: parseTime("09:00"), duration: 50 }] }],
  ["a show at 21:00", "20:00", true, { EVENT: [{ event: SHOW }] }],
  ["a show at 21:30", "20:00", false, { EVENT: [{ event: { ...SHOW, startTime: parseTime("21:30") } }] }],
  ["a cancelled show at 21:00", "20:00", false, { EVENT: [{ event: { ...SHOW, active: false } }] }],
  ["a gift", "12:00", false, { GIFT: [{ name: "Flowers" }] }],
])("checks whether %s overlaps with a booking at %s: %s", (_name, start, expected, items) => {
  const schedule = { ...selectScheduleByType(initialState), ...items };
  expect(hasScheduleOverlap(schedule, parseTime(start).toISO() ?? "")).toBe(expected);
  expect(hasScheduleOverlap(schedule, parseTime(start).toMillis())).toBe(expected);
});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("reloads the schedule on board after each change", async () => {
  const getJson = vi.fn((_path: string) => of([]));
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson });
  const setUser = (principal: string, network: "SHIP" | "CLOUD") =>
    setState(
      (state): RootState => ({
        ...state,
        app: { ...state.app, network },
        account: { ...state.account, user: { ...state.account.user, principal } },
      }),
    );
  const countRequestsAfter = async (action: { type: string }) => {
    dispatch(action);
    await vi.advanceTimersByTimeAsync(1000);
    return getJson.mock.calls.length;
  };
  setUser("12/3", "CLOUD");
  expect(await countRequestsAfter(startScheduleRefresh())).toBe(0);
  setUser("12/3", "SHIP");
  expect(await countRequestsAfter(tapEventMyItinerary())).toBe(1);
  expect(await countRequestsAfter(tapEventMyItinerary())).toBe(1);
  expect(await countRequestsAfter(startScheduleRefresh())).toBe(2);
  expect(getJson.mock.lastCall?.[0]).toBe("/guest/v1.0.0/user/12%2F3/schedule?includeCabin=true");
  expect(await countRequestsAfter({ ...clearCrewParty(), principal: "99" } as never)).toBe(3);
  expect(getJson.mock.lastCall?.[0]).toContain("/user/99/");
  const types = emitted.map(([, { type }]) => type).filter((type) => type.includes("POPULATE"));
  expect(types).toEqual(["POPULATE_USER_SCHEDULE", "POPULATE_USER_SCHEDULE", "CREW_POPULATE_USER_SCHEDULE"]);

  getJson.mockReturnValueOnce(throwError(() => ({ message: "No Network" })));
  expect(await countRequestsAfter(startScheduleRefresh())).toBe(4);
  expect(await countRequestsAfter(updateNetworkState("OFFLINE"))).toBe(4);
  expect(await countRequestsAfter(updateNetworkState("SHIP"))).toBe(5);
  expect(await countRequestsAfter(updateNetworkState("CLOUD"))).toBe(5);

  // After a server error, the request is only repeated if the schedule has never loaded.
  for (const [isScheduleKnown, calls] of [
    [false, 2],
    [true, 1],
  ] as const) {
    setState((state) => ({ ...state, account: { ...state.account, isScheduleKnown } }));
    getJson.mockClear().mockReturnValueOnce(throwError(() => ({ status: 500 })));
    await countRequestsAfter(startScheduleRefresh());
    await vi.advanceTimersByTimeAsync(60_000);
    expect(getJson).toHaveBeenCalledTimes(calls);
  }
});

test.each([
  ["doesn't request the ship's schedule before the voyage", "20260601", 0],
  ["requests the ship's schedule during the voyage", "20260510", 1],
])("%s", (_title, sailDate, requests) => {
  const getJson = vi.fn(() => of([]));
  const { dispatch, setState } = createEpicTestStore(epics, { getJson });
  setState((state) => {
    const user = { ...state.account.user, token: "T", principal: "7" };
    const account = { ...state.account, user, cruiseBookings: [{ bookingNumber: "Q1", sailDate }] };
    const time = { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 };
    return { ...state, account, ship: { ...state.ship, time } } as RootState;
  });
  dispatch(forceScheduleRefresh());
  expect(getJson).toHaveBeenCalledTimes(requests);
});

test.each([
  ["2026-05-12", "2026-05-12", "2026-05-13", ["2026-05-13"]],
  ["2026-05-10", "2026-05-12", "2026-05-13", ["2026-05-13"]],
  ["2026-05-15", "2026-05-12", "2026-05-13", []],
  // The ship crosses the date line, so a day is repeated.
  ["2026-05-13", "2026-05-13", "2026-05-12", ["2026-05-12"]],
  ["2026-05-15", "2026-05-13", "2026-05-12", []],
])("with %s selected, a date change from %s to %s selects %j", (selectedDate, previousDate, today, expected) => {
  const { emitted, setState } = createEpicTestStore(epics);
  for (const shipTime of [`${previousDate}T23:59Z`, `${today}T00:00Z`, `${today}T00:01Z`]) {
    setState((state) => ({
      ...state,
      app: { ...state.app, itinerary: { ...state.app.itinerary, selectedDate } },
      ship: { ...state.ship, time: { shipTimeMillis: Date.parse(shipTime), shipTimeZoneOffset: 0 } },
    }));
  }
  expect(emitted.map(([, action]) => (action as ReturnType<typeof setSelectedDate>).date)).toEqual(expected);
});

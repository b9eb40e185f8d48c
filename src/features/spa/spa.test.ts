import { NEVER, of, Subject } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { parseIsoUtc } from "#core/time";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { initialState } from "#state/initialState";
import type { ItineraryDay } from "#state/selectors/itinerary";
import type { ContentRecord } from "#state/types/content";
import type { SpaTimeSlot } from "#state/types/spa";
import { populateSpas } from "./actions";
import { calls } from "./api";
import { type BookableSlot, buildSpaDaySlots, type RouteTreatment, type SpaBookingDay } from "./booking/daySlots";
import { canOpenNextWeek, findConflictingTreatment, findSelectedSlot, splitIntoWeeks } from "./booking/slotChoice";
import { parsePrice } from "./catalogue/parsePrice";
import { spaActions, spaReducer } from "./reducers";

const createDay = (date: string, times: { allAboard?: string; departure?: string } = {}) => {
  const at = (time?: string) => (time ? parseIsoUtc(`${date}T${time}`) : null);
  return {
    date: parseIsoUtc(date),
    arrivalTime: null,
    departureTime: at(times.departure),
    allAboardTime: at(times.allAboard),
  } as ItineraryDay;
};
const createSlot = (startTime: number, more: Partial<SpaTimeSlot> = {}) => ({
  resHoldId: startTime,
  startTime,
  price: "120.50",
  guestDuration: 50,
  ...more,
});
const createTreatment = (serviceGroup: string, name = "Massage") => ({ serviceGroup, name, id: "1" }) as RouteTreatment;

const FIRST = "2026-05-01";
const AFTERNOON = { [FIRST]: { date: FIRST, timeSlots: [700, 1615, 1630, 1700].map((time) => createSlot(time)) } };

test.each([
  [
    "spa times from the all-aboard time onwards",
    { allAboard: "16:30", departure: "17:00" },
    "massage",
    "Massage",
    [1630, 1700],
  ],
  ["spa times from the ship's departure onwards", { departure: "17:00" }, "massage", "Massage", [1700]],
  ["all spa times if the ship doesn't leave", {}, "massage", "Massage", [700, 1615, 1630, 1700]],
  ["one time for a spa package", { departure: "17:00" }, "spapackages", "Day off", [700]],
  ["one time for a fitness class", { departure: "17:00" }, "fitnessprogram", "Yoga CLASS", [700]],
  ["personal training from the ship's departure onwards", { departure: "17:00" }, "fitnessprogram", "Trainer", [1700]],
])("offers %s on the first day of the voyage", (_what, times, group, name, expected) => {
  const [first] = buildSpaDaySlots([createDay(FIRST, times)], AFTERNOON, undefined, createTreatment(group, name));
  expect(first?.timeSlots.map(({ startTime }) => startTime)).toEqual(expected);
});

test("offers no spa times on the day of disembarkation", () => {
  const dates = [FIRST, "2026-05-02", "2026-05-03"];
  const availability = Object.fromEntries(
    [FIRST, "2026-05-03"].map((date) => [date, { date, timeSlots: [createSlot(930)] }]),
  );
  const days = buildSpaDaySlots(
    dates.map((date) => createDay(date)),
    availability,
    { disembarkDate: parseIsoUtc("2026-05-03T08:00") },
    createTreatment("massage"),
  );
  expect(days.map(({ cruiseDay, serviceDate, timeSlots }) => [cruiseDay, serviceDate, timeSlots])).toEqual([
    [1, FIRST, [{ ...createSlot(930), price: 120.5, serviceTime: "09:30:00.000Z" }]],
    [2, null, []],
    [3, "2026-05-03", []],
  ]);
});

test("accepts a response in which a day has no spa times", () => {
  const none = spaActions.getPreCruiseSpaTreatmentAvailabilitySuccess([{ date: FIRST }]);
  const { selectedAvailability } = spaReducer(undefined, none);
  expect(buildSpaDaySlots([createDay(FIRST)], selectedAvailability)[0]?.timeSlots).toEqual([]);
});

test("guests can't open a week of spa times that starts on disembarkation day", () => {
  const days = Array.from({ length: 10 }, (_, index) => ({ date: parseIsoUtc(FIRST).plus({ days: index }) }));
  const weeks = splitIntoWeeks(days);
  expect(weeks.map(({ length }) => length)).toEqual([7, 3]);
  expect(splitIntoWeeks([])).toEqual([[]]);
  const canOpenAfter = (createWeekRequest: number, leaving?: string) =>
    canOpenNextWeek(weeks, createWeekRequest, leaving ? parseIsoUtc(leaving) : undefined);
  expect([
    canOpenAfter(0),
    canOpenAfter(1),
    canOpenAfter(0, "2026-05-10"),
    canOpenAfter(0, "2026-05-08"),
    canOpenAfter(0, "soon"),
  ]).toEqual([true, false, true, false, true]);
});

const createBookableSlot = (startTime: number, serviceTime: string) =>
  ({ ...createSlot(startTime), serviceTime }) as BookableSlot;

test.each([
  ["10:30", "2", "Massage"],
  ["11:00", "2", undefined],
  ["09:10", "2", undefined],
  ["10:30", "3", undefined],
  ["10:30", undefined, undefined],
])("checks whether a spa treatment at %s for guest %s overlaps with a booked massage", (time, guest, expected) => {
  const booked = [
    { name: "Massage", bookedUsers: ["2"], serviceDate: FIRST, serviceTime: "10:00", duration: 60 },
    { name: "Facial", bookedUsers: ["2"], serviceDate: "2026-05-02", serviceTime: "10:00", duration: 60 },
  ];
  expect(findConflictingTreatment(booked, guest, FIRST, createBookableSlot(1030, `${time}:00.000Z`))?.name).toBe(
    expected,
  );
});

test("finds the selected spa time and its day", () => {
  const [one, two] = [[createBookableSlot(900, "")], [createBookableSlot(1000, "")]].map(
    (timeSlots) => ({ timeSlots }) as SpaBookingDay,
  );
  const days = [one, two] as SpaBookingDay[];
  expect(findSelectedSlot({ days, selectedSlotId: 1000, shownDay: one })).toEqual({
    day: two,
    slot: two?.timeSlots[0],
  });
  expect(findSelectedSlot({ days, selectedSlotId: 1100, shownDay: one })).toEqual({ day: one });
  expect(findSelectedSlot({ days, selectedSlotId: null, shownDay: one })).toEqual({ day: one });
});

test("returns undefined if the price of a spa treatment isn't a number", () => {
  expect(["120.50", "", " ", "See the menu", undefined].map(parsePrice)).toEqual([120.5, ...Array(4).fill(undefined)]);
});

const document = {
  data: {
    headerImage: { ref: "head.svg" },
    categories: [
      {
        categoryId: "massage",
        categoryTitle: "Massage",
        categoryImage: "stones.svg",
        items: [
          { id: "1", treatmentTitle: "Stones", duration: 16, price: "90", treatmentImage: "stones.svg" },
          { id: "2", treatmentTitle: "Tea", duration: 15 },
        ],
      },
      {
        categoryId: "77",
        categoryTitle: "Spa & Wellness by Zenhara",
        items: [{ id: "3", treatmentTitle: "Breath", duration: 60, price: "10" }],
      },
      { categoryId: "hair", categoryTitle: "Hair" },
    ],
  },
  files: { "stones.svg": { path: "files/stones.svg" }, "head.svg": { path: "files/head.svg" } },
} as unknown as ContentRecord;

test("merges the treatments from the booking service into the spa catalogue", () => {
  const stored = spaReducer(undefined, populateSpas(document));
  expect(stored).toMatchObject({
    headerImageUrl: "files/head.svg",
    services: [
      {
        serviceGroup: "massage",
        serviceImageUrl: "files/stones.svg",
        treatments: [{ id: "1", duration: "16", price: "90", treatmentImageUrl: "files/stones.svg" }, { id: "2" }],
      },
      { serviceGroup: "zenhara", treatments: [{ id: "3" }] },
      { serviceGroup: "hair" },
    ],
  });
  const [massage, partner] = stored.services;
  expect([massage?.treatments?.[1]?.duration, partner?.treatments?.[0]?.price]).toEqual([undefined, undefined]);
  expect(spaReducer(stored, populateSpas(undefined))).toBe(stored);

  const reply = { treatmentId: 1, name: "Hot Stones", description: "<p>", guestDuration: 75, lowestPriceAvailable: 99 };
  const bookableState = [
    spaActions.getPreCruiseSpaCategoriesSuccess([
      { categoryId: "facial", categoryName: "Facials" },
      { categoryId: "massage", categoryName: "Massages" },
    ]),
    spaActions.getPreCruiseSpaTreatmentsSuccess([], "facial"),
    spaActions.getPreCruiseSpaTreatmentsFailure(),
    spaActions.getPreCruiseSpaTreatmentsSuccess([{ ...reply, shipCode: "QP" }], "massage"),
  ].reduce(spaReducer, stored);
  expect(bookableState).toMatchObject({
    isBookable: true,
    services: [
      { title: "Facials", treatments: [] },
      {
        title: "Massages",
        serviceImageUrl: "files/stones.svg",
        treatments: [
          { id: "1", name: "Hot Stones", price: "99", shipCodeSF: "QP", treatmentImageUrl: "files/stones.svg" },
        ],
      },
    ],
  });
});

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const ashore = {
  ...initialState,
  account: {
    ...initialState.account,
    user: { ...initialState.account.user, token: "t" },
    cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990501", disembarkationDate: "20990508" }],
  },
} as unknown as typeof initialState;

test("loads the treatments of several spa categories at the same time", () => {
  const getJson = vi.fn(() => of([]));
  const { dispatch, setState } = createEpicTestStore(calls, { getJson } as never);
  dispatch(spaActions.getPreCruiseSpaTreatments("massage"));
  expect(getJson).not.toHaveBeenCalled();
  setState(() => ashore);
  for (const category of ["massage", "facial", "massage"]) dispatch(spaActions.getPreCruiseSpaTreatments(category));
  expect(getJson.mock.calls.map(([path]: unknown[]) => String(path).split("/").at(-1))).toEqual(["massage", "facial"]);
});

const createWeekRequest = (startDate: string, endDate: string, force?: boolean) =>
  spaActions.getPreCruiseSpaTreatmentAvailability({ treatmentId: "1", shipCodeSF: "QP", startDate, endDate, force });

test("ignores available spa times that arrive after the booking page has closed", () => {
  const responses = [new Subject<object[]>(), new Subject<object[]>()];
  const getJson = vi.fn(() => responses[getJson.mock.calls.length - 1] ?? NEVER);
  const { dispatch, emitted } = createEpicTestStore(calls, { getJson } as never);
  dispatch(createWeekRequest("20260508", "20260501"));
  dispatch(createWeekRequest("soon", "20260507"));
  expect(getJson).not.toHaveBeenCalled();
  dispatch(createWeekRequest("20260501", "20260507"));
  dispatch(createWeekRequest("20260501", "20260507"));
  dispatch(createWeekRequest("20260508", "20260510"));
  expect(getJson).toHaveBeenCalledTimes(2);
  responses[0]?.next([]);
  const successes = () =>
    emitted.filter(([, { type }]) => type === spaActions.getPreCruiseSpaTreatmentAvailabilitySuccess.type);
  expect(successes()).toHaveLength(1);
  dispatch(spaActions.clearTreatmentAvailability());
  responses[1]?.next([]);
  expect(successes()).toHaveLength(1);
});

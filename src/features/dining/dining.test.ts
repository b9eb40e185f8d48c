import { configureStore } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react";
import { DateTime } from "luxon";
import { createElement } from "react";
import { Provider } from "react-redux";
import { expect, test } from "vitest";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { diningErrorMessage } from "#state/rules/bookingErrorMessages";
import type { ContentRecord } from "#state/types/content";
import type { DiningSlot, Restaurant, RestaurantMeal } from "#state/types/venues";
import {
  populateMenus,
  populateRestaurants,
  populateShipsForRestaurant,
  updateRestaurantAvailabilityPreCruiseSuccess,
} from "./actions";
import { diningAndDrinksActions, reducers } from "./reducers";
import { parseXDiningAvailability } from "./reservation/availability";
import { diningPriceText } from "./reservation/diningPriceText";
import { getDiningCredits } from "./reservation/getDiningCredits";
import {
  getOnboardDayOptions,
  getPreCruiseDayOptions,
  mergeRestaurantAvailability,
} from "./reservation/reservationDays";
import { filterBookableDiningSlots, filterDiningSlotsForParty, matchRestaurantAvailability } from "./reservation/slots";
import { useDayAndTime } from "./reservation/useDayAndTime";
import { useKeepSelectedTime } from "./reservation/useKeepSelectedTime";
import { dropUnavailableFilters, filterWines, getWineFilterOptions } from "./wine/wineFilters";

const now = DateTime.fromISO("2026-03-10T18:00", { zone: "utc" });
const slotAt = (time: string, fields = {}) => ({
  diningTime: DateTime.fromISO(`2026-03-10T${time}`, { zone: "utc" }),
  mealPeriod: "DINNER",
  ...fields,
});

test.each<[string, { at?: string } & Partial<DiningSlot>, object, boolean]>([
  ["one available seat for one guest", { numberAvailable: 1 }, {}, true],
  ["a seat in a closed restaurant", { numberAvailable: 1, available: false }, {}, false],
  ["a seat outside meal times", { numberAvailable: 1, mealPeriod: "" }, {}, false],
  ["on board, a table in 30 minutes", { numberAvailable: 9, at: "18:30" }, { isSailing: true }, false],
  ["on board, a table in 31 minutes", { numberAvailable: 9, at: "18:31" }, { isSailing: true }, true],
  [
    "before the voyage, a table at a time that has passed",
    { availablePlaces: 2, isPreCruise: true, at: "10:00" },
    { isSailing: true },
    true,
  ],
  ["a table for four for three guests", { xDiningCapacity: [2, 4] }, { guestCount: 3, xDiningEnabled: true }, true],
  ["no available tables, with no guests selected", {}, { guestCount: 0, xDiningEnabled: true }, false],
])(
  "checks whether the party can book a table: %s",
  (_, { at = "20:00", diningTime: _time, ...slot }, query, isFree) => {
    const diningAvailabilityList = [slotAt(at, slot)];
    expect(filterDiningSlotsForParty({ diningAvailabilityList, now, ...query })).toHaveLength(isFree ? 1 : 0);
  },
);

test("applies different booking rules before the voyage and on board", () => {
  const diningAvailabilityList = [slotAt("17:00", { availablePlaces: 1 }), slotAt("20:00", { xDiningCapacity: [2] })];
  const countBookableSlots = (query: object) =>
    filterBookableDiningSlots({ diningAvailabilityList, now, ...query }).length;
  expect([
    countBookableSlots({ userIsPreCruise: true }),
    countBookableSlots({ userIsPreCruise: true, usingXDining: true }),
    countBookableSlots({ xDiningShipEnabled: true, isSailing: true }),
    countBookableSlots({ isSailing: true }),
  ]).toEqual([1, 1, 1, 0]);
});

test.each([
  [{ restaurantCode: "KELVO" }, true, true],
  [{ restaurantCode: "KELVO" }, false, false],
  [{ restaurantId: "5103" }, true, true],
  [{ restaurantId: 5103 }, true, false],
  [{ eventCode: "UPPER" }, false, true],
  [{ usingXDining: true, restaurantCode: "KELVO", diningDays: { a: { eventCode: "UPPER" } } }, true, true],
  [{ usingXDining: true, restaurantCode: "KELVO" }, true, false],
])("checks whether the tables %j (pre-cruise: %s) belong to the restaurant: %s", (entry, userIsPreCruise, isOwn) => {
  const restaurant = { restaurantKey: "KELVO", secondaryFlowId: "5103", additionalLocationCodes: ["UPPER"] };
  const tables = { diningDays: {}, ...entry };
  expect(matchRestaurantAvailability(tables, { restaurant, userIsPreCruise })).toBe(isOwn);
  expect(matchRestaurantAvailability(tables, { restaurant: {}, userIsPreCruise })).toBe(false);
});

const { restaurants, restaurantAvailability, shipsForRestaurant } = reducers.cruise;
const menuFile = (name: string) => ({ [name]: { id: name, name, mimeType: "application/pdf", path: `files/${name}` } });

test("parses the restaurants with their meals and menus", () => {
  const record = (name: string, data: object) => ({ name, data, files: menuFile("sample.pdf") });
  const meals = { lunch: { showMeal: true }, dinner: { showMeal: false } };
  const location = {
    data: {
      restaurants: [
        { restaurant: "content/q/dining/MAIN", location: "" },
        { restaurant: { pathRef: "content/q/dining/KELVO" }, location: "Deck 11" },
        { restaurant: "content/q/dining/GONE", location: "Deck 1" },
      ],
    },
    references: {
      "content/q/dining/MAIN": record("Main", { meals, sampleMenu: { ref: "sample.pdf" } }),
      "content/q/dining/KELVO": record("Kelvo", { meals: [{ meal: "Dinner" }], additionalLocationCodes: ["UPPER"] }),
    },
  } as unknown as ContentRecord;
  const hidden = { KELVO: { display: false, meals: [] as RestaurantMeal[] } as Restaurant };
  const ship = restaurants(hidden, populateRestaurants(location));
  expect(ship).toMatchObject({
    MAIN: { location: "", isDiningRoom: true, display: true, meals: [{ sampleMenuUrl: "files/sample.pdf" }, {}] },
    KELVO: { location: "Deck 11", isDiningRoom: true, display: false, meals: [{ meal: "dinner" }] },
  });
  expect(Object.keys(ship)).toEqual(["MAIN", "KELVO"]);

  const menu = (key: string) => ({
    data: { restaurant: `content/q/dining/${key}`, meal: "DINNER", menu: "d.pdf" },
    files: menuFile("d.pdf"),
  });
  const menus = [menu("GONE"), menu("KELVO")] as unknown as ContentRecord[];
  const complete = restaurants(ship, populateMenus(menus));
  // The restaurants are loaded again, but not their menus. The previous menus must stay.
  expect(restaurants(complete, populateRestaurants(location)).KELVO?.meals).toMatchObject([
    { menuUrl: "files/d.pdf", accessibleMenuUrl: null },
  ]);
  // The new response contains no menu for this restaurant.
  expect(restaurants(complete, populateMenus([])).KELVO?.meals).toMatchObject([{ menuUrl: null }]);
  expect(Object.keys(restaurants(ship, populateRestaurants([], true)))).toEqual([]);
});

test("keeps the list of available tables if a new response is empty", () => {
  const tables = [
    {
      restaurantCode: "K",
      diningDayList: [
        { diningDay: "2026-03-10", diningAvailabilities: [{ availableTime: "9:30" }] },
        { diningDay: "2026-03-11" },
      ],
    },
  ];
  const stored = restaurantAvailability([], updateRestaurantAvailabilityPreCruiseSuccess(tables));
  expect(stored).toMatchObject([
    {
      usingXDining: false,
      diningDays: { "2026-03-10": { diningAvailabilityList: [{ diningTime: "9:30", isPreCruise: true }] } },
    },
  ]);
  expect(restaurantAvailability(stored, updateRestaurantAvailabilityPreCruiseSuccess([]))).toBe(stored);
  const slots = [{ diningTime: "20:00", diningCapacity: ["2", "8"] }, { diningTime: "18:00" }];
  const [ship] = parseXDiningAvailability({
    diningRestaurants: [{ diningDays: [{ diningDate: "2026-03-10", diningAvailabilities: slots }] }],
  });
  expect(ship?.diningDays["2026-03-10"]?.diningAvailabilityList).toMatchObject([
    { diningTime: "18:00" },
    { xDiningCapacity: [2, 8] },
  ]);
});

test("returns the names of the ships that have a given restaurant", () => {
  const response = [{ name: "qs" }, { name: "QP" }, { name: "QS" }, { name: "??" }];
  expect(shipsForRestaurant({}, populateShipsForRestaurant("lido", response))).toEqual({
    lido: ["Quillmar Mirevane", "Quillmar Pellaven"],
  });
});

test("shows the last active dining page if there are several", () => {
  const pages = [["One"], ["Two"], ["Three", false]].map(([name, active = true]) => ({ name, data: { active } }));
  const { diningAndDrinks } = reducers.app;
  const show = (list: object[]) =>
    diningAndDrinks({ name: "Old" }, diningAndDrinksActions.fetchDiningAndDrinksSuccess(list as never));
  expect([show(pages).name, show(pages.slice(2))]).toEqual(["Two", {}]);
});

test.each([
  [{ status: 403, data: { secondaryStatusCode: "ZOVID-9001" } }, appMessages.pinLock],
  [{ status: 403 }, appMessages.diningBookingGenericError],
  [{ message: "Failed to fetch" }, appMessages.tableMayBeReserved],
  [{ message: "No Network" }, appMessages.submissionError],
  [{ status: 409, data: { secondaryStatusCode: 30001 } }, appMessages.diningMealSlotFullError],
  [
    { status: { requestStatus: "DENIED" }, data: { secondaryStatusCode: "30100" } },
    appMessages.diningReservationNotAvailableError,
  ],
  [{ status: 500, data: "<html>" }, appMessages.diningBookingGenericError],
])("picks the message for the reservation error %j", (error, message) => {
  expect(diningErrorMessage(error)).toEqual(message);
});

test.each([
  ["is valid in this restaurant", { amountLeft: 1 }, { hasAny: true, eligible: ["D"], isVenueExcluded: false }],
  ["is valid in other restaurants", { restaurantIds: ["8"] }, { hasAny: true, eligible: [], isVenueExcluded: true }],
  ["names no restaurants", { restaurantIds: null as never }, { hasAny: true, eligible: [], isVenueExcluded: true }],
  ["has already been used", { amountLeft: 0 }, { hasAny: false, eligible: [], isVenueExcluded: false }],
])("returns the dining credits of a guest whose free dinner %s", (_, credit, expected) => {
  const code = { promoCode: "D", ssvItemType: "DINING" as const, amountLeft: 1, dollarAmountLeft: 0 };
  const guest = { userID: "1", firstName: "", lastName: "" };
  const credits = getDiningCredits([{ ...guest, ssvPromoCodes: [{ ...code, restaurantIds: ["6"], ...credit }] }], 6);
  expect({ ...credits, eligible: credits.eligible.map(({ promoCode }) => promoCode) }).toEqual(expected);
});

test.each([
  [[1], { isFixedPrice: true, pricing: 49.5 }, "$98"],
  [[1], { pricing: 49.5 }, "à la carte"],
  [[], { isFixedPrice: true, pricing: 49.5 }, "$0"],
])("a dinner for two with the available times %j and the meal %j costs %s", (times, meal, text) => {
  expect(diningPriceText(times, meal, [{ checked: true }, {}, { checked: true }], intl)).toBe(text);
});

const dayOf = (date: string) => ({ date: DateTime.fromISO(date, { zone: "utc" }) });
const voyage = [dayOf("2026-03-09"), dayOf("2026-03-10"), dayOf("2026-03-10"), dayOf("2026-03-11")];
const tablesOn = (isoDate: string, ...diningAvailabilityList: ReturnType<typeof slotAt>[]) => ({
  [isoDate]: {
    ...dayOf(isoDate),
    diningDate: dayOf(isoDate).date,
    available: true,
    eventCode: "UP",
    diningAvailabilityList,
  },
});

test("merges the available tables if a restaurant has several codes", () => {
  const [early, late] = [
    slotAt("17:30", { numberAvailable: 4 }),
    slotAt("20:00", { numberAvailable: 4, availabilityId: 9 }),
  ];
  const byCode = {
    UP: { diningDays: tablesOn("2026-03-10", early, late) },
    LOW: { diningDays: tablesOn("2026-03-10", slotAt("19:00", { numberAvailable: 2, availabilityId: 3 })) },
  };
  expect([mergeRestaurantAvailability(byCode, []), mergeRestaurantAvailability(byCode, ["NONE"])]).toEqual([
    undefined,
    {},
  ]);
  const availability = mergeRestaurantAvailability(byCode, ["UP", "LOW"]) ?? {};
  const times = (guestCount: number) =>
    getOnboardDayOptions(voyage, { availability, guestCount, now }).map(({ slots, isDisabled }) =>
      isDisabled ? "-" : slots.map(({ diningTime }) => diningTime.hour),
    );
  expect([times(2), times(3), times(8)]).toEqual([
    ["-", [19, 20], "-"],
    ["-", [20], "-"],
    ["-", "-", "-"],
  ]);
});

test("offers a day if only one of a restaurant's codes is fully booked", () => {
  const [date, table] = ["2026-03-10", slotAt("20:00", { numberAvailable: 4 })];
  const openDays = tablesOn(date, table);
  const fullDays = { [date]: { ...openDays[date], available: false, diningAvailabilityList: [] } };
  const byCode = { UP: { diningDays: openDays }, LOW: { diningDays: fullDays } } as never;
  for (const codes of [
    ["UP", "LOW"],
    ["LOW", "UP"],
  ]) {
    const availability = mergeRestaurantAvailability(byCode, codes) ?? {};
    const options = getOnboardDayOptions(voyage, { availability, guestCount: 2, now });
    expect(options.map(({ isDisabled }) => isDisabled)).toEqual([true, false, true]);
  }
});

test("before the voyage, checks table sizes only for restaurants with x-dining", () => {
  const table = slotAt("20:00", { available: true, availablePlaces: 1, xDiningCapacity: [4] });
  const diningDays = tablesOn("2026-03-10", table, slotAt("21:00", { mealPeriod: "UNKNOWN", availablePlaces: 4 }));
  const days = getPreCruiseDayOptions(voyage, { availability: { diningDays }, guestCount: 1, now, codes: [] });
  expect(days.map(({ day }) => day.date.day)).toEqual([9, 10, 11]);
  const countFreeSlots = (usingXDining: boolean, guestCount: number, codes = ["UP"]) =>
    getPreCruiseDayOptions(voyage, { availability: { usingXDining, diningDays }, guestCount, now, codes })[1]?.slots
      .length;
  expect([
    countFreeSlots(false, 6),
    countFreeSlots(true, 4),
    countFreeSlots(true, 5),
    countFreeSlots(true, 1, []),
  ]).toEqual([1, 1, 0, 0]);
});

test("keeps the same dining time selected when the list of times changes", () => {
  const [six, seven, eight] = [slotAt("18:00"), slotAt("19:00"), slotAt("20:00")];
  const store = configureStore({ reducer: { form: formReducer } });
  const selectTime = (index: number) => act(() => store.dispatch(formActions.change("TABLE", "time", index)));
  const getSelectedIndex = () => store.getState().form.TABLE?.values.time;
  const reports: boolean[] = [];
  const open = (slots: (typeof six)[]) =>
    renderHook(
      ({ slots }) => {
        const times = slots.map(({ diningTime }) => diningTime);
        reports.push(useKeepSelectedTime("TABLE", "time", times));
      },
      {
        initialProps: { slots },
        wrapper: ({ children }) => createElement(Provider, { store, children }),
      },
    );
  selectTime(1);
  const { rerender, unmount } = open([seven, eight]);
  expect(reports).not.toContain(true);
  rerender({ slots: [six, seven, eight] });
  expect(getSelectedIndex()).toBe(2);
  // The hook reports an outdated index only until it has corrected the index.
  expect(reports.slice(reports.indexOf(true))).toContain(false);
  selectTime(0);
  rerender({ slots: [seven, eight] });
  expect(getSelectedIndex()).toBe(0);
  // Select the last time slot, and then shorten the list.
  selectTime(1);
  for (const slots of [[], [eight]]) rerender({ slots });
  expect(getSelectedIndex()).toBe(0);
  rerender({ slots: [seven, eight] });
  expect(getSelectedIndex()).toBe(1);
  unmount();
  const again = open([six, seven, eight]);
  expect(getSelectedIndex()).toBe(2);
  // An error from the server must stay when the list of times changes, even if a table in the list has no valid time.
  act(() => store.dispatch(formActions.stopSubmit("TABLE", { _error: "Too late" })));
  again.rerender({ slots: [six, seven, { ...eight, diningTime: DateTime.invalid("none") }] });
  expect(store.getState().form.TABLE?.error).toBe("Too late");
  act(() => store.dispatch(formActions.clearSubmitErrors("TABLE")));
  expect(getSelectedIndex()).toBe(2);
  // The rejected time, 7 p.m., disappears from the list, so 8 p.m. is selected. This must not change when 7 p.m.
  // returns.
  selectTime(1);
  act(() => store.dispatch(formActions.stopSubmit("TABLE", { _error: "Full" })));
  again.rerender({ slots: [six, eight] });
  again.rerender({ slots: [six, seven, eight] });
  expect(getSelectedIndex()).toBe(2);
  expect(store.getState().form.TABLE?.error).toBe("Full");
});

test("keeps the same dining day selected when a table on an earlier day becomes available", () => {
  const store = configureStore({ reducer: { form: formReducer } });
  const toOptions = (...fullDays: number[]) =>
    voyage.map((day, index) => ({ day, slots: [slotAt("18:00")], isDisabled: fullDays.includes(index) })) as never;
  const { result, rerender } = renderHook(({ options }) => useDayAndTime(options), {
    initialProps: { options: toOptions(0, 1) },
    wrapper: ({ children }) => createElement(Provider, { store, children }),
  });
  const getDayAfter = (...fullDays: number[]) => {
    rerender({ options: toOptions(...fullDays) });
    return result.current.dayIndex;
  };
  expect([result.current.dayIndex, getDayAfter(0), getDayAfter(2), getDayAfter(0, 1, 2, 3)]).toEqual([2, 2, 0, -1]);
});

test("offers only countries that have wines in the selected categories", () => {
  const wine = (id: string, category: string, wineType: string, wineLocation?: string) => ({
    id,
    name: id,
    category,
    wineType,
    wineLocation,
  });
  const wines = [
    wine("a", "Red", "France", "Rhône"),
    wine("b", "WHITE", "France", "Loire"),
    wine("c", "white", "Italy"),
  ];
  const red = { categories: ["red"], countries: ["france"], regions: ["loire"] };
  expect(getWineFilterOptions(wines, red)).toEqual({
    categories: ["red", "white"],
    countries: ["france"],
    regions: ["rhône", "loire"],
  });
  expect(filterWines(wines, { ...red, regions: [] }).map(({ id }) => id)).toEqual(["a"]);
  expect(dropUnavailableFilters(wines, { ...red, categories: [] })).toEqual({
    categories: [],
    countries: [],
    regions: [],
  });
  expect(filterWines(wines, { categories: ["white"], countries: ["italy"], regions: ["loire"] })).toEqual([]);
});

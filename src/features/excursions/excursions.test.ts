import type { Action } from "@reduxjs/toolkit";
import { EMPTY, mergeMap, NEVER, of, Subject, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { parseIsoUtc } from "#core/time";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { populateUserSchedule, throttledScheduleRefresh } from "#state/actions/events";
import {
  getPreCruiseExcursionsAction,
  setSelectedShorexIndex,
  shorexReservationFailure,
  shorexReservationSuccessOffship,
  shorexReservationSuccessOnship,
} from "#state/actions/excursions";
import { makeReservationPending } from "#state/actions/tickets";
import { openErrorToastMessage } from "#state/actions/toasts";
import { doneWaitingFor } from "#state/actions/waiting";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { getExcursionErrorMessage } from "#state/rules/bookingErrorMessages";
import type { ReservationTicket } from "#state/types/account";
import type { ContentRecord } from "#state/types/content";
import type { Excursion } from "#state/types/excursions";
import {
  fetchShorexByDateRange,
  fetchShorexByDateRangeSuccess,
  getShorexByDepartureId,
  populateShorexFromSchedule,
  refreshShorexByDate,
  refreshShorexByDateSuccess,
  refreshShorexFailure,
  refreshShorexSuccess,
  startShorexReservation,
  type TourResponse,
} from "./actions";
import { excursionTotalPrice, validateExcursionBooking } from "./booking/bookingRules";
import { hasConflictingExcursion } from "./booking/hasConflictingExcursion";
import { toExcursionCartItems } from "./booking/toExcursionCartItems";
import { getTransactionId, submitExcursionBooking } from "./booking/useSubmitExcursionBooking";
import { countSpacesLeft } from "./catalogue/availabilityCount";
import { hasBookableDeparture } from "./catalogue/bookableDepartures";
import { sortCatalogue } from "./catalogue/catalogueRules";
import { findBoldClasses } from "./details/findBoldClasses";
import { epics } from "./epics";
import { allCruiseShorex, images, reservations, shorexImagesActions } from "./reducers";
import {
  selectBookedDepartureIds,
  selectDepartureItineraryDay,
  selectExcursionForRoute,
  selectPortIsTaxed,
  selectShorexImage,
} from "./selectors";

const createTour = (nbrTour: string, ...departures: object[]): TourResponse => ({
  nbrTour,
  topSellingPoint1: "Whales",
  topSellingPoint2: "Ice",
  topSellingPoint4: "Lost",
  excursionDepartures: departures,
});
const createDeparture = (idTourDprt: number, dateDprt: string, timeDprt?: string) => ({
  idTourDprt,
  dateDprt,
  timeDprt,
});
const getIdsByDate = (days: RootState["cruise"]["allCruiseShorex"]) =>
  Object.fromEntries(Object.entries(days).map(([date, day]) => [date, Object.keys(day)]));

test("stores all departures of a tour under the date of the first departure", () => {
  const block = { ...createDeparture(2, "2026-03-11", "00:07"), idBlockMgmt: 7 };
  const days = allCruiseShorex(
    {},
    refreshShorexSuccess([createTour("A", createDeparture(1, "2026-03-10", "09:30"), block)]),
  );
  expect(getIdsByDate(days)).toEqual({ "2026-03-10": ["1", "7"] });
  const [first, second] = Object.values(days["2026-03-10"] ?? {}) as [Excursion, Excursion];
  expect(first.sellingPoints).toEqual(["Whales", "Ice"]);
  expect(first.departure).toMatchObject({ militaryHour: "09", uiTextTime: "9:30 AM", atYourLeisure: false });
  expect(second.departure).toMatchObject({ uiTextTime: appMessages.atYourLeisure, atYourLeisure: true });
  expect(second.departure).not.toHaveProperty("militaryHour");
  const single = { nbrTour: "B", excursionDepartures: createDeparture(3, "2026-03-10") };
  expect(getIdsByDate(allCruiseShorex({}, refreshShorexSuccess([single])))).toEqual({ "2026-03-10": ["3"] });
});

test("returns no picture URL for a tour without an id", () => {
  expect(selectShorexImage(initialState, undefined)).toEqual({ src: null, fallbackSource: null, isAwaited: false });
});

const [TEN, ELEVEN] = ["2026-03-10", "2026-03-11"];
const newTour = createTour("N", createDeparture(9, TEN));
test.each<[string, Action, object]>([
  ["replaces days that were reloaded", refreshShorexSuccess([newTour]), { [TEN]: ["9"], [ELEVEN]: ["2"] }],
  ["keeps all days after an empty response", refreshShorexSuccess([]), { [TEN]: ["1"], [ELEVEN]: ["2"] }],
  [
    "adds the tours of a date range to the stored tours",
    fetchShorexByDateRangeSuccess([newTour]),
    { [TEN]: ["1", "9"], [ELEVEN]: ["2"] },
  ],
  [
    "removes a day's excursions if none are left",
    refreshShorexByDateSuccess({ shorex: [], date: TEN }),
    { [TEN]: [], [ELEVEN]: ["2"] },
  ],
])("updates the stored excursions: %s", (_, action, expected) => {
  const before = allCruiseShorex(
    {},
    refreshShorexSuccess([createTour("A", createDeparture(1, TEN)), createTour("B", createDeparture(2, ELEVEN))]),
  );
  expect(getIdsByDate(allCruiseShorex(before, action))).toEqual(expected);
});

test.each([
  [{ status: 403, data: { secondaryStatusCode: "ZOVID-9001" } }, "pinLock"],
  [{ status: 403, data: { secondaryStatusCode: "11100" } }, "excursionBookingGenericError"],
  [{ data: { secondaryStatusCode: "11100" } }, "submissionError"],
  [{ status: { requestStatus: "DENIED" }, data: { secondaryStatusCode: "11201" } }, "excursionAlreadyBooked"],
  [{ status: 409, data: { secondaryStatusCode: 11104 } }, "excursionBookingNoSpaceLeft"],
  [{ status: 500 }, "excursionBookingGenericError"],
] as const)("maps the excursion booking error %j to the message %s", (error, name) => {
  expect(getExcursionErrorMessage(error)).toBe(appMessages[name]);
});

const createTicket = (type: string) =>
  makeReservationPending({ reservationTicket: { id: "T", type, status: "PENDING" } as ReservationTicket });
const requested = reservations(undefined, startShorexReservation({ departureID: 5 }));
const pending = reservations(requested, createTicket("EXCURSIONS"));
const none = reservations(undefined, { type: "" });
test.each<[string, typeof requested, Action, object | null]>([
  [
    "confirmed when the ship confirms it immediately",
    requested,
    shorexReservationSuccessOnship({}),
    { departureID: 5, pending: false, success: true },
  ],
  ["pending when the response is a ticket", requested, createTicket("EXCURSIONS"), { departureID: 5, pending: true }],
  ["unchanged when the ticket is for a restaurant", requested, createTicket("DINING"), { departureID: 5 }],
  [
    "confirmed when the ship confirms it later",
    pending,
    shorexReservationSuccessOffship({ departureID: "5" }),
    { departureID: 5, pending: false },
  ],
  [
    "unchanged when another booking is confirmed",
    pending,
    shorexReservationSuccessOffship({ departureID: "6" }),
    { departureID: 5, pending: true },
  ],
  ["removed when the ship rejects it", pending, shorexReservationFailure({ departureID: "5" }), null],
  [
    "unchanged when another booking is rejected",
    pending,
    shorexReservationFailure({ departureID: "6" }),
    { departureID: 5, pending: true },
  ],
  ["none if nothing was requested", none, shorexReservationSuccessOnship({}), null],
])("updates the status of an excursion booking: %s", (_, state, action, expected) => {
  const { pendingReservation } = reservations(state, action);
  expect(pendingReservation && JSON.parse(JSON.stringify(pendingReservation))).toEqual(expected);
});

const party = [
  { userID: "1", firstName: "A", lastName: "B", ageCode: "A" },
  { userID: "2", firstName: "C", lastName: "B", ageCode: "C" },
];
const createPrice = (finalPrice: number) => ({ finalPrice }) as never;
const pricing = { isPartyPrice: false, pricingInfoArray: [createPrice(100), createPrice(60)] };
const heavy = { priceIsWeightDependent: true, surchargeWeightLimit: 200, surchargeAmount: 50 };
const free = { label: "", disabled: false };
const busy = { label: "", disabled: true };
const goes = { checked: true, weight: "250" };
const stays = { checked: false, weight: "250" };
test.each([
  ["a heavy adult and a heavy child", [goes, goes], [free, free], heavy, 260],
  ["a party with a guest who isn't selected", [goes, stays], [free, free], heavy, 150],
  ["a party with a guest who can't go", [goes, goes], [free, busy], heavy, 150],
  ["a guest whose weight is at the limit", [{ ...goes, weight: "200" }, stays], [free, free], heavy, 100],
  [
    "heavy guests without a weight surcharge",
    [goes, goes],
    [free, free],
    { ...heavy, priceIsWeightDependent: false },
    160,
  ],
])("calculates the total price of an excursion for %s", (_, guests, guestOptions, pricingImpactors, total) => {
  expect(excursionTotalPrice({ party, guests, guestOptions, pricing, pricingImpactors })).toBe(total);
});

test("removes the dashes from the dates in an excursion request", () => {
  expect(fetchShorexByDateRange({ fromDate: "2026-05-01" }).payload).toEqual({
    fromDate: "20260501",
    toDate: undefined,
  });
});

test("includes the selected guests, their weights and the surcharge in an excursion booking", () => {
  const excursion = {
    pricingImpactors: heavy,
    excursionDepartures: [
      { ...createDeparture(5, TEN, "09:30"), atYourLeisure: false, uiTextTime: "9:30 AM" },
      { ...createDeparture(6, TEN, "00:07"), atYourLeisure: true, uiTextTime: appMessages.atYourLeisure },
    ],
  } as Excursion;
  const dispatched: Action[] = [];
  const props = { partyCheckboxValues: [{ label: "Ann" }, { label: "Cid", disabled: true }], totalPrice: 150 };
  const values = { departure: "5", guests: [goes, goes] };
  const dispatch = (action: Action) => dispatched.push(action);
  submitExcursionBooking(excursion, party, false)(values, dispatch as never, props);
  submitExcursionBooking(excursion, party, true)(values, dispatch as never, props);
  const selectedGuests = [{ userId: 1, weight: "250" }];
  const common = { selectedGuests, surchargeAmount: 50, totalPrice: 150, dep: `${TEN}T09:30` };
  expect(dispatched[0]).toMatchObject({ ...common, departureID: 5, guestNames: ["Ann"], departureTime: "9:30 AM" });
  expect(JSON.stringify(dispatched[1])).toContain("/purchase");
  expect(JSON.stringify(dispatched[1])).toContain(JSON.stringify(selectedGuests));

  // The server sends 00:07 for departures without a fixed time. They must not overlap with the previous night's events,
  // so `dep` is undefined.
  submitExcursionBooking(excursion, party, false)({ ...values, departure: "6" }, dispatch as never, props);
  expect(dispatched[2]).toMatchObject({ departureID: 6, dep: undefined });
});

const { excursionWeightLimitExceeded, guestWeightRequired, mustEnterNumber, selectAtLeastOneGuest } = appMessages;
test.each([
  ["no guest is selected", [stays], free, { guests: selectAtLeastOneGuest }],
  ["the selected guest can't go", [goes, stays], busy, { guests: selectAtLeastOneGuest }],
  ["no guest can go", [goes], busy, {}],
  ["the weight is missing", [{ checked: true }], free, { guests: [{ weight: guestWeightRequired }] }],
  ["the weight isn't a number", [{ checked: true, weight: "much" }], free, { guests: [{ weight: mustEnterNumber }] }],
  [
    "the weight is too high",
    [{ checked: true, weight: "301" }],
    free,
    { guests: [{ weight: excursionWeightLimitExceeded }] },
  ],
  ["the weight is exactly at the limit", [{ checked: true, weight: "300" }], free, {}],
  ["all values are valid", [goes, { ...stays, weight: "900" }], free, {}],
])("validates the excursion booking form when %s", (_, guests, option, errors) => {
  const props = { excursion: { maxWeightAllowed: 300 }, partyCheckboxValues: [option, free] };
  expect(validateExcursionBooking({ guests, termsAndConditions: true }, props)).toEqual(errors);
});

const createKayakBooking = (time: string, more = {}) => [
  { dateDprt: TEN, timeDprt: time, duration: 3, bookedUsers: ["1"], ...more },
];
test.each([
  ["starts 30 minutes after the booked one", "13:30", createKayakBooking("10:00"), true],
  ["starts 45 minutes after the booked one", "13:45", createKayakBooking("10:00"), false],
  ["overlaps with the booked one", "09:00", createKayakBooking("10:00", { duration: 0.5 }), true],
  ["ends 30 minutes before the booked one", "07:30", createKayakBooking("10:00"), true],
  [
    "is at the same time as another guest's excursion",
    "10:00",
    createKayakBooking("10:00", { bookedUsers: ["2"] }),
    false,
  ],
  ["the booked one has no fixed time", "00:30", createKayakBooking("00:07"), false],
  ["the new one has no fixed time", "00:07", createKayakBooking("01:00"), false],
  [
    "the duration of the booked one is only in the catalogue",
    "12:00",
    createKayakBooking("10:00", { duration: undefined, idBlockMgmt: 7 }),
    true,
  ],
])("checks whether an excursion conflicts with a booked one: %s", (_, time, booked, isTooClose) => {
  const departure = { ...createDeparture(5, TEN, time), nbrDuration: 2 };
  const known = { [TEN as string]: { 7: { departure: { nbrDuration: 4 } } } } as never;
  const other = { departure: { ...departure, idTourDprt: 4, timeDprt: "23:00" }, excursionDepartures: [departure] };
  expect(hasConflictingExcursion({ departure, excursionDepartures: [] }, booked, 5, "1", known)).toBe(isTooClose);
  expect(hasConflictingExcursion(other, booked, "5", "1", known)).toBe(isTooClose);
});

test("sorts the excursion catalogue by availability, price and duration", () => {
  const item = (nbrTour: string, bookable: boolean, adultPrice: number, nbrDuration: number) => ({
    nbrTour,
    bookable,
    departure: { adultPrice, nbrDuration },
  });
  const items = [
    item("full", false, 900, 9),
    item("short", true, 50, 1),
    item("long", true, 50, 2),
    item("dear", true, 90, 1),
  ];
  expect(sortCatalogue(items).map(({ nbrTour }) => nbrTour)).toEqual(["dear", "long", "short", "full"]);
});

test.each([
  ["its departure is available", [], "2026-03-09", true],
  ["its departure is already booked", ["1"], "2026-03-09", false],
  ["the guest leaves the ship today", [], TEN, false],
])("checks whether an excursion can be booked: %s", (_, booked, today, isOpen) => {
  const excursion = {
    departure: { dateDprt: parseIsoUtc(TEN) },
    excursionDepartures: [{ idTourDprt: 1, okToBook: true }],
  };
  const dates = { today: parseIsoUtc(`${today}T10:00`), disembarkDate: parseIsoUtc(TEN) };
  expect(hasBookableDeparture(excursion, booked, dates)).toBe(isOpen);
});

test.each([
  ["an overbooked departure", [-3, 4], 4],
  ["several departures", [2, 1], 3],
])("counts a tour's remaining spaces with %s", (_, counts, expected) => {
  expect(countSpacesLeft(counts.map((countForSale) => ({ countForSale })))).toBe(expected);
});

test("finds the CSS classes for bold text in an excursion's description", () => {
  const html = "<style>.a, p.b-1 { color: red; font-weight: 700 } .c { font-weight: 400 }</style><p class=b-1>Hi</p>";
  expect(findBoldClasses(html)).toEqual(["a", "b-1"]);
});

const withCatalogue = (allCruiseShorex: RootState["cruise"]["allCruiseShorex"]) => ({
  ...initialState,
  cruise: { ...initialState.cruise, allCruiseShorex },
});
test("finds the excursion for a link without a date", () => {
  const state = withCatalogue(
    allCruiseShorex({}, refreshShorexSuccess([createTour("A", createDeparture(1, TEN, "09:30"))])),
  );
  const found = selectExcursionForRoute(state, { match: { params: { departureID: "1" } } });
  expect(found?.departure.timeDprt?.toISO()).toBe("2026-03-10T09:30:00.000Z");
  expect(selectExcursionForRoute(state, { match: { params: { departureID: "2" } } })).toBeUndefined();
});

test("ignores pre-cruise excursions after the guest has boarded", () => {
  const offered = { ...createTour("A", createDeparture(1, TEN, "09:30")), isPreCruise: true };
  const state = withCatalogue(allCruiseShorex({}, refreshShorexSuccess([offered])));
  const isFound = (network: "SHIP" | "CLOUD") =>
    !!selectExcursionForRoute(
      { ...state, app: { ...state.app, network } },
      { match: { params: { departureID: "1" } } },
    );
  expect([isFound("CLOUD"), isFound("SHIP")]).toEqual([true, false]);
});

const createPicture = (name: string, ref = "a") =>
  ({ name, data: { image: { ref } }, files: { a: { path: `${name}.svg` } } }) as unknown as ContentRecord;
test("replaces the excursions' fallback pictures when new ones have loaded", () => {
  const { fetchFallbackShorexImageUrlsSuccess, fetchShorexImageUrlsSuccess } = shorexImagesActions;
  const start = images(undefined, fetchFallbackShorexImageUrlsSuccess([createPicture("x")], true));
  const first = images(
    start,
    fetchFallbackShorexImageUrlsSuccess([createPicture("y"), createPicture("z", "gone")], true),
  );
  expect(images(first, fetchFallbackShorexImageUrlsSuccess([createPicture("w")], false)).fallbacks).toEqual([
    "y.svg",
    "w.svg",
  ]);
  expect(images(first, fetchShorexImageUrlsSuccess([createPicture("A"), createPicture("B", "gone")])).sources).toEqual({
    A: "A.svg",
  });
});

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-01T12:00Z") }));
afterEach(() => void vi.useRealTimers());

const signIn = (change: Partial<RootState["account"]["user"]>, network: "SHIP" | "CLOUD") => (state: RootState) => ({
  ...state,
  account: {
    ...state.account,
    user: { ...state.account.user, token: "t", ...change },
    cruiseBookings: [{ bookingNumber: "Q/1", shipCode: "QP", sailDate: "20260310", disembarkationDate: "20260317" }],
  },
  app: { ...state.app, network },
});

test("requests excursions by booking number before the voyage, and by guest id on board", () => {
  const paths: string[] = [];
  const getJson = (path: string) => {
    paths.push(path);
    return throwError(() => ({ status: 404 }));
  };
  const ashore = createEpicTestStore(epics, { getJson });
  ashore.setState(signIn({}, "CLOUD"));
  ashore.dispatch(refreshShorexByDate({ date: TEN }));
  ashore.dispatch(getPreCruiseExcursionsAction());
  const booking = "/excursions/v1.0.0/tour/companyCode/QMR/booking/Q%2F1";
  expect(paths.splice(0)).toEqual([`${booking}?serviceDate=20260310`, booking]);
  const types = ashore.emitted.map(([, { type }]) => type);
  expect(types).toContain(refreshShorexByDateSuccess.type);
  expect(types).toContain(populateShorexFromSchedule.type);
  expect(types).not.toContain("shorex/refreshFailure");

  const onBoard = createEpicTestStore(epics, { getJson });
  onBoard.setState(signIn({ principal: "7&8" }, "SHIP"));
  onBoard.dispatch(refreshShorexByDate({ date: TEN }));
  onBoard.dispatch(getShorexByDepartureId("../1"));
  expect(paths).toEqual([
    "/excursions/v1.0.0/tour?serviceDate=20260310&accountId=7%268",
    "/excursions/v1.0.0/departure/..%2F1",
  ]);
  expect(onBoard.emitted.map(([, { type }]) => type)).toContain("shorex/refreshFailure");
});

const ashore = signIn({}, "CLOUD");
const onBoard = signIn({ principal: "1" }, "SHIP");
test.each([
  [
    "an error response for a day without excursions",
    ashore,
    onBoard,
    refreshShorexByDate({ date: TEN }),
    { status: 404 },
  ],
  ["the excursions for one day", ashore, onBoard, refreshShorexByDate({ date: TEN }), undefined],
  ["the excursions for the whole voyage", ashore, onBoard, getPreCruiseExcursionsAction(), undefined],
  ["the ship's excursions for one day", onBoard, ashore, refreshShorexByDate({ date: TEN }), undefined],
  ["an error response from the ship", onBoard, ashore, refreshShorexByDate({ date: TEN }), { status: 404 }],
])("ignores %s if the guest has since boarded or left the ship", (_, before, after, action, error) => {
  const response = new Subject<TourResponse[]>();
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => response });
  setState(before);
  dispatch(action);
  setState(after);
  if (error) response.error(error);
  else response.next([newTour]);
  const types = emitted.map(([, { type }]) => type);
  expect(types).not.toContain(refreshShorexByDateSuccess.type);
  expect(types).not.toContain(refreshShorexSuccess.type);
  expect(types).not.toContain(refreshShorexFailure.type);
});

test("a finished request for a date range doesn't end the loading state of a single day", () => {
  const getJson = (path: string) => (path.includes("fromDate") ? of([]) : NEVER);
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson });
  setState(onBoard);
  dispatch(refreshShorexByDate({ date: TEN }));
  dispatch(fetchShorexByDateRange({ fromDate: TEN, toDate: TEN }));
  expect(emitted).toContainEqual([0, fetchShorexByDateRangeSuccess([])]);
  expect(emitted).not.toContainEqual([0, doneWaitingFor(WAITING_FOR.SHOREX_REFRESH)]);
});

const REFRESH = throttledScheduleRefresh.type;
const IN_FORM = formActions.stopSubmit.type;
const IN_TOAST = openErrorToastMessage.type;
const rejected = throwError(() => ({ status: 409, data: { secondaryStatusCode: "11100" } }));
const lost = throwError(() => ({ message: "Failed to fetch" }));
test.each([
  ["opens the confirmation page", "/shorex/5/book", of({ lastTransactionId: 1 }), ["/shorex/5/confirm"]],
  ["doesn't navigate if the guest has left the form", "/dining", of({ lastTransactionId: 1 }), []],
  // The schedule is reloaded, because another member of the party may have made the booking.
  ["shows a rejection in the form", "/shorex/5/book", rejected, [IN_FORM, REFRESH]],
  // The form may already show another tour, so the error appears as a toast.
  ["shows a rejection as a toast if the guest has left the form", "/shorex/6/book", rejected, [IN_TOAST, REFRESH]],
  [
    "finds the booking in the schedule if the response was lost",
    "/shorex/5/book",
    lost,
    ["/shorex/5/confirm"],
    ["1", "2"],
  ],
  [
    "finds the booking in the schedule a few seconds after a lost response",
    "/shorex/5/book",
    lost,
    ["/shorex/5/confirm"],
    ["1"],
    ["1", "2"],
  ],
  [
    "shows an error if only one of two guests is booked in the schedule",
    "/shorex/5/book",
    lost,
    [IN_FORM, REFRESH],
    ["1"],
  ],
])("booking an excursion %s", (_, pathname, response, expected, ...usersPerCheck: string[][]) => {
  const trigger$ = new Subject();
  const postJson = () => trigger$.pipe(mergeMap(() => response));
  const getJson = () => {
    const bookedUsers = usersPerCheck.length > 1 ? usersPerCheck.shift() : usersPerCheck[0];
    return of([{ schedule: [{ type: "SHOREX", data: [{ idTourDprt: "5", bookedUsers }] }] }]);
  };
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson, getJson });
  const openPage = (page: string) =>
    setState((state) => ({ ...onBoard(state), router: { location: { pathname: page } } as RootState["router"] }));
  openPage("/shorex/5/book");
  const selectedGuests = [1, 2].map((userId) => ({ userId, weight: null }));
  dispatch(startShorexReservation({ departureID: 5, selectedGuests }));
  openPage(pathname);
  trigger$.next(null);
  vi.advanceTimersByTime(10_000);
  const paths = emitted.flatMap(([, { type, payload }]: [number, Action & { payload?: { args?: [string] } }]) =>
    type === REFRESH || type === IN_FORM || type === IN_TOAST ? type : (payload?.args?.[0] ?? []),
  );
  expect(paths).toEqual(expected);
});

test("marks an excursion as booked when the guest books it while ashore", () => {
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson: () => of({ lastTransactionId: 1 }) });
  setState(ashore);
  dispatch(startShorexReservation({ departureID: 5, selectedGuests: [{ userId: 1, weight: null }] }));
  const actions = emitted.map(([, action]) => action);
  expect(actions.map(({ type }) => type)).toContain(REFRESH);
  const booked = actions.reduce(reservations, none);
  expect(booked.justBooked).toMatchObject([{ idTourDprt: 5, bookedUsers: ["1"] }]);
  expect(reservations(booked, populateUserSchedule([]))).not.toHaveProperty("justBooked");
});

test.each([
  ["after a lost response", lost, 5, [1, 2], true],
  ["after a retry without a connection", throwError(() => ({ message: "No Network" })), 5, [1, 2], true],
  ["after a gateway timeout", throwError(() => ({ message: "", status: 504 })), 5, [1, 2], true],
  [
    "after a rejection with a 500 status",
    throwError(() => ({ status: 500, data: { secondaryStatusCode: "7" } })),
    5,
    [1, 2],
    false,
  ],
  ["after a rejection", rejected, 5, [1, 2], false],
  ["after a confirmation", of({ lastTransactionId: 1 }), 5, [1, 2], false],
  ["after a response with a ticket", of({ id: "T", type: "EXCURSIONS" }), 5, [1, 2], false],
  ["with fewer guests", lost, 5, [1], false],
  ["for another departure", lost, 6, [1, 2], false],
  ["after the schedule has shown one of the guests", lost, 5, [1, 2], true, "1"],
  // The guest can only book the excursion again after the first booking was cancelled, so the new booking needs a
  // transaction id of its own.
  ["after the schedule has shown the booking", lost, 5, [1, 2], false, "1", "2"],
])("checks whether a repeated booking keeps its transaction id: %s", (...testCase) => {
  const [, response, departureID, guests, isSame, ...bookedUsers] = testCase;
  const reduce = (state: RootState, action: Action) => ({
    ...state,
    app: {
      ...state.app,
      shorex: { ...state.app.shorex, reservations: reservations(state.app.shorex.reservations, action) },
    },
  });
  const { dispatch, getState } = createEpicTestStore(
    epics,
    { postJson: () => response, getJson: () => of([]) },
    reduce,
  );
  const createRequest = (departure: number, ids: number[]) => ({
    departureID: departure,
    selectedGuests: ids.map((userId) => ({ userId, weight: null })),
  });
  const transactionId = getTransactionId(getState(), createRequest(5, [1, 2]));
  dispatch(startShorexReservation({ ...createRequest(5, [1, 2]), transactionId }));
  vi.advanceTimersByTime(10_000);
  dispatch(startShorexReservation({ ...createRequest(7, [1, 2]), transactionId: "of another tour" }));
  vi.advanceTimersByTime(10_000);
  dispatch(populateUserSchedule([{ schedule: [{ type: "SHOREX", data: [{ idTourDprt: "5", bookedUsers }] }] }]));
  expect(getTransactionId(getState(), createRequest(departureID, guests)) === transactionId).toBe(isSame);
});

test("shows the reason when the ship rejects a pending excursion booking", () => {
  const reduce = (state: RootState, action: Action) => ({
    ...state,
    app: { ...state.app, shorex: { ...state.app.shorex, reservations: reservations(undefined, action) } },
  });
  const { dispatch, emitted } = createEpicTestStore(epics, { getIntl: () => intl }, reduce);
  const error = { status: { requestStatus: "DENIED" }, data: { secondaryStatusCode: "11200" } };
  dispatch(shorexReservationFailure({ departureID: "5", error }));
  expect(emitted).toEqual([[0, openErrorToastMessage(appMessages.excursionBookingTooClose.defaultMessage)]]);
});

const boat = { ...createTour("B", createDeparture(5, TEN, "11:00")), pricingImpactors: { priceIsPerEquipment: true } };
test.each([
  ["the guest has a pending booking", "CLOUD", "1", ["5"]],
  ["another guest has booked the boat for the whole party", "CLOUD", "2", ["5"]],
  ["only another guest has booked it", "CLOUD", "2", [], createTour("B", createDeparture(5, TEN, "11:00"))],
  ["the booking is pending, and the device is on the ship's network", "SHIP", "1", []],
] as const)("checks whether a departure is booked: %s", (_, network, guest, expected, offered: TourResponse = boat) => {
  const { emitted, dispatch, setState } = createEpicTestStore(epics, {
    postJson: () => of({ id: "T", type: "EXCURSIONS" }),
  });
  setState(signIn({ principal: "1" }, "CLOUD"));
  dispatch(startShorexReservation({ departureID: 5, selectedGuests: [{ userId: Number(guest), weight: null }] }));
  const pending = emitted.map(([, action]) => action).find(makeReservationPending.match);
  const state = signIn(
    { principal: "1" },
    network,
  )(withCatalogue(allCruiseShorex({}, refreshShorexSuccess([offered]))));
  const tickets = pending ? [pending.reservationTicket] : [];
  expect(selectBookedDepartureIds({ ...state, account: { ...state.account, tickets } })).toEqual(expected);
});

test("keeps the selected excursion day when past days are removed from the list", () => {
  const onDate = (date: string, selectedIndex: number) => (state: RootState) => ({
    ...state,
    app: { ...state.app, shorex: { ...state.app.shorex, selectedIndex } },
    cruise: { ...state.cruise, itinerary: [TEN, ELEVEN, "2026-03-12"].map((day) => ({ date: day })) as never },
    ship: { ...state.ship, time: { shipTimeMillis: Date.parse(`${date}T01:00Z`), shipTimeZoneOffset: 0 } },
  });
  const { emitted, setState } = createEpicTestStore(epics);
  setState(onDate(TEN, 2));
  setState(onDate(ELEVEN, 2));
  setState(onDate(ELEVEN, 0));
  setState(onDate("2026-03-12", 0));
  expect(emitted).toEqual([[0, setSelectedShorexIndex(1)]]);
});

test.each([
  ["JNU", false],
  ["SEA", true],
])("uses the departure's port for times and taxes on a day with two ports: %s", (portCode, isTaxed) => {
  const itinerary = ["JNU", "SEA"].map((code) => ({ date: TEN, portCode: code }));
  const state = { ...initialState, cruise: { ...initialState.cruise, itinerary } };
  const departure = { dateDprt: parseIsoUtc(TEN), portCode };
  expect(selectDepartureItineraryDay(state, departure)?.portCode).toBe(portCode);
  expect(selectPortIsTaxed(state, departure)).toBe(isTaxed);
});

test("uses the ship's own excursion ids in the cart within 72 hours of the voyage", () => {
  const state = {
    ...onBoard(initialState),
    app: { ...initialState.app, featureFlags: { SHOREX_72_HOURS: true } },
    ship: { ...initialState.ship, time: { shipTimeMillis: Date.parse("2026-03-09T12:00Z"), shipTimeZoneOffset: 0 } },
  } as RootState;
  const times = allCruiseShorex(
    {},
    refreshShorexSuccess([createTour("A", createDeparture(1, TEN, "09:30"), createDeparture(2, TEN, "13:00"))]),
  );
  const later = selectExcursionForRoute(
    { ...state, cruise: { ...state.cruise, allCruiseShorex: times } },
    { match: { params: { departureID: "2" } } },
  );
  expect(later && toExcursionCartItems(state, later, party, [goes, stays], [free, free])).toMatchObject([
    { guestId: "1", type: "EXCURSION_CUTOFF", idTourDprt: 2 },
  ]);
});

test("loads the URLs of the excursion pictures page by page", () => {
  const anchorSearch = ({ offset = "" }) => `search?o=${offset}`;
  const paths: string[] = [];
  const getContentJson = (path: string) => {
    paths.push(path);
    const offset = Number(path.split("=")[1]);
    return of({ results: [], page: { offset, pageSize: 1000, total: 2500 } });
  };
  const { dispatch } = createEpicTestStore(epics, { anchorSearch, getContentJson, getJson: () => EMPTY } as never);
  dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: [] }));
  dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: ["A"] }));
  vi.advanceTimersByTime(1000);
  expect(paths).toEqual(["search?o=", "search?o=1000", "search?o=2000"]);
});

test.each([
  ["no response yet", NEVER, undefined],
  ["response with a picture", of({ results: [createPicture("A")] }), "A.svg"],
  ["response without a picture", of({ results: [] }), null],
  ["failed request", throwError(() => ({ message: "No Network" })), null],
])("stores the URL of a tour's picture, or null if it has none: %s", (_, response, expected) => {
  const reduce = (state: RootState, action: Action) => ({
    ...state,
    app: { ...state.app, shorex: { ...state.app.shorex, images: images(state.app.shorex.images, action) } },
  });
  const dependencies = { anchorSearch: () => "search", getContentJson: () => response };
  const { dispatch, getState } = createEpicTestStore(epics, dependencies as never, reduce);
  dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: ["A"] }));
  expect(getState().app.shorex.images.sources.A).toBe(expected);
});

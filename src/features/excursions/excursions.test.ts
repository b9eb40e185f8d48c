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
import { getExcursionErrorMessage } from "#state/rules/bookingRefusals";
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
  refreshShorexSuccess,
  startShorexReservation,
  type TourResponse,
} from "./actions";
import {
  excursionTotalPrice,
  getTransactionId,
  submitExcursionBooking,
  validateExcursionBooking,
} from "./booking/bookingRules";
import { hasConflictingExcursion } from "./booking/hasConflictingExcursion";
import { toExcursionCartItems } from "./booking/toExcursionCartItems";
import { hasBookableDeparture } from "./catalogue/bookable";
import { sortCatalogue } from "./catalogue/catalogueRules";
import { findBoldClasses } from "./details/boldClasses";
import { epics } from "./epics";
import { allCruiseShorex, images, reservations, shorexImagesActions } from "./reducers";
import { selectBookedDepartureIds, selectExcursionForRoute, selectShorexImage } from "./selectors";

const tour = (nbrTour: string, ...departures: object[]): TourResponse => ({
  nbrTour,
  topSellingPoint1: "Whales",
  topSellingPoint2: "Ice",
  topSellingPoint4: "Lost",
  excursionDepartures: departures,
});
const at = (idTourDprt: number, dateDprt: string, timeDprt?: string) => ({ idTourDprt, dateDprt, timeDprt });
const idsOf = (days: RootState["cruise"]["allCruiseShorex"]) =>
  Object.fromEntries(Object.entries(days).map(([date, day]) => [date, Object.keys(day)]));

test("a tour has an entry for each departure, all under the day of the first", () => {
  const block = { ...at(2, "2026-03-11", "00:07"), idBlockMgmt: 7 };
  const days = allCruiseShorex({}, refreshShorexSuccess([tour("A", at(1, "2026-03-10", "09:30"), block)]));
  expect(idsOf(days)).toEqual({ "2026-03-10": ["1", "7"] });
  const [first, second] = Object.values(days["2026-03-10"] ?? {}) as [Excursion, Excursion];
  expect(first.sellingPoints).toEqual(["Whales", "Ice"]);
  expect(first.departure).toMatchObject({ militaryHour: "09", uiTextTime: "9:30 AM", atYourLeisure: false });
  expect(second.departure).toMatchObject({ uiTextTime: appMessages.atYourLeisure, atYourLeisure: true });
  expect(second.departure).not.toHaveProperty("militaryHour");
  const single = { nbrTour: "B", excursionDepartures: at(3, "2026-03-10") };
  expect(idsOf(allCruiseShorex({}, refreshShorexSuccess([single])))).toEqual({ "2026-03-10": ["3"] });
});

test("a tour without a number doesn't take the page down", () => {
  expect(selectShorexImage(initialState, undefined)).toEqual({ src: null, fallbackSource: null, isAwaited: false });
});

const [TEN, ELEVEN] = ["2026-03-10", "2026-03-11"];
const newTour = tour("N", at(9, TEN));
test.each<[string, Action, object]>([
  ["the whole voyage replaces its days", refreshShorexSuccess([newTour]), { [TEN]: ["9"], [ELEVEN]: ["2"] }],
  ["nothing at all changes nothing", refreshShorexSuccess([]), { [TEN]: ["1"], [ELEVEN]: ["2"] }],
  ["a range adds", fetchShorexByDateRangeSuccess([newTour]), { [TEN]: ["1", "9"], [ELEVEN]: ["2"] }],
  ["a day may be empty", refreshShorexByDateSuccess({ shorex: [], date: TEN }), { [TEN]: [], [ELEVEN]: ["2"] }],
])("the catalogue: %s", (_, action, expected) => {
  const before = allCruiseShorex({}, refreshShorexSuccess([tour("A", at(1, TEN)), tour("B", at(2, ELEVEN))]));
  expect(idsOf(allCruiseShorex(before, action))).toEqual(expected);
});

test.each([
  [{ status: 403, data: { secondaryStatusCode: "ZOVID-9001" } }, "pinLock"],
  [{ status: 403, data: { secondaryStatusCode: "11100" } }, "excursionBookingGenericError"],
  [{ data: { secondaryStatusCode: "11100" } }, "submissionError"],
  [{ status: { requestStatus: "DENIED" }, data: { secondaryStatusCode: "11201" } }, "excursionAlreadyBooked"],
  [{ status: 409, data: { secondaryStatusCode: 11104 } }, "excursionBookingNoSpaceLeft"],
  [{ status: 500 }, "excursionBookingGenericError"],
] as const)("a refused booking %j is told as %s", (error, name) => {
  expect(getExcursionErrorMessage(error)).toBe(appMessages[name]);
});

const ticket = (type: string) =>
  makeReservationPending({ reservationTicket: { id: "T", type, status: "PENDING" } as ReservationTicket });
const asked = reservations(undefined, startShorexReservation({ departureID: 5 }));
const pending = reservations(asked, ticket("EXCURSIONS"));
const none = reservations(undefined, { type: "" });
test.each<[string, typeof asked, Action, object | null]>([
  ["at once", asked, shorexReservationSuccessOnship({}), { departureID: 5, pending: false, success: true }],
  ["by a ticket", asked, ticket("EXCURSIONS"), { departureID: 5, pending: true }],
  ["a table's ticket", asked, ticket("DINING"), { departureID: 5 }],
  ["later", pending, shorexReservationSuccessOffship({ departureID: "5" }), { departureID: 5, pending: false }],
  ["another one", pending, shorexReservationSuccessOffship({ departureID: "6" }), { departureID: 5, pending: true }],
  ["refused", pending, shorexReservationFailure({ departureID: "5" }), null],
  ["another refused", pending, shorexReservationFailure({ departureID: "6" }), { departureID: 5, pending: true }],
  ["nobody waits for it", none, shorexReservationSuccessOnship({}), null],
])("a booking is answered: %s", (_, state, action, expected) => {
  const { pendingReservation } = reservations(state, action);
  expect(pendingReservation && JSON.parse(JSON.stringify(pendingReservation))).toEqual(expected);
});

const party = [
  { userID: "1", firstName: "A", lastName: "B", ageCode: "A" },
  { userID: "2", firstName: "C", lastName: "B", ageCode: "C" },
];
const price = (finalPrice: number) => ({ finalPrice }) as never;
const pricing = { isPartyPrice: false, pricingInfoArray: [price(100), price(60)] };
const heavy = { priceIsWeightDependent: true, surchargeWeightLimit: 200, surchargeAmount: 50 };
const free = { label: "", disabled: false };
const busy = { label: "", disabled: true };
const goes = { checked: true, weight: "250" };
const stays = { checked: false, weight: "250" };
test.each([
  ["adult and child, both heavy", [goes, goes], [free, free], heavy, 260],
  ["who stays pays nothing, nor for the weight", [goes, stays], [free, free], heavy, 150],
  ["who can't go any more neither", [goes, goes], [free, busy], heavy, 150],
  ["as heavy as the limit", [{ ...goes, weight: "200" }, stays], [free, free], heavy, 100],
  ["the weight doesn't count", [goes, goes], [free, free], { ...heavy, priceIsWeightDependent: false }, 160],
])("the total: %s", (_, checks, options, impactors, total) => {
  expect(excursionTotalPrice(party, checks, pricing, options, impactors)).toBe(total);
});

test("the server takes days without dashes", () => {
  expect(fetchShorexByDateRange({ fromDate: "2026-05-01" }).payload).toEqual({
    fromDate: "20260501",
    toDate: undefined,
  });
});

test("a booking names those who go, their weights and the surcharge", () => {
  const excursion = {
    pricingImpactors: heavy,
    excursionDepartures: [
      { ...at(5, TEN, "09:30"), atYourLeisure: false, uiTextTime: "9:30 AM" },
      { ...at(6, TEN, "00:07"), atYourLeisure: true, uiTextTime: appMessages.atYourLeisure },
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

  // Nothing of the night before is in its way.
  submitExcursionBooking(excursion, party, false)({ ...values, departure: "6" }, dispatch as never, props);
  expect(dispatched[2]).toMatchObject({ departureID: 6, dep: undefined });
});

const { excursionWeightLimitExceeded, guestWeightRequired, mustEnterNumber, selectAtLeastOneGuest } = appMessages;
test.each([
  ["nobody", [stays], free, { guests: selectAtLeastOneGuest }],
  ["nobody who can go", [goes, stays], busy, { guests: selectAtLeastOneGuest }],
  ["nobody can go at all", [goes], busy, {}],
  ["no weight", [{ checked: true }], free, { guests: [{ weight: guestWeightRequired }] }],
  ["no number", [{ checked: true, weight: "much" }], free, { guests: [{ weight: mustEnterNumber }] }],
  ["too heavy", [{ checked: true, weight: "301" }], free, { guests: [{ weight: excursionWeightLimitExceeded }] }],
  ["as heavy as allowed", [{ checked: true, weight: "300" }], free, {}],
  ["fine", [goes, { ...stays, weight: "900" }], free, {}],
])("a booking is checked: %s", (_, guests, option, errors) => {
  const props = { excursion: { maxWeightAllowed: 300 }, partyCheckboxValues: [option, free] };
  expect(validateExcursionBooking({ guests, termsAndConditions: true }, props)).toEqual(errors);
});

const kayaks = (time: string, more = {}) => [
  { dateDprt: TEN, timeDprt: time, duration: 3, bookedUsers: ["1"], ...more },
];
test.each([
  ["begins within the break", "13:30", kayaks("10:00"), true],
  ["begins right after the break", "13:45", kayaks("10:00"), false],
  ["lies around it", "09:00", kayaks("10:00", { duration: 0.5 }), true],
  ["ends within it", "07:30", kayaks("10:00"), true],
  ["somebody else's", "10:00", kayaks("10:00", { bookedUsers: ["2"] }), false],
  ["at their leisure", "00:30", kayaks("00:07"), false],
  ["when the guest likes", "00:07", kayaks("01:00"), false],
  ["the catalogue knows how long", "12:00", kayaks("10:00", { duration: undefined, idBlockMgmt: 7 }), true],
])("another excursion is too close: %s", (_, time, booked, isTooClose) => {
  const departure = { ...at(5, TEN, time), nbrDuration: 2 };
  const known = { [TEN as string]: { 7: { departure: { nbrDuration: 4 } } } } as never;
  const other = { departure: { ...departure, idTourDprt: 4, timeDprt: "23:00" }, excursionDepartures: [departure] };
  expect(hasConflictingExcursion({ departure, excursionDepartures: [] }, booked, 5, "1", known)).toBe(isTooClose);
  expect(hasConflictingExcursion(other, booked, "5", "1", known)).toBe(isTooClose);
});

test("what can be booked comes first, then what costs more, then what lasts longer", () => {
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
  ["open", [], "2026-03-09", true],
  ["booked", ["1"], "2026-03-09", false],
  ["on the last day", [], TEN, false],
])("a tour can be booked: %s", (_, booked, today, isOpen) => {
  const excursion = {
    departure: { dateDprt: parseIsoUtc(TEN) },
    excursionDepartures: [{ idTourDprt: 1, okToBook: true }],
  };
  const dates = { today: parseIsoUtc(`${today}T10:00`), disembarkDate: parseIsoUtc(TEN) };
  expect(hasBookableDeparture(excursion, booked, dates)).toBe(isOpen);
});

test("a description's own styles say what is bold", () => {
  const html = "<style>.a, p.b-1 { color: red; font-weight: 700 } .c { font-weight: 400 }</style><p class=b-1>Hi</p>";
  expect(findBoldClasses(html)).toEqual(["a", "b-1"]);
});

const withCatalogue = (allCruiseShorex: RootState["cruise"]["allCruiseShorex"]) => ({
  ...initialState,
  cruise: { ...initialState.cruise, allCruiseShorex },
});
test("a link without a date finds its excursion", () => {
  const state = withCatalogue(allCruiseShorex({}, refreshShorexSuccess([tour("A", at(1, TEN, "09:30"))])));
  const found = selectExcursionForRoute(state, { match: { params: { departureID: "1" } } });
  expect(found?.departure.timeDprt?.toISO()).toBe("2026-03-10T09:30:00.000Z");
  expect(selectExcursionForRoute(state, { match: { params: { departureID: "2" } } })).toBeUndefined();
});

test("on board the tours that the booking offered don't count: they have other numbers and prices there", () => {
  const offered = { ...tour("A", at(1, TEN, "09:30")), isPreCruise: true };
  const state = withCatalogue(allCruiseShorex({}, refreshShorexSuccess([offered])));
  const isFound = (network: "SHIP" | "CLOUD") =>
    !!selectExcursionForRoute(
      { ...state, app: { ...state.app, network } },
      { match: { params: { departureID: "1" } } },
    );
  expect([isFound("CLOUD"), isFound("SHIP")]).toEqual([true, false]);
});

const picture = (name: string, ref = "a") =>
  ({ name, data: { image: { ref } }, files: { a: { path: `${name}.svg` } } }) as unknown as ContentRecord;
test("the first page of stand-by pictures takes the place of the former ones", () => {
  const { fetchFallbackShorexImageUrlsSuccess, fetchShorexImageUrlsSuccess } = shorexImagesActions;
  const start = images(undefined, fetchFallbackShorexImageUrlsSuccess([picture("x")], true));
  const first = images(start, fetchFallbackShorexImageUrlsSuccess([picture("y"), picture("z", "gone")], true));
  expect(images(first, fetchFallbackShorexImageUrlsSuccess([picture("w")], false)).fallbacks).toEqual([
    "y.svg",
    "w.svg",
  ]);
  expect(images(first, fetchShorexImageUrlsSuccess([picture("A"), picture("B", "gone")])).sources).toEqual({
    A: "A.svg",
  });
});

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-03-01T12:00Z") }));
afterEach(() => void vi.useRealTimers());

const signedIn = (change: Partial<RootState["account"]["user"]>, network: "SHIP" | "CLOUD") => (state: RootState) => ({
  ...state,
  account: {
    ...state.account,
    user: { ...state.account.user, token: "t", ...change },
    cruiseBookings: [{ bookingNumber: "Q/1", shipCode: "QP", sailDate: "20260310", disembarkationDate: "20260317" }],
  },
  app: { ...state.app, network },
});

test("each guest is served by the calls for where they are", () => {
  const paths: string[] = [];
  const getJson = (path: string) => {
    paths.push(path);
    return throwError(() => ({ status: 404 }));
  };
  const ashore = createEpicTestStore(epics, { getJson });
  ashore.setState(signedIn({}, "CLOUD"));
  ashore.dispatch(refreshShorexByDate({ date: TEN }));
  ashore.dispatch(getPreCruiseExcursionsAction());
  const booking = "/excursions/v1.0.0/tour/companyCode/QMR/booking/Q%2F1";
  expect(paths.splice(0)).toEqual([`${booking}?serviceDate=20260310`, booking]);
  const types = ashore.emitted.map(([, { type }]) => type);
  expect(types).toContain(refreshShorexByDateSuccess.type);
  expect(types).toContain(populateShorexFromSchedule.type);
  expect(types).not.toContain("shorex/refreshFailure");

  const onBoard = createEpicTestStore(epics, { getJson });
  onBoard.setState(signedIn({ principal: "7&8" }, "SHIP"));
  onBoard.dispatch(refreshShorexByDate({ date: TEN }));
  onBoard.dispatch(getShorexByDepartureId("../1"));
  expect(paths).toEqual([
    "/excursions/v1.0.0/tour?serviceDate=20260310&accountId=7%268",
    "/excursions/v1.0.0/departure/..%2F1",
  ]);
  expect(onBoard.emitted.map(([, { type }]) => type)).toContain("shorex/refreshFailure");
});

const ashore = signedIn({}, "CLOUD");
const onBoard = signedIn({ principal: "1" }, "SHIP");
test.each([
  ["an empty day", ashore, onBoard, refreshShorexByDate({ date: TEN }), { status: 404 }],
  ["a day", ashore, onBoard, refreshShorexByDate({ date: TEN }), undefined],
  ["the whole voyage", ashore, onBoard, getPreCruiseExcursionsAction(), undefined],
  ["a day of the ship", onBoard, ashore, refreshShorexByDate({ date: TEN }), undefined],
])("a late answer doesn't count where the guest isn't any more: %s", (_, before, after, action, error) => {
  const answer = new Subject<TourResponse[]>();
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { getJson: () => answer });
  setState(before);
  dispatch(action);
  setState(after);
  if (error) answer.error(error);
  else answer.next([newTour]);
  const types = emitted.map(([, { type }]) => type);
  expect(types).not.toContain(refreshShorexByDateSuccess.type);
  expect(types).not.toContain(refreshShorexSuccess.type);
});

test("a page that waits for its day isn't told that another search is over", () => {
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
const refused = throwError(() => ({ status: 409, data: { secondaryStatusCode: "11100" } }));
const lost = throwError(() => ({ message: "Failed to fetch" }));
test.each([
  ["waits", "/shorex/5/book", of({ lastTransactionId: 1 }), ["/shorex/5/confirm"]],
  ["has gone on", "/dining", of({ lastTransactionId: 1 }), []],
  // Somebody else of the party may have booked it.
  ["was refused", "/shorex/5/book", refused, [IN_FORM, REFRESH]],
  // Where the form may already stand for another tour.
  ["was refused and has gone on", "/shorex/6/book", refused, [IN_TOAST, REFRESH]],
  ["is in the schedule although the answer was lost", "/shorex/5/book", lost, ["/shorex/5/confirm"], ["1", "2"]],
  ["is there seconds later", "/shorex/5/book", lost, ["/shorex/5/confirm"], ["1"], ["1", "2"]],
  ["is there alone", "/shorex/5/book", lost, [IN_FORM, REFRESH], ["1"]],
])("a booking is answered to a guest who %s", (_, pathname, answer, expected, ...looks: string[][]) => {
  const answers$ = new Subject();
  const postJson = () => answers$.pipe(mergeMap(() => answer));
  const getJson = () => {
    const bookedUsers = looks.length > 1 ? looks.shift() : looks[0];
    return of([{ schedule: [{ type: "SHOREX", data: [{ idTourDprt: "5", bookedUsers }] }] }]);
  };
  const { dispatch, emitted, setState } = createEpicTestStore(epics, { postJson, getJson });
  const goTo = (page: string) =>
    setState((state) => ({ ...onBoard(state), router: { location: { pathname: page } } as RootState["router"] }));
  goTo("/shorex/5/book");
  const selectedGuests = [1, 2].map((userId) => ({ userId, weight: null }));
  dispatch(startShorexReservation({ departureID: 5, selectedGuests }));
  goTo(pathname);
  answers$.next(null);
  vi.advanceTimersByTime(10_000);
  const paths = emitted.flatMap(([, { type, payload }]: [number, Action & { payload?: { args?: [string] } }]) =>
    type === REFRESH || type === IN_FORM || type === IN_TOAST ? type : (payload?.args?.[0] ?? []),
  );
  expect(paths).toEqual(expected);
});

test("what is booked at once ashore isn't sold again, and the schedule is asked for it", () => {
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
  ["nobody has answered", lost, 5, [1, 2], true],
  ["it never left the phone the second time", throwError(() => ({ message: "No Network" })), 5, [1, 2], true],
  ["it was refused", refused, 5, [1, 2], false],
  ["it was booked", of({ lastTransactionId: 1 }), 5, [1, 2], false],
  ["it was taken on for later", of({ id: "T", type: "EXCURSIONS" }), 5, [1, 2], false],
  ["somebody stays", lost, 5, [1], false],
  ["another time is chosen", lost, 6, [1, 2], false],
])("a booking is sent again as the same request: %s", (_, answer, departureID, guests, isSame) => {
  const reduce = (state: RootState, action: Action) => ({
    ...state,
    app: {
      ...state.app,
      shorex: { ...state.app.shorex, reservations: reservations(state.app.shorex.reservations, action) },
    },
  });
  const { dispatch, getState } = createEpicTestStore(epics, { postJson: () => answer, getJson: () => of([]) }, reduce);
  const ask = (departure: number, ids: number[]) => ({
    departureID: departure,
    selectedGuests: ids.map((userId) => ({ userId, weight: null })),
  });
  const transactionId = getTransactionId(getState(), ask(5, [1, 2]));
  dispatch(startShorexReservation({ ...ask(5, [1, 2]), transactionId }));
  vi.advanceTimersByTime(10_000);
  dispatch(startShorexReservation({ ...ask(7, [1, 2]), transactionId: "of another tour" }));
  vi.advanceTimersByTime(10_000);
  expect(getTransactionId(getState(), ask(departureID, guests)) === transactionId).toBe(isSame);
});

test("whose booking is refused later is told why", () => {
  const reduce = (state: RootState, action: Action) => ({
    ...state,
    app: { ...state.app, shorex: { ...state.app.shorex, reservations: reservations(undefined, action) } },
  });
  const { dispatch, emitted } = createEpicTestStore(epics, { getIntl: () => intl }, reduce);
  const error = { status: { requestStatus: "DENIED" }, data: { secondaryStatusCode: "11200" } };
  dispatch(shorexReservationFailure({ departureID: "5", error }));
  expect(emitted).toEqual([[0, openErrorToastMessage(appMessages.excursionBookingTooClose.defaultMessage)]]);
});

const boat = { ...tour("B", at(5, TEN, "11:00")), pricingImpactors: { priceIsPerEquipment: true } };
test.each([
  ["what the ship decides later", "CLOUD", "1", ["5"]],
  ["the party's boat", "CLOUD", "2", ["5"]],
  ["a place of somebody else", "CLOUD", "2", [], tour("B", at(5, TEN, "11:00"))],
  ["on the ship's network the schedule tells", "SHIP", "1", []],
] as const)("a departure is taken: %s", (_, network, guest, expected, offered: TourResponse = boat) => {
  const { emitted, dispatch, setState } = createEpicTestStore(epics, {
    postJson: () => of({ id: "T", type: "EXCURSIONS" }),
  });
  setState(signedIn({ principal: "1" }, "CLOUD"));
  dispatch(startShorexReservation({ departureID: 5, selectedGuests: [{ userId: Number(guest), weight: null }] }));
  const pending = emitted.map(([, action]) => action).find(makeReservationPending.match);
  const state = signedIn(
    { principal: "1" },
    network,
  )(withCatalogue(allCruiseShorex({}, refreshShorexSuccess([offered]))));
  const tickets = pending ? [pending.reservationTicket] : [];
  expect(selectBookedDepartureIds({ ...state, account: { ...state.account, tickets } })).toEqual(expected);
});

test("a chosen day stays chosen when the days before it are over; who looks at today still does", () => {
  const on = (date: string, selectedIndex: number) => (state: RootState) => ({
    ...state,
    app: { ...state.app, shorex: { ...state.app.shorex, selectedIndex } },
    cruise: { ...state.cruise, itinerary: [TEN, ELEVEN, "2026-03-12"].map((day) => ({ date: day })) as never },
    ship: { ...state.ship, time: { shipTimeMillis: Date.parse(`${date}T01:00Z`), shipTimeZoneOffset: 0 } },
  });
  const { emitted, setState } = createEpicTestStore(epics);
  setState(on(TEN, 2));
  setState(on(ELEVEN, 2));
  setState(on(ELEVEN, 0));
  setState(on("2026-03-12", 0));
  expect(emitted).toEqual([[0, setSelectedShorexIndex(1)]]);
});

test("the cart gets the time that was chosen, in the last days by the ship's number", () => {
  const state = {
    ...onBoard(initialState),
    app: { ...initialState.app, featureFlags: { SHOREX_72_HOURS: true } },
    ship: { ...initialState.ship, time: { shipTimeMillis: Date.parse("2026-03-09T12:00Z"), shipTimeZoneOffset: 0 } },
  } as RootState;
  const times = allCruiseShorex({}, refreshShorexSuccess([tour("A", at(1, TEN, "09:30"), at(2, TEN, "13:00"))]));
  const later = selectExcursionForRoute(
    { ...state, cruise: { ...state.cruise, allCruiseShorex: times } },
    { match: { params: { departureID: "2" } } },
  );
  expect(later && toExcursionCartItems(state, later, party, [goes, stays], [free, free])).toMatchObject([
    { guestId: "1", type: "EXCURSION_CUTOFF", idTourDprt: 2 },
  ]);
});

test("pictures come page by page", () => {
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
  ["isn't known yet", NEVER, undefined],
  ["has come", of({ results: [picture("A")] }), "A.svg"],
  ["isn't there", of({ results: [] }), null],
  ["can't be asked for", throwError(() => ({ message: "No Network" })), null],
])("a picture is stood in for only where a tour has none: it %s", (_, answer, expected) => {
  const reduce = (state: RootState, action: Action) => ({
    ...state,
    app: { ...state.app, shorex: { ...state.app.shorex, images: images(state.app.shorex.images, action) } },
  });
  const dependencies = { anchorSearch: () => "search", getContentJson: () => answer };
  const { dispatch, getState } = createEpicTestStore(epics, dependencies as never, reduce);
  dispatch(shorexImagesActions.fetchShorexImageUrls({ tourIds: ["A"] }));
  expect(getState().app.shorex.images.sources.A).toBe(expected);
});

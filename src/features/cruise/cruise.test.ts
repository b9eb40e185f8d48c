import { DateTime } from "luxon";
import { of, Subject } from "rxjs";
import { expect, test, vi } from "vitest";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { fetchBookingVoyageAction, getParty, refreshUserData } from "#state/actions/account";
import { appResume, appStart, voyageChangeReset } from "#state/actions/app";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { UserRecord } from "#state/types/account";
import { calls } from "./bookings/api";
import { isSyncRestart, onBookingSyncSuccess } from "./bookings/onBookingSyncSuccess";
import { getCarouselCategory } from "./carousels/carouselImageAlt";
import { mapMarketingCards } from "./carousels/marketingCards";
import { getGreetingKey, getMsToNextHour } from "./home/getGreetingKey";
import type { HomeRecord } from "./home/homeContent";
import { homepageActions, homepageReducer } from "./home/reducers";
import { calls as itineraryCalls } from "./itinerary/api";

const createBooking = (shipName: string) => ({
  bookingNumber: "QPC402",
  shipCode: "QP",
  shipName,
  sailDate: "20260401",
  disembarkationDate: "20260408",
});
const storedBooking = createBooking("Quillmar Pellaven");
const state: RootState = {
  ...initialState,
  account: { ...initialState.account, cruiseBookings: [storedBooking] },
  ship: { ...initialState.ship, code: "QP" },
};

const createBookingWithoutShipName = (shipCode: string) => ({ ...storedBooking, shipCode, shipName: undefined });

test.each<[string, UserRecord, string | null | undefined]>([
  ["the same voyage", { shipCode: "QP", details: { bookings: [storedBooking] } }, undefined],
  [
    "the same voyage without the ship's name",
    { details: { bookings: [createBookingWithoutShipName("QP")] } },
    undefined,
  ],
  ["another ship without a name", { details: { bookings: [createBookingWithoutShipName("QI")] } }, "QI"],
  ["a voyage on an unknown ship", { details: { bookings: [createBookingWithoutShipName("")] } }, undefined],
  ["a guest without a current ship", { details: { bookings: [storedBooking] } }, undefined],
  ["another ship in the guest's data", { shipCode: "QB", details: { bookings: [storedBooking] } }, "QB"],
  ["the same voyage on another ship", { details: { bookings: [createBooking("Quillmar Ilvarre")] } }, "QI"],
  ["no more bookings", { details: { bookings: [] } }, null],
])("resets the state after a booking sync only if the ship or voyage changed: %s", (_, user, newShip) => {
  vi.setSystemTime(new Date("2026-03-10T10:00:00Z"));
  const actions = onBookingSyncSuccess(user, state);
  expect(actions.at(-1)).toMatchObject({ type: "UPDATE_USER_DATA", user });
  expect(actions.some(({ type }) => type === "voyageChangeReset")).toBe(newShip !== undefined);
  const ship = actions.find(({ type }) => type === "UPDATE_ACTIVE_SHIP");
  if (newShip) expect(ship).toMatchObject({ shipData: { code: newShip } });
  else expect(ship).toBeUndefined();
  // The `appStart` at the end of a reset must not load the bookings again.
  expect(actions.filter(isSyncRestart)).toHaveLength(newShip === undefined ? 0 : 1);
  vi.useRealTimers();
});

test.each([
  ["QB", true],
  ["QP", false],
  [undefined, false],
])("checks whether a sync on the ship QP resets stored data from the ship %s: %s", (shipCode, isReset) => {
  vi.setSystemTime(new Date("2026-03-10T10:00:00Z"));
  const { account } = state;
  const onBoard = { ...state, account: { ...account, user: { ...account.user, shipCode } } };
  const types = onBookingSyncSuccess({ shipCode: "QP", details: { bookings: [storedBooking] } }, onBoard).map(
    ({ type }) => type,
  );
  expect(types.includes("voyageChangeReset")).toBe(isReset);
  vi.useRealTimers();
});

test.each<[string, Partial<RootState["account"]>, boolean]>([
  ["keeps the state if no voyage was stored", {}, false],
  ["resets the state if a voyage was stored", { bookingVoyage: [{ bookingNumber: "QPC402" }] }, true],
])("a booking sync without a voyage %s", (_, account, isReset) => {
  const between = { ...initialState, account: { ...initialState.account, ...account } };
  const types = onBookingSyncSuccess({ details: { bookings: [] } }, between).map(({ type }) => type);
  expect(types.includes("voyageChangeReset")).toBe(isReset);
});

test.each([
  ["evening of the last day", "2026-04-09T01:00:00Z", -8],
  ["morning after the last day", "2026-04-08T22:00:00Z", 10],
])("uses ship time to find the next voyage on the %s", (_, now, offsetHours) => {
  vi.setSystemTime(new Date(now));
  const time = { shipTimeMillis: Date.now(), shipTimeZoneOffset: offsetHours * 3_600_000 };
  const types = onBookingSyncSuccess(
    { details: { bookings: [storedBooking] } },
    { ...state, ship: { ...state.ship, time } },
  );
  expect(types.map(({ type }) => type)).toEqual(["UPDATE_USER_DATA"]);
  vi.useRealTimers();
});

test.each([
  [["2026-02-01", "2026-02-08"], true],
  [["2026-03-31", "2026-04-01", "2026-04-08"], false],
  [[], false],
])("checks whether a sync replaces a stored itinerary with the days %j: %s", (dates, isReset) => {
  vi.setSystemTime(new Date("2026-03-10T10:00:00Z"));
  const itinerary = dates.map((date) => ({ date, portCode: "SEA" }));
  const { account } = state;
  const ashore = { ...state, account: { ...account, itinerary, user: { ...account.user, token: "t" } } };
  const types = onBookingSyncSuccess({ details: { bookings: [storedBooking] } }, ashore).map(({ type }) => type);
  expect(types.includes("voyageChangeReset")).toBe(isReset);
  vi.useRealTimers();
});

test("loads the schedule after a booking sync only if the guest has a new id on the ship", () => {
  const { account } = state;
  const onShip = { ...state, account: { ...account, user: { ...account.user, principal: "7" } } };
  const typesAfterSync = [undefined, "7", "8"].map((principal) =>
    onBookingSyncSuccess({ principal, shipCode: "QP" }, onShip).map(({ type }) => type),
  );
  expect(typesAfterSync).toEqual([
    ["UPDATE_USER_DATA"],
    ["UPDATE_USER_DATA"],
    ["UPDATE_USER_DATA", "START_SCHEDULE_REFRESH"],
  ]);
});

test("keeps the stored voyage if the response to a booking sync is empty", () => {
  const { dispatch, emitted, setState } = createEpicTestStore(calls, { putJson: () => of(204) });
  const user = { ...state.account.user, token: "t", tollardId: "88" };
  setState(() => ({ ...state, account: { ...state.account, user } }));
  dispatch(refreshUserData());
  const types = emitted.map(([, { type }]) => type);
  expect(types).toEqual(["START_WAITING_FOR", "error/epicError", "DONE_WAITING_FOR"]);
});

test("syncs the bookings once if several events trigger the sync within seconds", () => {
  vi.useFakeTimers({ now: new Date("2026-03-10T10:00:00Z") });
  const putJson = vi.fn(() => of({ shipCode: "QP", details: { bookings: [storedBooking] } }));
  const { dispatch, setState } = createEpicTestStore(calls, { putJson });
  const user = { ...state.account.user, token: "t", tollardId: "88" };
  setState(() => ({ ...state, account: { ...state.account, user } }));
  for (const trigger of [appStart(), appResume(), refreshUserData()]) {
    dispatch(trigger);
    vi.advanceTimersByTime(1500);
  }
  expect(putJson).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

test.each([
  [[{ userID: "7", firstName: "Ada", lastName: "A" }], "GET_PARTY_SUCCESS"],
  [[], "REFRESH_TOKEN"],
  [null, "REFRESH_TOKEN"],
])("dispatches the right action after the party response %j: %s", (party, type) => {
  const { dispatch, emitted, setState } = createEpicTestStore(calls, { getJson: () => of(party) });
  setState(({ account, ...others }) => ({
    ...others,
    account: { ...account, user: { ...account.user, principal: "7" } },
  }));
  dispatch(getParty());
  expect(emitted.map(([, action]) => action.type)).toContain(type);
});

test("ignores the previous voyage's party if it arrives after the voyage has changed", () => {
  const response$ = new Subject();
  const { dispatch, emitted, setState } = createEpicTestStore(calls, { getJson: () => response$ });
  setState(({ account, ...others }) => ({
    ...others,
    account: { ...account, user: { ...account.user, principal: "7" } },
  }));
  dispatch(getParty());
  dispatch(voyageChangeReset());
  response$.next([{ userID: "7", firstName: "Ada", lastName: "A" }]);
  expect(emitted.map(([, action]) => action.type)).not.toContain("GET_PARTY_SUCCESS");
});

test("loads the party and the itinerary again as soon as the ship has given the guest a new id", () => {
  vi.useFakeTimers();
  const getJson = vi.fn(() => of([]));
  const { dispatch, setState } = createEpicTestStore([...calls, ...itineraryCalls], { getJson });
  const requestParty = (principal: string) => {
    getJson.mockClear();
    setState(({ account, app }) => ({
      ...state,
      app: { ...app, network: "SHIP" },
      account: { ...account, user: { ...account.user, principal } },
    }));
    dispatch(getParty());
    vi.advanceTimersByTime(500);
    return getJson.mock.calls.map(([path]: string[]) => path);
  };
  expect(requestParty("7")).toEqual(["/guest/v1.0.0/user/7/party", "/guest/v1.0.0/user/7/itinerary"]);
  expect(requestParty("8")).toEqual(["/guest/v1.0.0/user/8/party", "/guest/v1.0.0/user/8/itinerary"]);
  expect(requestParty("8")).toEqual([]);
  vi.useRealTimers();
});

test("loads the guests of the next voyage right after those of the previous one", () => {
  vi.useFakeTimers({ now: new Date("2026-03-10T10:00:00Z") });
  const getJson = vi.fn(() => of([]));
  const { dispatch, setState } = createEpicTestStore(calls, { getJson });
  for (const bookingNumber of ["QPC402", "QPC777"]) {
    const cruiseBookings = [{ ...storedBooking, bookingNumber, voyageId: "V" }];
    setState(({ app }) => ({
      ...state,
      app: { ...app, network: "CLOUD" },
      account: { ...state.account, cruiseBookings },
    }));
    dispatch(fetchBookingVoyageAction());
    vi.advanceTimersByTime(500);
  }
  const getPath = (bookingNumber: string) => [`/guest/v1.0.0/${bookingNumber}/V/bookingVoyage`, expect.anything()];
  expect(getJson.mock.calls).toEqual([getPath("QPC402"), getPath("QPC777")]);
  vi.useRealTimers();
});

test.each([
  ["04:59", "goodEvening", 1],
  ["05:00", "goodMorning", 60],
  ["11:59", "goodMorning", 1],
  ["12:00", "goodAfternoon", 60],
  ["16:30", "goodAfternoon", 30],
  ["17:00", "goodEvening", 60],
])("returns the greeting at %s: %s (valid for at least %i min)", (time, greeting, minutes) => {
  const clock = DateTime.fromISO(`2026-03-10T${time}`, { zone: "utc" });
  expect(getGreetingKey(clock.hour)).toBe(greeting);
  expect(getMsToNextHour(clock)).toBe(minutes * 60_000);
});

test.each([
  ["Dining and drinks", "dining"],
  ["Ports", "default"],
  [null, "default"],
])("finds the category of a carousel with the title %j: %s", (title, category) => {
  expect(getCarouselCategory(title)).toBe(category);
});

const createHomeRecord = (name: string, data: HomeRecord["data"]) => ({ name, data }) as HomeRecord;

test("updates the home page content for each phase of a cruise", () => {
  const { fetchHomeConfigSuccess } = homepageActions.homeConfigActions;
  const { setCopyBlock } = homepageActions.copyBlockActions;
  const section = { name: "Ports", sectionItems: [{ label: "Sitka", link: "/sitka", image: { ref: "a" } }] };
  const file = { id: "a", name: "a.svg", mimeType: "", path: "files/a.svg" };
  const both = createHomeRecord("both", {
    active: true,
    category: ["PRE_CRUISE", "ON_CRUISE"],
    sectionContent: [section],
  });
  const off = createHomeRecord("off", { active: false, category: ["PRE_CRUISE"] });
  const withBlock = createHomeRecord("block", {
    active: true,
    category: ["ON_CRUISE"],
    copyBlock: { copyBlockTitle: "Hi" },
  });

  const filled = homepageReducer(undefined, fetchHomeConfigSuccess([{ ...both, files: { a: file } }, off]));
  expect(Object.keys(filled.config)).toEqual(["ON_CRUISE"]);
  expect(filled.config.ON_CRUISE?.content?.[0]?.items).toEqual([
    { label: "Sitka", link: "/sitka", image: { src: "files/a.svg", altText: "Sitka" } },
  ]);
  expect(homepageReducer(filled, fetchHomeConfigSuccess([])).config).toBe(filled.config);

  const blocks = homepageReducer(filled, setCopyBlock([withBlock, both])).copyBlock;
  expect(blocks).toEqual([{ category: ["ON_CRUISE"], copyBlockTitle: "Hi" }, { category: both.data.category }]);
  expect(homepageReducer(filled, setCopyBlock([both, withBlock])).copyBlock).toBe(filled.copyBlock);
});

test("shows the eight marketing cards with the highest priority", () => {
  const createCard = (name: string, data: object) => ({ name, data: { active: true, ...data } }) as never;
  const cards = [
    createCard("no priority", {}),
    createCard("over", { priority: "1", enddate: "2026-03-09" }),
    createCard("last day", {
      priority: "1",
      enddate: "2026-03-10",
      ctaLabel: "Go",
      ctaDestination: "https://a.example",
    }),
    createCard("off", { priority: "1", active: false }),
    ...[9, 8, 7, 6, 5, 4, 3, 2].map((priority) => createCard(String(priority), { priority: String(priority) })),
  ];
  const shown = mapMarketingCards(cards, "2026-03-10");
  expect(shown.map(({ name }) => name)).toEqual(["last day", "2", "3", "4", "5", "6", "7", "8"]);
  expect(shown[0]?.cta?.urlType).toBe("external");
});

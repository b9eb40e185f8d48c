import { NEVER } from "rxjs";
import { expect, test } from "vitest";
import type { FeatureState } from "#core/states";
import { parseIsoUtc } from "#core/time";
import { anchorSearch } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { GuestAction } from "#state/types/content";
import {
  filterOffersForGuest,
  isLastChance,
  isOfferValidAt,
  mapOffersCarouselItems,
  type OfferRecord,
} from "../carousels/offers";
import { calls } from "./api";
import { fetchHomePageContent } from "./fetchHomePageContent";
import { findActiveGuestActions } from "./guestActions";
import { selectGuestActions } from "./selectors";

const voyage = { sailDate: "20260510", disembarkationDate: "20260517" };
const threeDaysBeforeSailing = { active: "Embarkation", days: -3 };
const atDisembarkation = { active: "disembarkation" };
test.each<[GuestAction, string, boolean]>([
  [{ on: threeDaysBeforeSailing, off: atDisembarkation }, "2026-05-06T23:59", false],
  [{ on: threeDaysBeforeSailing, off: atDisembarkation }, "2026-05-07T00:00", true],
  [{ on: threeDaysBeforeSailing, off: atDisembarkation }, "2026-05-17T23:59", true],
  [{ on: threeDaysBeforeSailing, off: atDisembarkation }, "2026-05-18T00:00", false],
  [{ on: { active: "embarkation", time: "14:00" }, off: atDisembarkation }, "2026-05-10T13:59", false],
  [{ on: { active: "embarkation", time: "14:00" }, off: atDisembarkation }, "2026-05-10T14:00", true],
  [{ on: { active: "embarkation", time: "noon" }, off: atDisembarkation }, "2026-05-10T14:00", false],
])("checks whether the menu item %j is shown at %s: %s", (action, now, isShown) => {
  expect(findActiveGuestActions([action], voyage, parseIsoUtc(now))).toHaveLength(Number(isShown));
});

test.each([
  ["2026-05-22T23:59", true],
  ["2026-05-23T00:00", false],
])("checks whether a menu item is shown at %s during a 12-day voyage without an end date: %s", (now, isShown) => {
  const action = { on: threeDaysBeforeSailing, off: atDisembarkation };
  const booking = { sailDate: voyage.sailDate, voyageName: "12-Day Alaska" };
  expect(findActiveGuestActions([action], booking, parseIsoUtc(now))).toHaveLength(Number(isShown));
});

const nextVoyage = { bookingNumber: "B", shipCode: "QP", sailDate: "20260601", disembarkationDate: "20260608" };
test.each([
  ["on the last day of the cruise", "2026-05-17", [], "Statement"],
  ["during a tour on land after the cruise", "2026-05-18", [], "Fleet map"],
  ["during a tour on land if another cruise follows", "2026-05-18", [nextVoyage], "Boarding pass"],
])("shows the right menu items %s", (_, today, otherBookings, label) => {
  const { account, app, ship } = initialState;
  const onBoard = { on: { active: "embarkation" }, off: atDisembarkation };
  const beforeSailing = { on: { active: "embarkation", days: -30 }, off: { active: "embarkation" } };
  const state = {
    ...initialState,
    account: {
      ...account,
      cruiseBookings: [
        { ...voyage, bookingNumber: "A", shipCode: "QP", itineraryEndDate: "20260520" },
        ...otherBookings,
      ],
    },
    app: {
      ...app,
      guestActionConfig: {
        guestAction: {
          HAS_BOOKING: {
            1: [
              { label: "Statement", ...onBoard },
              { label: "Boarding pass", ...beforeSailing },
            ],
          },
          NO_BOOKING: { 2: [{ label: "Fleet map" }] },
        },
      },
    },
    ship: { ...ship, time: { shipTimeMillis: Date.parse(`${today}T12:00Z`), shipTimeZoneOffset: 0 } },
  } as RootState;
  expect(selectGuestActions(state).map((action) => action.label)).toEqual([label]);
});

const groups = [
  { name: "on", type: "offerscarousel", data: [{ label: "on" }] },
  {
    name: "pre",
    type: "offerscarouselprecruise",
    data: [
      { label: "ahead", category: ["PRE_CRUISE"] },
      { label: "none", category: ["NO_CRUISE"] },
    ],
  },
];
test.each<[FeatureState, boolean, string]>([
  ["AUTHENTICATED", true, "ahead"],
  ["PRE_BOARDING", true, "ahead"],
  ["AUTHENTICATED", false, "none"],
  ["UNAUTHENTICATED", false, "none"],
  ["ON_SHIP_AUTH", true, "on"],
])("selects offers for a guest in the state %s (with a booking: %s): %s", (featureState, hasBooking, label) => {
  const offers = filterOffersForGuest(groups, featureState, hasBooking).flatMap(({ data }) => data);
  expect(offers.map((offer) => offer.label)).toEqual([label]);
});

test("leaves out deactivated offers", () => {
  const records = [{ active: true }, {}, { active: false }].map((data, index) => ({
    name: String(index),
    type: "offerscarousel",
    data: { ...data, sectionContent: [{ label: "Spa" }] },
  }));
  expect(mapOffersCarouselItems(records as OfferRecord[]).map(({ name }) => name)).toEqual(["0", "1"]);
});

test("an offer is valid from its start date to the end of its last day", () => {
  const offer = { startDate: "2026-05-10", endDate: "2026-05-11" };
  const at = (now: string) => isOfferValidAt(offer, parseIsoUtc(now));
  expect([at("2026-05-09T23:59"), at("2026-05-10T00:00"), at("2026-05-11T23:59"), at("2026-05-12T00:00")]).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect(isOfferValidAt({ startDate: "2026-05-10" }, parseIsoUtc("2020-01-01"))).toBe(true);
});

test('shows the "last chance" badge from the first day until the given time of the last day', () => {
  const offer = { lastChance: true, lastChanceActiveFromDay: 1, lastChanceEndDay: 2, lastChanceShipTime: "18:00" };
  const at = (now: string) => isLastChance(offer, parseIsoUtc("2026-05-10"), parseIsoUtc(now));
  expect([at("2026-05-10T23:59"), at("2026-05-11T00:00"), at("2026-05-12T18:00"), at("2026-05-12T18:01")]).toEqual([
    false,
    true,
    true,
    false,
  ]);
  expect([isLastChance(offer, undefined, null), isLastChance({}, undefined, null)]).toEqual([true, false]);
});

test("requests the content once if the app starts on the home page", async () => {
  const requests: string[] = [];
  const getContentJson = (path: string) => {
    requests.push(path);
    return NEVER;
  };
  const store = createEpicTestStore(calls, { getContentJson, anchorSearch });
  store.setState((state) => ({ ...state, app: { ...state.app, featureFlags: { HOME_PAGE_V2: true } } }));
  // `startApp` sends the requests, and the page sends them again when it renders.
  for (let i = 0; i < 2; i++) {
    fetchHomePageContent(store);
    await Promise.resolve();
  }
  expect(requests).toHaveLength(4);
});

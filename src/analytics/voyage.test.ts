import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { buildCartItemProduct } from "./cartProduct";
import { getItineraryDayPortName } from "./cruiseDay";
import { parseDateTime, parseNumeric } from "./parseValues";
import { buildDiningAnalyticsProduct, buildSpaAnalyticsProduct } from "./productAnalytics";
import { selectAnalyticsContext } from "./selectAnalyticsContext";

const booking = {
  bookingNumber: "B1",
  shipCode: "QP",
  sailDate: "20260309",
  disembarkationDate: "20260316",
  voyageId: "V1",
};
const party = [{ ageCode: "A" }, { ageCode: "adult" }, { ageCode: "CH" }, { ageCode: "INF" }, {}];
const day = (date: string, portCode: string, more = {}) => ({ date, portCode, ...more });

const state = (account: object, cruise = {}): RootState => ({
  ...initialState,
  account: { ...initialState.account, ...account } as RootState["account"],
  cruise: { ...initialState.cruise, ...cruise },
  device: { ...initialState.device, dayStart: Date.UTC(2026, 2, 1) },
});

test("voyage data for analytics is empty if the guest has no booking", () => {
  const { cruise, booking } = selectAnalyticsContext(state({}));
  expect(new Set(Object.values(cruise))).toEqual(new Set([null]));
  expect(booking).toMatchObject({ fareType: null, numberOfPassengers: "0", bookingNumber: null });
});

test("collects analytics data from the booking, boarding pass, check-in and itinerary", () => {
  const pass = { stateroomNumber: "C210", stateroomCategory: "BA", stateroomDeck: "10", voyageName: "Passage" };
  const itinerary = [
    day("2026-03-09", "SEA", { portDescription: "Seattle" }),
    day("2026-03-10", "", { atSea: true }),
    day("2026-03-11", "JNU", { portDescription: "Juneau" }),
    day("2026-03-16", "SEA", { portDescription: "Seattle" }),
  ];
  const olci = { checkin: { shipName: "Pellaven-", toPortName: "Vancouver" } };
  const user = { ...initialState.account.user, party };
  const context = selectAnalyticsContext(
    state({ cruiseBookings: [booking], boardingPass: [pass], itinerary, olci, user }),
  );
  expect(context.cruise).toMatchObject({
    sailDate: "2026-03-09",
    shipName: "Pellaven",
    voyageName: "Passage",
    destination: "Juneau",
    embarkPort: "Seattle",
    disembarkPort: "Vancouver",
    duration: "7 days",
  });
  expect(context.stateroom).toMatchObject({ stateroomNumber: "C210", stateroomSubType: "BA" });
  expect(context.booking).toMatchObject({
    fareType: "cruise only",
    numberOfPassengers: "5",
    numberOfAdults: "3",
    numberOfChildren: "1",
    numberOfInfants: "1",
    shipDeck: "10",
  });
});

test("parses dates and prices in different formats", () => {
  const dates = ["2026-05-03T10:00", "on 2026-05-03 at sea", "May 3, 2026", 0, Number.NaN, "", "soon"];
  expect(dates.map((date) => parseDateTime(date)?.toISODate() ?? null)).toEqual([
    "2026-05-03",
    "2026-05-03",
    "2026-05-03",
    "1970-01-01",
    null,
    null,
    null,
  ]);
  expect(["$1,234.50", "-12.5", 0, "", "abc"].map(parseNumeric)).toEqual([1234.5, -12.5, 0, null, null]);
});

test("reports the day, port and time of dinners and spa treatments to analytics", () => {
  const voyage = state({}, { itinerary: [day("2026-03-09", "SEA"), day("2026-03-10", "KTN")] });
  const table = { restaurantCode: " ", restaurantKey: "grill", mealPeriod: " Dinner ", numberOfGuests: "2" };
  const at = (time: string) => ({ ...table, serviceDateTime: DateTime.fromISO(`2026-03-10T${time}`, { zone: "utc" }) });
  expect(buildDiningAnalyticsProduct(voyage, at("19:30"))).toMatchObject({
    productId: "grill",
    day: "day 2",
    port: "Ketchikan, AK, USA",
    numberOfGuests: 2,
    time: "7:30 PM",
  });
  expect(buildDiningAnalyticsProduct(voyage, at("00:00")).time).toBe("Dinner");
  const treatment = { id: "T1", name: "Massage", price: "45.50" };
  expect(
    buildSpaAnalyticsProduct(voyage, { treatment, serviceDate: "2026-03-09", serviceTime: "09:05" }),
  ).toMatchObject({ price: 45.5, day: "day 1", time: "9:05 AM", numberOfGuests: null });
});

test("uses a port's description as its name in analytics unless the text is too long", () => {
  const nameOf = (portDescription: string) =>
    getItineraryDayPortName(initialState, { portDescription, portCode: "SIT" } as never);
  expect(nameOf("<p>Sitka\n Sound</p>")).toBe("Sitka Sound");
  expect(nameOf(`<p>${"long ".repeat(50)}</p>`)).toBe("Sitka, AK, USA");
});

test("reports the price, day and time of an excursion in the cart to analytics", () => {
  const item = {
    cartItemId: "7",
    name: "Whales",
    idTour: 5,
    adultPrice: 90,
    serviceDate: "2026-03-10T09:00",
    guestInfo: {},
  };
  const cart = { details: { guestExcursionItems: [item] }, itemList: [] };
  const voyage = state({}, { cart, itinerary: [day("2026-03-09", "SEA"), day("2026-03-10", "KTN")] });
  const reference = { type: "EXCURSION", id: "7", guestId: 1, itemId: 5, valid: true };
  expect(buildCartItemProduct(voyage, reference)).toMatchObject({
    productId: "5",
    price: 90,
    numberOfGuest: 1,
    day: "day 2",
    time: "9:00 AM",
  });
  expect(buildCartItemProduct(voyage, { ...reference, type: "GIFT" })).toBeUndefined();
});

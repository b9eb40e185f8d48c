import { Settings } from "luxon";
import { afterAll, beforeAll, describe, expect, test, vi } from "vitest";
import type { FeatureState, NetworkState } from "#core/states";
import { parseIsoUtc } from "#core/time";
import { getBookingToBoard, getCruiseBookingInterval, getNextBooking, splitCruiseBookings } from "./bookings";
import { isBeforeShorexCutoff, isInShorexCutoff } from "./purchaseWindows";
import { getFeatureState, getShipLocalMillis, isSailing } from "./sailing";

/** The rules must not depend on the device's time zone. */
describe.each(["UTC", "Pacific/Honolulu", "Pacific/Auckland"])("on a device in %s", (zone) => {
  const machineZone = process.env.TZ;
  beforeAll(() => {
    process.env.TZ = zone;
    Settings.defaultZone = zone;
  });
  afterAll(() => {
    process.env.TZ = machineZone;
    Settings.defaultZone = "system";
  });

  const voyage = { embarkDate: parseIsoUtc("2026-05-10"), disembarkDate: parseIsoUtc("2026-05-17") };
  test.each<[string, NetworkState, boolean]>([
    ["2026-05-09T23:59:59.999", "CLOUD", false],
    ["2026-05-10T00:00:00.000", "CLOUD", true],
    ["2026-05-17T23:59:59.998", "CLOUD", true],
    ["2026-05-18T00:00:00.000", "CLOUD", false],
    ["2026-11-01T00:00:00.000", "SHIP", true],
  ])("at %s ship time on the network %s, isSailing is %s", (shipTime, network, expected) => {
    expect(isSailing(network, parseIsoUtc(shipTime).toMillis(), voyage)).toBe(expected);
  });

  // In Los Angeles, the sail date starts at 07:00 UTC in July and at 08:00 UTC in January.
  test.each([
    ["2026-07-10", "2026-07-07T06:59", false],
    ["2026-07-10", "2026-07-07T07:00", true],
    ["2026-01-10", "2026-01-07T07:59", false],
    ["2026-01-10", "2026-01-07T08:00", true],
    ["2026-07-10", "2026-07-10T06:59", true],
    ["2026-07-10", "2026-07-10T09:59", true],
    ["2026-07-10", "2026-07-10T10:00", false],
    ["2026-07-10", "2026-07-11T07:00", false],
    [undefined, "2026-07-10T06:59", false],
  ])("with the sail date %s, isInShorexCutoff at %s ship time is %s", (sailDate, shipTime, expected) => {
    expect(isInShorexCutoff(sailDate?.replaceAll("-", ""), parseIsoUtc(shipTime))).toBe(expected);
  });

  test.each([
    ["20260710", "2026-07-07T06:59:59Z", true],
    ["20260710", "2026-07-07T07:00:00Z", false],
    ["20260110", "2026-01-07T07:59:59Z", true],
    ["20260110", "2026-01-07T08:00:00Z", false],
  ])("with the sail date %s, isBeforeShorexCutoff at %s is %s", (sailDate, now, expected) => {
    expect(isBeforeShorexCutoff(sailDate, Date.parse(now))).toBe(expected);
  });

  const booking = (bookingNumber: string, sailDate: string, disembarkationDate: string, more = {}) => ({
    bookingNumber,
    shipCode: "QP",
    sailDate,
    disembarkationDate,
    ...more,
  });
  test("splits bookings into past, current and future bookings, sorted by sail date", () => {
    vi.spyOn(console, "warn").mockImplementation(() => {});
    const bookings = [
      booking("later", "20260901", "20260908"),
      booking("next", "20260601", "20260608"),
      booking("back to back", "20260517", "20260524"),
      booking("under way", "20260510", "20260517"),
      booking("unreadable", "soon", ""),
      booking("over", "20260501", "20260509"),
    ];
    const split = splitCruiseBookings(bookings, parseIsoUtc("2026-05-17"));
    const numbers = [split.past, split.current, split.future].map((list) =>
      list.map(({ bookingNumber }) => bookingNumber),
    );
    expect(numbers).toEqual([["over"], ["under way", "back to back"], ["next", "later"]]);
    expect(getNextBooking(split)).toMatchObject({ bookingNumber: "under way", currentCruise: true });
    expect(getBookingToBoard(split)).toMatchObject({ bookingNumber: "back to back" });
    expect(getBookingToBoard({ ...split, current: [] })).toMatchObject({ bookingNumber: "next" });
  });

  test.each([
    [
      "the itinerary's last day",
      booking("", "20260510", "20260517", { itineraryEndDate: "20260520" }),
      true,
      "2026-05-20",
    ],
    [
      "the day of disembarkation",
      booking("", "20260510", "20260517", { itineraryEndDate: "20260520" }),
      false,
      "2026-05-17",
    ],
    [
      "the length in the voyage's name",
      booking("", "20260510", "", { voyageName: "12-Day Alaska" }),
      true,
      "2026-05-22",
    ],
    ["the default length", booking("", "20260510", ""), true, "2026-05-20"],
  ])("calculates the end of a voyage from %s", (_, entry, endsWithItinerary, end) => {
    const interval = getCruiseBookingInterval(entry, 10, { endsWithItinerary });
    expect(interval.start?.toISO()).toBe("2026-05-10T00:00:00.000Z");
    expect(interval.end?.toISO()).toBe(`${end}T23:59:59.999Z`);
  });
});

test.each([
  [{ shipTimeMillis: 1000, shipTimeZoneOffset: -500 }, 500],
  [{ shipTimeMillis: 1000 }, undefined],
  [{ shipTimeMillis: 0, shipTimeZoneOffset: 5 }, undefined],
])("calculates the ship's local time from %j", (time, expected) => expect(getShipLocalMillis(time)).toBe(expected));

const flags = (text: string) => ({
  hasToken: text.includes("token"),
  hasPrincipal: text.includes("principal"),
  isSailing: text.includes("sailing"),
  hasConnectedToShip: text.includes("connected"),
  invalidAuthTokenDetected: text.includes("invalid"),
});
test.each<[NetworkState | null, string, FeatureState]>([
  ["CLOUD", "token principal sailing", "PRE_BOARDING"],
  ["CLOUD", "token principal sailing connected", "OFF_SHIP_AUTH"],
  ["CLOUD", "token principal connected", "AUTHENTICATED"],
  ["CLOUD", "token", "AUTHENTICATED"],
  ["CLOUD", "", "UNAUTHENTICATED"],
  ["SHIP", "token principal sailing", "ON_SHIP_AUTH"],
  ["SHIP", "token sailing", "ON_SHIP_NO_MATCH"],
  ["SHIP", "token sailing invalid", "ON_SHIP_UNAUTH"],
  ["SHIP", "sailing", "ON_SHIP_UNAUTH"],
  [null, "token principal sailing", "NO_NETWORK_AUTH"],
  ["PENDING", "token", "AUTHENTICATED"],
  ["OFFLINE", "", "UNAUTHENTICATED"],
])("on the network %s with the conditions [%s], the feature state is %s", (network, situation, expected) => {
  expect(getFeatureState({ network, ...flags(situation) })).toBe(expected);
});

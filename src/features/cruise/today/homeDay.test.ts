import { DateTime } from "luxon";
import { expect, test } from "vitest";
import { parseIsoUtc } from "#core/time";
import type { ItineraryDay } from "#state/selectors/itinerary";
import { isWifiGuideDue } from "../classicHome/wifiGuide";
import { checkInDeadline, getDaysToSailing } from "../preCruise/summaryCard";
import { findCurrentDay, findNextActivity, getBoardingWindow, getVoyageDayNumber, hasItineraryEnded } from "./homeDay";

const parseTime = (time: string, date = "2026-03-10") => parseIsoUtc(`${date}T${time}`);

const createStop = (
  dayDescription: string,
  date: string,
  times: { arrives?: string; leaves?: string } = {},
): ItineraryDay => ({
  date: parseIsoUtc(date),
  dayDescription,
  portCode: dayDescription,
  arrivalTime: times.arrives ? parseTime(times.arrives, date) : null,
  departureTime: times.leaves ? parseTime(times.leaves, date) : null,
  allAboardTime: null,
});
const VOYAGE = [
  createStop("Seattle", "2026-03-09", { leaves: "16:00" }),
  createStop("Haines", "2026-03-10", { arrives: "07:00", leaves: "12:00" }),
  createStop("Skagway", "2026-03-10", { arrives: "14:00", leaves: "21:00" }),
  createStop("Glacier", "2026-03-11"),
  createStop("Sitka", "2026-03-11", { arrives: "13:00" }),
];

test.each([
  ["2026-03-10T11:59", "Haines", 2],
  ["2026-03-10T12:00", "Skagway", 2],
  ["2026-03-10T23:00", "Skagway", 2],
  ["2026-03-11T12:59", "Glacier", 3],
  ["2026-03-11T13:00", "Sitka", 3],
  ["2026-03-12T00:00", undefined, 0],
])("at %s, the home page shows the port %s", (now, place, number) => {
  const day = findCurrentDay(VOYAGE, parseIsoUtc(now));
  expect(day?.location).toBe(place);
  expect(getVoyageDayNumber(VOYAGE, day?.date)).toBe(number);
  expect(hasItineraryEnded(VOYAGE, parseIsoUtc(now))).toBe(!place);
});

test.each([
  ["in the morning", parseTime("09:00"), "1:00 PM, 2:30 PM"],
  ["when the ship sails", parseTime("16:00"), "1:00 PM, 2:30 PM"],
  ["after the ship has sailed", parseTime("16:01"), undefined],
  ["before the ship's time is known", null, "1:00 PM, 2:30 PM"],
])("checks whether the boarding time is shown %s", (_, now, window) => {
  const boarding = getBoardingWindow("2026-03-10T16:00:00", now);
  expect(boarding && `${boarding.from}, ${boarding.until}`).toBe(window);
  expect(getBoardingWindow("soon", now)).toBeUndefined();
  const previousDay = { date: parseIsoUtc("2026-03-09") };
  expect(getBoardingWindow("2026-03-10T16:00:00", now, previousDay)).toBeUndefined();
});

test("returns the earliest upcoming activity", () => {
  const createItem = (title: string, time: string, type = "EVENT") => ({ title, type, startTime: parseTime(time) });
  const dinner = createItem("Dinner", "19:45", "DINING");
  const flight = createItem("Flight", "19:15", "TOUR_EVENT");
  expect(findNextActivity([dinner, flight, { title: "Sometime" }])?.title).toBe("Flight");
  expect(findNextActivity([createItem("Show", "19:45"), dinner])?.title).toBe("Dinner");
  const cancelledMassage = { ...createItem("Massage", "18:00"), event: { active: false } };
  expect(findNextActivity([cancelledMassage, dinner])?.title).toBe("Dinner");
  const departedFlight = { ...flight, isFlight: true };
  expect(findNextActivity([dinner, departedFlight], parseTime("19:16"))?.title).toBe("Dinner");
  expect(findNextActivity([])).toBeUndefined();
});

test.each([
  ["20260410", "2026-04-01T12:00:00Z", 8, "Apr 7, 2026"],
  ["20260410", "2026-04-10T12:00:00Z", 0, "Apr 7, 2026"],
  ["whenever", "2026-04-01T12:00:00Z", 0, ""],
])(
  "returns the days until sailing and the check-in deadline (sail date: %s, now: %s)",
  (sailDate, now, days, deadline) => {
    expect(getDaysToSailing(sailDate, DateTime.fromISO(now))).toBe(days);
    expect(checkInDeadline(sailDate)).toBe(deadline);
  },
);

test.each([
  ["15:59", null, "20260310", false],
  ["16:00", null, "20260310", true],
  ["16:59", "16:00", "20260310", false],
  ["17:00", "16:00", "20260310", true],
  ["17:00", null, "20260309", false],
  ["17:00", null, undefined, false],
])("checks whether the Wi-Fi guide opens at %s (last opened: %s, sail date: %s): %s", (now, last, sailDate, isDue) => {
  expect(isWifiGuideDue(parseTime(now), last ? parseTime(last) : null, sailDate)).toBe(isDue);
});

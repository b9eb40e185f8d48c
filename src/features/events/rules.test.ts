import { expect, test } from "vitest";
import { parseIsoUtc } from "#core/time";
import type { HoursEntry, OpeningHours } from "#state/types/content";
import { compareHoursEntries, compareVenueCategories } from "#ui/planner/venueHoursOrder";
import { toActivityChips } from "./activityChips";
import { getVoyageDateRange } from "./eventsDateRange";
import { compareOpeningHoursRecords } from "./openingHours";

const createRecord = (id: string, data: object) => ({ id, data, name: id, path: "", root: "", type: "" });

test("sorts each page's activity chips, whichever field contains the sort order", () => {
  const chips = toActivityChips([
    createRecord("both", { name: "Spa", pages: [{ page: "itinerary", sortOrder: 2 }, {}] }),
    createRecord("old", { label: "Dining", sort_order: 5, sort: 1 }),
    createRecord("first", { page: "Itinerary", sortOrder: 0, order: 4 }),
  ]);
  expect(chips.map(({ id, label, page, sortOrder }) => [id, label, page, sortOrder])).toEqual([
    ["both", "Spa", "Homepage", 0],
    ["first", "", "Itinerary", 0],
    ["both", "Spa", "Itinerary", 2],
    ["old", "Dining", "Homepage", 5],
  ]);
});

test("loads the events for the next booking if the itinerary is in the past", () => {
  const now = parseIsoUtc("2026-05-12T23:00");
  const createDays = (...dates: string[]) => dates.map((date) => ({ date: parseIsoUtc(date) }));
  const booking = { sailDate: "20260601", disembarkationDate: "20260608" };
  const next = { fromDate: "20260601", toDate: "20260608" };
  const voyage = createDays("2026-05-10", "2026-05-11", "2026-05-12");
  expect(getVoyageDateRange(now, voyage, booking)).toEqual({ fromDate: "20260510", toDate: "20260512" });
  expect(getVoyageDateRange(now, createDays("2026-05-10", "2026-05-11"), booking)).toEqual(next);
  expect(getVoyageDateRange(now, [], null)).toBeUndefined();
});

test("sorts venues, venue categories and opening hours", () => {
  const places = [3, undefined, 1, 0].map(
    (sortOrder) => createRecord(String(sortOrder), { sortOrder }) as OpeningHours,
  );
  expect(places.sort(compareOpeningHoursRecords).map(({ id }) => id)).toEqual(["1", "3", "undefined", "0"]);

  const categories = ["medical", "casino", "library", "dining"];
  expect(categories.sort(compareVenueCategories)).toEqual(["dining", "casino", "medical", "library"]);

  const hours: HoursEntry[] = [
    { startTime: "18:00", endTime: "22:00" },
    { startTime: "12:00" },
    { open24Hours: true },
    { startTime: "12:00", endTime: "14:00" },
    { startTime: "07:00", endTime: "10:00" },
    { endTime: "02:00" },
    { endTime: "12:00" },
  ];
  const texts = hours.sort(compareHoursEntries).map(({ startTime = "", endTime = "" }) => `${startTime}-${endTime}`);
  expect(texts).toEqual(["-", "-02:00", "07:00-10:00", "-12:00", "12:00-14:00", "12:00-", "18:00-22:00"]);
});

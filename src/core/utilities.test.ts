import { expect, test } from "vitest";
import { durationMinutesText, durationText, servicesOverlap } from "./durations";
import { htmlToPlainText } from "./htmlToPlainText";
import { formatAmount, sumByCurrency } from "./money";
import { scrollDimFilter } from "./numbers";
import { flattenObject } from "./records";
import { makeComparator } from "./sorting";
import {
  formatAgeIfNameShared,
  formatFullName,
  formatUsPhone,
  normalizeLoyaltyText,
  pathSegmentAfter,
  stringHash,
  toTitleCaseKeepAbbreviations,
  toTitleCaseKeepParenthesis,
  truncateWords,
} from "./text";
import { formatDateRange, isoDateParts, toDateTime } from "./time";

const format = (message: string, { duration }: { duration: number }) => `${duration} ${message}`;
const messages = { durationValueMinutes: "min", durationValueHours: "h" };
const duration = (minutes: number | string) => durationText(minutes, format, messages);

const bo = (age: number, firstName = "Bo") => ({ firstName, lastName: "Lind", age });

test.each<[unknown, unknown]>([
  [formatAgeIfNameShared(bo(0), [bo(40, "BO"), bo(0)]), " (0)"],
  [formatAgeIfNameShared(bo(11), [bo(40, "Ada"), bo(11)]), ""],
  [formatAmount(-12.5, "$"), "($12.50)"],
  [formatAmount(-0.004, "$"), "($0.00)"],
  [formatAmount("12", "€"), "€12.00"],
  [formatAmount("none"), "0.00"],
  [
    sumByCurrency([{ currency: "aud", flatRate: "5" }], [{ currency: "aud", unusedAmount: 2, flatRate: 9 }]),
    [["aud", 7]],
  ],
  [sumByCurrency([]), [["usd", 0]]],
  [scrollDimFilter(25), "brightness(0.835)"],

  [toTitleCaseKeepAbbreviations("KETCHIKAN ak USA PIER ii"), "Ketchikan AK USA Pier II"],
  [toTitleCaseKeepParenthesis("santa cruz (TENERIFE)"), "Santa Cruz (Tenerife)"],
  [formatFullName({ title: "MR", firstName: "JOHN", lastName: "SMITH" }), "Mr. John Smith"],
  [truncateWords("a b c", 2), "a b..."],
  [truncateWords("a b", 2), "a b"],
  [normalizeLoyaltyText("Four Star Member"), "4 Star Tollard"],
  [normalizeLoyaltyText("NEW MEMBER"), ""],
  [formatUsPhone("2065551234"), "(206) 555-1234"],
  [htmlToPlainText("<b>Tea</b> &amp;<br/>Trivia"), "Tea & Trivia"],
  [htmlToPlainText("<ul><li>Hat</li><li>Water</li></ul>"), "Hat Water"],
  [stringHash("abc"), 96354],
  [pathSegmentAfter("content/dining/lido/x", "dining"), "lido"],
  [pathSegmentAfter("content/dining/dining/x", "dining"), "dining"],

  [duration(14.9), null],
  [duration(15.9), "15 min"],
  [duration("46"), "1 h"],
  [duration(61), "1.25 h"],
  [duration(119), "2 h"],
  [durationMinutesText("1.9", format, messages), "1 min"],
  [durationMinutesText("soon", format, messages), null],

  [formatDateRange("2025-03-12", "2025-03-05"), "Mar 5–12, 2025"],
  [formatDateRange("2025-03-28", "2025-04-04"), "Mar 28–Apr 4, 2025"],
  [formatDateRange("2024-12-28", "2025-01-04"), "Dec 28, 2024–Jan 4, 2025"],
  [formatDateRange("2025-03-05"), "Mar 5, 2025"],
  [isoDateParts("soon"), []],
  [toDateTime("1000").toMillis(), 1000],
  [toDateTime(undefined).isValid, false],

  [[3, Number.NaN, 1].sort(makeComparator((key) => key)), [1, 3, Number.NaN]],
  [[3, Number.NaN, 1].sort(makeComparator((key) => key, { preNaN: true })), [Number.NaN, 1, 3]],
  [[3, Number.NaN, 1].sort(makeComparator((key) => key, { reverse: true })), [3, 1, Number.NaN]],
  [flattenObject({ a: 1, b: { a: 2, c: { d: [3] } } }), { a: 2, d: [3] }],
])("utility functions return the expected values: %j equals %j", (value, expected) => expect(value).toEqual(expected));

test("two services don't overlap if one starts when the other ends", () => {
  const at = (serviceTime: string) => ({ serviceDate: "2026-05-01", serviceTime, duration: 60 });
  expect([servicesOverlap(at("10:00"), at("11:00")), servicesOverlap(at("10:00"), at("10:30"))]).toEqual([false, true]);
});

import { DateTime } from "luxon";
import { parseIsoUtc, toDateTime } from "#core/time";
import type { RootState } from "#state/RootState";
import { selectPortById } from "#state/selectors/cruise";
import { type ItineraryDay, selectItinerary, selectItineraryShipDays } from "#state/selectors/itinerary";
import type { PartyMember } from "#state/types/account";
import type { SpaTreatment } from "#state/types/excursions";
import type { AnalyticsProduct } from "./dataLayerEvents";

/** Port names to use if neither the content service nor the itinerary contains one. */
const PORT_NAMES_BY_CODE: Record<string, string> = {
  AUA: "Oranjestad, Aruba",
  BON: "Kralendijk, Bonaire",
  CUR: "Willemstad, Curaçao",
  SXM: "Philipsburg, St. Maarten",
  FLL: "Fort Lauderdale, FL, USA",
  ZVC: "Zavrin Cay, Bahamas",
  OCJ: "Ocho Rios, Jamaica",
  GCM: "George Town, Grand Cayman",
  EYW: "Key West, FL, USA",
  SJU: "San Juan, Puerto Rico",
  STT: "Charlotte Amalie, St. Thomas, U.S. Virgin Islands",
  SEA: "Seattle, WA, USA",
  ANC: "Anchorage, AK, USA",
  SJD: "Cabo San Lucas, Mexico",
  SIT: "Sitka, AK, USA",
  JNU: "Juneau, AK, USA",
  KTN: "Ketchikan, AK, USA",
};

/** Parses a date-time, a number of milliseconds, or a string that contains a date. */
export function parseDateTime(value: unknown): DateTime | null {
  if (value === null || value === undefined || value === "") return null;
  if (DateTime.isDateTime(value) || typeof value === "number") {
    const date = toDateTime(value);
    return date.isValid ? date : null;
  }
  const text = `${value}`;
  const parsers = [
    () => parseIsoUtc(text),
    () => parseIsoUtc(/\d{4}-\d{2}-\d{2}/.exec(text)?.[0]),
    () => DateTime.fromJSDate(new Date(text)).setZone("utc", { keepLocalTime: true }),
  ];
  for (const parse of parsers) {
    const date = parse();
    if (date.isValid) return date;
  }
  return null;
}

/** Parses a number or a price, e.g. "$1,234.50". */
export function parseNumeric(value: unknown) {
  const number = typeof value === "number" ? value : Number.parseFloat(`${value ?? ""}`.replace(/[^\d.-]/g, ""));
  return Number.isFinite(number) ? number : null;
}

export const formatAnalyticsTime = (time?: DateTime | null) =>
  time?.isValid ? time.toFormat("h:mm a", { locale: "en-US" }) : null;

/** Returns the itinerary day with this date, and its number, counted from 1. */
function findItineraryDayByDate(days: readonly ItineraryDay[], date?: DateTime | null) {
  const isoDate = date?.toISODate();
  const index = isoDate ? days.findIndex((day) => day.date.toISODate() === isoDate) : -1;
  return { itineraryDay: days[index] ?? null, dayNumber: index < 0 ? null : index + 1 };
}

function findCruiseItineraryDay(state: RootState, date?: DateTime | null) {
  const shipDayMatch = findItineraryDayByDate(selectItineraryShipDays(state), date);
  return shipDayMatch.itineraryDay ? shipDayMatch : findItineraryDayByDate(selectItinerary(state), date);
}

/** Removes the HTML tags from a port's description. Returns an empty string if the result is too long for a name. */
function toPortName(description = "") {
  const text = description
    .replace(/<[^>]*>/g, " ")
    .replace(/\s+/g, " ")
    .trim();
  return description.includes("<") && text.length > 200 ? "" : text;
}

export function getItineraryDayPortName(state: RootState, day?: (ItineraryDay & { location?: string }) | null) {
  if (!day) return null;
  const [port]: { name?: string; data: { name?: string } }[] = selectPortById(state, day.portCode);
  return (
    port?.data.name ||
    port?.name ||
    day.dayDescription?.trim() ||
    day.location ||
    toPortName(day.portDescription) ||
    PORT_NAMES_BY_CODE[day.portCode] ||
    null
  );
}

/** Returns the day of the voyage and the port for a date. */
export function describeCruiseDay(state: RootState, date?: DateTime | null) {
  const { itineraryDay, dayNumber } = findCruiseItineraryDay(state, date);
  return {
    day: dayNumber === null ? null : `day ${dayNumber}`,
    port: getItineraryDayPortName(state, itineraryDay),
    portCode: itineraryDay?.portCode ?? null,
  };
}

/** Whether the date includes a time. Midnight means that the time is unknown. */
const hasTimeOfDay = (date: DateTime | null): date is DateTime => !!date && !date.equals(date.startOf("day"));

interface DiningDetails {
  productName?: string | null;
  restaurantCode?: string | number | null;
  restaurantKey?: string | number | null;
  serviceDateTime?: unknown;
  mealPeriod?: string | null;
  numberOfGuests?: unknown;
  price?: unknown;
}

export function buildDiningAnalyticsProduct(state: RootState, details: DiningDetails): AnalyticsProduct {
  const { productName, restaurantCode, restaurantKey, mealPeriod, price } = details;
  const date = parseDateTime(details.serviceDateTime);
  const numberOfGuests = parseNumeric(details.numberOfGuests);
  return {
    productId: [restaurantCode, restaurantKey].map((id) => `${id ?? ""}`).find((id) => id.trim()) ?? null,
    productName: productName || null,
    productType: "dining",
    ...describeCruiseDay(state, date),
    discount: "",
    numberOfGuest: numberOfGuests,
    numberOfGuests,
    price: parseNumeric(price),
    time: hasTimeOfDay(date) ? formatAnalyticsTime(date) : mealPeriod?.trim() || formatAnalyticsTime(date),
  };
}

interface SpaDetails {
  treatment?: Partial<SpaTreatment> | null;
  treatmentID?: string | null;
  serviceDateTime?: unknown;
  serviceDate?: unknown;
  serviceTime?: unknown;
  selectedUser?: Partial<PartyMember> | string | null;
}

export function buildSpaAnalyticsProduct(state: RootState, details: SpaDetails): AnalyticsProduct {
  const { treatment, treatmentID, serviceDateTime, serviceDate, serviceTime, selectedUser } = details;
  const { day, port } = describeCruiseDay(state, parseDateTime(serviceDateTime) ?? parseDateTime(serviceDate));
  const start = DateTime.isDateTime(serviceDateTime) ? parseDateTime(serviceDateTime) : null;
  return {
    productId: `${treatment?.id ?? treatmentID ?? ""}` || null,
    productName: treatment?.name || null,
    productType: "spa",
    price: parseNumeric(treatment?.price),
    port,
    day,
    numberOfGuests: selectedUser ? 1 : null,
    time: formatAnalyticsTime(hasTimeOfDay(start) ? start : parseIsoUtc(`${serviceTime ?? ""}`)),
    discount: "",
  };
}

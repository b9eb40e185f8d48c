import type { DateTime } from "luxon";
import type { RootState } from "#state/RootState";
import { selectPortById } from "#state/selectors/cruise";
import { type ItineraryDay, selectItinerary, selectItineraryShipDays } from "#state/selectors/itinerary";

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

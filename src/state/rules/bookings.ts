import { DateTime, Interval } from "luxon";
import { shipNameForCode } from "#core/shipNames";
import { makeComparator } from "#core/sorting";
import { formatDateRange, parseDateUtc } from "#core/time";
import type { CruiseBooking } from "../types/account";

export type BookingDates = Pick<CruiseBooking, "sailDate"> & Partial<CruiseBooking>;

interface IntervalOptions {
  /** Whether to include the days on land if a tour follows the cruise. Defaults to true. */
  endsWithItinerary?: boolean;
}

/**
 * Returns the interval from the start of the sail date to the end of the last day. If the last day isn't known, uses
 * the length in the voyage's name, e.g. 12 for "12-Day Alaska", or `defaultDays` if the name contains none.
 */
export function getCruiseBookingInterval(
  booking: BookingDates,
  defaultDays = 0,
  { endsWithItinerary = true }: IntervalOptions = {},
) {
  const start = parseDateUtc(booking.sailDate);
  const [, namedDays = defaultDays] = /(\d+)-d/i.exec(booking.voyageName ?? "") ?? [];
  const endCandidates = [
    ...(endsWithItinerary ? [parseDateUtc(booking.itineraryEndDate)] : []),
    parseDateUtc(booking.disembarkationDate),
    start.plus({ days: Number(namedDays) }),
  ];
  const end = endCandidates.find((date) => date.isValid);
  const interval = end && Interval.fromDateTimes(start.startOf("day"), end.endOf("day"));
  if (!interval?.isValid) throw new Error("Invalid cruise booking interval");
  return interval;
}

/** Length of a voyage if its last day isn't known. */
const DEFAULT_VOYAGE_DAYS = 10;

/** Returns the day of disembarkation. Bookings may have none. In that case, uses the expected length of the voyage. */
export function getDisembarkationDay(booking: BookingDates) {
  const day = parseDateUtc(booking.disembarkationDate);
  if (day.isValid) return day;
  return getCruiseBookingInterval(booking, DEFAULT_VOYAGE_DAYS, { endsWithItinerary: false }).end;
}

export interface BookingSplit {
  past: CruiseBooking[];
  current: CruiseBooking[];
  future: CruiseBooking[];
}

const compareLatestFirst = makeComparator<CruiseBooking>(({ sailDate }) => parseDateUtc(sailDate), { reverse: true });

/**
 * Splits bookings into past, current and future bookings, each sorted by sail date. Skips bookings without valid dates.
 */
export function splitCruiseBookings(
  bookings?: readonly CruiseBooking[] | null,
  now: DateTime = DateTime.utc(),
  options?: IntervalOptions,
): BookingSplit {
  const split: BookingSplit = { past: [], current: [], future: [] };
  for (const booking of [...(bookings ?? [])].sort(compareLatestFirst)) {
    try {
      const interval = getCruiseBookingInterval(booking, DEFAULT_VOYAGE_DAYS, options);
      if (interval.isAfter(now)) split.future.unshift(booking);
      else if (interval.isBefore(now)) split.past.unshift(booking);
      else split.current.unshift(booking);
    } catch (error) {
      console.warn(`Skipping booking ${booking.bookingNumber}, because its dates are invalid`, error);
    }
  }
  return split;
}

/** `currentCruise` is true if the voyage has already started. */
type NextBooking = CruiseBooking & { currentCruise?: true };

export function getNextBooking({ current, future }: BookingSplit): NextBooking | null {
  return current[0] ? { ...current[0], currentCruise: true } : (future[0] ?? null);
}

/**
 * Returns the booking whose boarding pass the guest needs next. If one voyage ends and another begins on the same day,
 * this is the booking for the second one.
 */
export const getBookingToBoard = ({ current, future }: BookingSplit): CruiseBooking | undefined =>
  current.find(({ sailDate }) => sailDate === current.at(-1)?.sailDate) ?? future[0];

/** Returns the name of a booking's ship. Some bookings only have the ship's code. */
export const getBookingShipName = (booking: Partial<CruiseBooking> | null) =>
  booking?.shipName || shipNameForCode(booking?.shipCode);

/** Returns the data for the header of a voyage card. The dates don't include a tour on land after the cruise. */
export function cruiseHeaderInfo(booking: BookingDates) {
  const cruiseInterval = getCruiseBookingInterval(booking, 0, { endsWithItinerary: false });
  return {
    cruiseInterval,
    date: formatDateRange(cruiseInterval.start, cruiseInterval.end),
    shipName: getBookingShipName(booking),
  };
}

import type { DateTime } from "luxon";
import { parseDateUtc, parseIsoUtc } from "#core/time";
import type { RootState } from "../RootState";
import type { ItineraryDayRecord } from "../types/account";
import { selectItineraryToggle } from "./app";
import { selectNextBooking } from "./bookings";
import { createSelector } from "./createSelector";
import { selectShipDayStart } from "./ship";

/** Day of the voyage. Dates and times are `DateTime` objects in the ship's local time. */
export interface ItineraryDay
  extends Omit<ItineraryDayRecord, "date" | "arrivalTime" | "departureTime" | "allAboardTime"> {
  date: DateTime;
  arrivalTime: DateTime | null;
  departureTime: DateTime | null;
  allAboardTime: DateTime | null;
}

function toItineraryDay(day: ItineraryDayRecord): ItineraryDay {
  const parseTimeOfDay = (time?: string) => (time ? parseIsoUtc(`${day.date}T${time}`) : null);
  return {
    ...day,
    date: parseIsoUtc(day.date),
    arrivalTime: parseTimeOfDay(day.arrivalTime),
    departureTime: parseTimeOfDay(day.departureTime),
    allAboardTime: parseTimeOfDay(day.allAboardTime),
  };
}
const filterShipDays = (days: ItineraryDay[]) => days.filter(({ shipDay }) => shipDay ?? true);
const filterDaysFrom = (days: ItineraryDay[], today: DateTime | null) =>
  today ? days.filter(({ date }) => date >= today) : days;
/** Returns the guest's own itinerary, or the cruise's itinerary if the guest's is empty. */
const getFirstNonEmpty = (own: ItineraryDay[], cruise: ItineraryDay[]) => (own.length ? own : cruise);

export const selectCruiseItinerary = createSelector([(state: RootState) => state.cruise.itinerary], (days) =>
  days.map(toItineraryDay),
);
export const selectItineraryDay = (state: RootState, isoDate?: string) =>
  selectCruiseItinerary(state).find(({ date }) => date.toISODate() === isoDate);
/** Days of the cruise, without the days that a tour spends on land. */
export const selectCruiseItineraryShipDays = createSelector([selectCruiseItinerary], filterShipDays);
export const selectCruiseShipDaysFromToday = createSelector(
  [selectCruiseItineraryShipDays, selectShipDayStart],
  filterDaysFrom,
);

export const selectUserItinerary = createSelector([(state: RootState) => state.account.itinerary], (days) =>
  days.map(toItineraryDay),
);
const selectUserItineraryShipDays = createSelector([selectUserItinerary], filterShipDays);
const selectUserShipDaysFromToday = createSelector([selectUserItineraryShipDays, selectShipDayStart], filterDaysFrom);

export const selectItinerary = (state: RootState) =>
  getFirstNonEmpty(selectUserItinerary(state), selectCruiseItinerary(state));
export const selectItineraryShipDays = (state: RootState) =>
  getFirstNonEmpty(selectUserItineraryShipDays(state), selectCruiseItineraryShipDays(state));
export const selectItineraryFromToday = (state: RootState) =>
  getFirstNonEmpty(selectUserShipDaysFromToday(state), selectCruiseShipDaysFromToday(state));

const selectSelectedIsoDate = (state: RootState) => state.app.itinerary.selectedDate;
export const selectSelectedItineraryDate = createSelector([selectSelectedIsoDate], (date) =>
  date ? parseIsoUtc(date) : null,
);

/** Days for the date picker. The events tab doesn't offer past days. */
export const selectEventDatePickerOptions = createSelector(
  [selectItineraryShipDays, selectShipDayStart, selectItineraryToggle, selectNextBooking],
  (days, today, toggle, booking) => {
    if (!today) return [];
    const lastDay = booking?.disembarkationDate ? parseDateUtc(booking.disembarkationDate) : undefined;
    return days
      .filter(({ date }) => !(toggle === "events" && date < today) && !(lastDay && date > lastDay))
      .map(({ arrivalTime, allAboardTime, atSea, date, dayDescription, departureTime, portCode, shipDay }) => ({
        arrivalTime,
        allAboardTime,
        atSea,
        date,
        description: dayDescription,
        isToday: date.hasSame(today, "day"),
        departureTime,
        portCode,
        shipDay,
      }));
  },
);

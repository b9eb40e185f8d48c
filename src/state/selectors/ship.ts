import { DateTime } from "luxon";
import type { RootState } from "../RootState";
import { getShipLocalMillis } from "../rules/sailing";
import { createSelector } from "./createSelector";

export const selectShip = (state: RootState) => state.ship;
export const selectShipName = (state: RootState) => state.ship.name;
export const selectShipCode = (state: RootState) => state.ship.code;
export const selectIsCharterVoyage = (state: RootState) => !!state.ship.info.charterVoyage;

export const selectShipTime = (state: RootState) => state.ship.time;
export const selectShipTimeMillis = (state: RootState) => state.ship.time.shipTimeMillis;
export const selectShipTimeZoneOffset = (state: RootState) => state.ship.time.shipTimeZoneOffset;

/**
 * The ship's local time in milliseconds, or undefined if the ship's time isn't known. In this case, the selectors below
 * return null.
 */
export const selectShipLocalMillis = (state: RootState) => getShipLocalMillis(state.ship.time);
/** The ship's local time, as a date-time in UTC. */
export const selectShipDateTime = createSelector([selectShipLocalMillis], (millis) =>
  millis ? DateTime.fromMillis(millis, { zone: "utc" }) : null,
);
/** The current date on the ship, e.g. "2026-05-31". */
export const selectShipDate = createSelector([selectShipDateTime], (now) => now?.toISODate() ?? null);
/** Start of the current day on the ship. Returns the same object all day. */
export const selectShipDayStart = createSelector([selectShipDate], (date) =>
  date ? DateTime.fromISO(date, { zone: "utc" }) : null,
);

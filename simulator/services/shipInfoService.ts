/*
 * Answers read-only questions about the ship: its identity, its clock, its itinerary and the state
 * of the fleet. The handlers are registered under open and work from the call's root, world, query
 * or path parameters, without changing anything here. An itinerary can be reached by days or by
 * booking number, and both ways end in getItinerary.
 */
import type { Call, Service } from "../http/Service";
import { SHIP } from "../world/brand";
import { fromCompactDay, toWallClock } from "../world/days";
import { getFleetStatus } from "../world/fleet";
import { findSailingOn, getItinerary } from "../world/voyages";
import { getShipDay, getShipTime, getUtcTime } from "../world/World";
import { requireBooking } from "./access";

/** Returns the itinerary of the sailing that includes the requested days. Defaults to the ship's current day. */
function getShipItinerary({ world, query }: Call) {
  const from = query.from ? fromCompactDay(query.from) : getShipDay(world);
  // With only a start day, the range is that single day.
  const to = query.to ? fromCompactDay(query.to) : from;
  const sailing = findSailingOn(world, from, to);
  // No matching sailing gives an empty list instead of an error.
  return sailing ? getItinerary(world, sailing) : [];
}

/**
 * The zone offset is sent in milliseconds, so an offsetHours of -4 becomes -14,400,000.
 */
export const shipInfoService: Service = {
  open: {
    "GET /shipinfo/v1.0.0/ship": ({ root }) => (root === "ship" ? SHIP : { code: "PUBLIC", name: "PUBLIC" }),
    "GET /shipinfo/v1.0.0/shipDateTime": ({ world }) => ({
      shipDateTime: toWallClock(getShipTime(world)),
      shipTimeMillis: getUtcTime(world),
      shipTimeZoneOffset: world.offsetHours * 3_600_000,
    }),
    "GET /shipinfo/v1.0.0/shipInfo": () => ({ charterVoyage: false }),
    "GET /shipinfo/v1.0.0/shipItinerary": getShipItinerary,
    "GET /shipinfo/shipItinerary/companyCode/QMR/bookingNumber/:bookingNumber": ({ world, params }) =>
      getItinerary(world, requireBooking(params.bookingNumber).sailing),
    "GET /shipinfo/v1.0.0/fleetStatus": ({ world }) => getFleetStatus(world),
  },
};

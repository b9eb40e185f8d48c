/*
 * Serves ship facts as plain lookups: each handler reads the call and returns a value, and keeps
 * no state between calls. The current day and time come from the world, not from the host's clock
 * directly. The two itinerary routes differ in how they pick the sailing, one by days and one
 * through needBooking, and then share itinerary.
 */
import type { Call, Service } from "../frame/Service";
import { SHIP } from "../world/brand";
import { fromCompactDay, toWallClock } from "../world/days";
import { fleetStatus } from "../world/fleet";
import { itinerary, sailingOn } from "../world/voyages";
import { shipDay, shipTime, worldTime } from "../world/World";
import { needBooking } from "./access";

/** Of the ship's sailing now; off the ship of the one that holds the days asked for. */
function shipItinerary({ world, query }: Call) {
  // An absent or empty from falls back to the ship's day, even when to is given.
  const from = query.from ? fromCompactDay(query.from) : shipDay(world);
  const to = query.to ? fromCompactDay(query.to) : from;
  const sailing = sailingOn(world, from, to);
  // Callers get an empty list when no sailing matches.
  return sailing ? itinerary(world, sailing) : [];
}

export const shipinfo: Service = {
  open: {
    "GET /shipinfo/v1.0.0/ship": ({ root }) => (root === "ship" ? SHIP : { code: "PUBLIC", name: "PUBLIC" }),
    "GET /shipinfo/v1.0.0/shipDateTime": ({ world }) => ({
      shipDateTime: toWallClock(shipTime(world)),
      shipTimeMillis: worldTime(world),
      shipTimeZoneOffset: world.offsetHours * 3_600_000,
    }),
    "GET /shipinfo/v1.0.0/shipInfo": () => ({ charterVoyage: false }),
    "GET /shipinfo/v1.0.0/shipItinerary": shipItinerary,
    "GET /shipinfo/shipItinerary/companyCode/QMR/bookingNumber/:bookingNumber": ({ world, params }) =>
      itinerary(world, needBooking(params.bookingNumber).sailing),
    "GET /shipinfo/v1.0.0/fleetStatus": ({ world }) => fleetStatus(world),
  },
};

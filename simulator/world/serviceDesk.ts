import { newNumber } from "./schedule";
import { perWorld, shipTime, type World, worldTime } from "./World";

const MINUTE_MS = 60_000;

interface Request {
  id: string;
  guest: string;
  text: string;
  since: number;
  /** The desk can't do it, or not now. */
  refusal?: "Voided" | "Postponed";
}

const requestsOf = perWorld((): Request[] => []);

const CODES = { New: "1", Assigned: "2", Closed: "3", Postponed: "4", Voided: "5" };

/** The last charger is out already, and nobody climbs a ladder at night. */
function refusalOf(world: World, text: string) {
  const hour = new Date(shipTime(world)).getUTCHours();
  if (text.includes("Phone charger")) return "Voided";
  return text.includes("Fix a lamp") && (hour < 7 || hour >= 22) ? "Postponed" : undefined;
}

export function takeRequest(world: World, guest: string, text: string) {
  const refusal = refusalOf(world, text);
  requestsOf(world).push({ id: newNumber(), guest, text, since: worldTime(world), refusal });
}

/** The oldest first. */
export const requestsBy = (world: World, guest: string) =>
  requestsOf(world)
    .filter((request) => request.guest === guest)
    .map(({ id, text, since, refusal }) => {
      const minutes = (worldTime(world) - since) / MINUTE_MS;
      const done = minutes < 15 ? "Assigned" : "Closed";
      const statusDescription = minutes < 2 ? "New" : (refusal ?? done);
      const created = new Date(since).toISOString();
      return {
        serviceOrderId: id,
        serviceRequest: text,
        statusCode: CODES[statusDescription],
        statusDescription,
        dateCreated: created,
        dateModified: created,
      };
    });

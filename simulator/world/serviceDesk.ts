import { createId } from "./schedule";
import { getShipTime, getUtcTime, memoizePerWorld, type World } from "./World";

const MINUTE_MS = 60_000;

interface ServiceRequest {
  id: string;
  guest: string;
  text: string;
  since: number;
  /** Set if the service desk rejects or postpones the request. */
  refusal?: "Voided" | "Postponed";
}

const getServiceRequests = memoizePerWorld((): ServiceRequest[] => []);

const MINUTES_UNTIL_READ = 2;
const MINUTES_UNTIL_CLOSED = 15;

const STATUS_CODES = { New: "1", Assigned: "2", Closed: "3", Postponed: "4", Voided: "5" };

/**
 * Returns "Voided" or "Postponed" if the service desk can't fulfil a request now. It has no phone chargers left, and
 * doesn't fix lamps at night.
 */
function getRefusal(world: World, text: string) {
  const hour = new Date(getShipTime(world)).getUTCHours();
  if (text.includes("Phone charger")) return "Voided";
  return text.includes("Fix a lamp") && (hour < 7 || hour >= 22) ? "Postponed" : undefined;
}

export function addServiceRequest(world: World, guest: string, text: string) {
  const refusal = getRefusal(world, text);
  getServiceRequests(world).push({ id: createId(), guest, text, since: getUtcTime(world), refusal });
}

/** Returns a guest's service requests, oldest first. */
export const getGuestServiceRequests = (world: World, guest: string) =>
  getServiceRequests(world)
    .filter((request) => request.guest === guest)
    .map(({ id, text, since, refusal }) => {
      const minutes = (getUtcTime(world) - since) / MINUTE_MS;
      const progress = minutes < MINUTES_UNTIL_CLOSED ? "Assigned" : "Closed";
      const statusDescription = minutes < MINUTES_UNTIL_READ ? "New" : (refusal ?? progress);
      const created = new Date(since).toISOString();
      return {
        serviceOrderId: id,
        serviceRequest: text,
        statusCode: STATUS_CODES[statusDescription],
        statusDescription,
        dateCreated: created,
        dateModified: created,
      };
    });

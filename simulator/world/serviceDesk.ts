import { createId } from "./schedule";
import { getShipTime, getUtcTime, memoizePerWorld, type World } from "./World";

const MINUTE_MS = 60_000;

interface ServiceRequest {
  id: string;
  guest: string;
  text: string;
  since: number;
  /** The desk can't do it, or not now. */
  refusal?: "Voided" | "Postponed";
}

const getServiceRequests = memoizePerWorld((): ServiceRequest[] => []);

const STATUS_CODES = { New: "1", Assigned: "2", Closed: "3", Postponed: "4", Voided: "5" };

/** The last charger is out already, and nobody climbs a ladder at night. */
function getRefusal(world: World, text: string) {
  const hour = new Date(getShipTime(world)).getUTCHours();
  if (text.includes("Phone charger")) return "Voided";
  return text.includes("Fix a lamp") && (hour < 7 || hour >= 22) ? "Postponed" : undefined;
}

export function addServiceRequest(world: World, guest: string, text: string) {
  const refusal = getRefusal(world, text);
  getServiceRequests(world).push({ id: createId(), guest, text, since: getUtcTime(world), refusal });
}

/** The oldest first. */
export const getGuestServiceRequests = (world: World, guest: string) =>
  getServiceRequests(world)
    .filter((request) => request.guest === guest)
    .map(({ id, text, since, refusal }) => {
      const minutes = (getUtcTime(world) - since) / MINUTE_MS;
      const done = minutes < 15 ? "Assigned" : "Closed";
      const statusDescription = minutes < 2 ? "New" : (refusal ?? done);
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

import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { toTitleCase } from "#core/text";
import { parseIsoUtc } from "#core/time";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ServiceOrder } from "#state/shapes/account";
import type { HomepageConfig } from "#state/shapes/content";
import type { Restaurant, VenueOrder } from "#state/shapes/venues";

/** An order as the guest's list shows it. */
export interface OrderEntry {
  id: string;
  created: string;
  /** Of a venue's order only. */
  modified?: string;
  deptName: string;
  image: { src?: string | null };
  items: { name: string; quantity?: number | string; addOns?: { itemAddOnName: string }[]; notes?: string }[];
  statusDesc: string;
  /** Percent. */
  statusInfo: { progress: number; text: string };
}

interface Orders {
  restaurants: Record<string, Restaurant>;
  venueOrders: readonly VenueOrder[];
  serviceOrders: readonly ServiceOrder[];
  config: HomepageConfig;
}

function venueStatus(status: string, { name, location }: Restaurant, { formatMessage }: IntlShape) {
  switch (status) {
    case "PROCESSING":
      return { progress: 66, text: formatMessage(appMessages.venueOrderProcessing) };
    case "READY": {
      const text = formatMessage(appMessages.venueOrderReady, { venueName: name, venueLocation: location });
      return { progress: 100, text };
    }
    case "COMPLETE":
      return { progress: 100, text: formatMessage(appMessages.venueOrderComplete) };
    default:
      return { progress: 33, text: formatMessage(appMessages.venueOrderNew) };
  }
}

function roomStatus(status: string, orderType: string, { formatMessage }: IntlShape) {
  switch (status) {
    case "Postponed":
      return { progress: 0, text: formatMessage(appMessages.roomOrderPostponed) };
    case "Voided":
      return { progress: 0, text: formatMessage(appMessages.roomOrderVoided) };
    case "Assigned":
      return { progress: 66, text: formatMessage(appMessages.roomOrderAssigned) };
    case "Closed":
      return { progress: 100, text: formatMessage(appMessages.roomOrderCompleted, { orderType }) };
    default:
      return { progress: 33, text: formatMessage(appMessages.roomOrderNew) };
  }
}

/** Reads what `amenityOrderSummary` has written. */
export function readServiceRequest(request: string): { orderType: string; items: OrderEntry["items"] } {
  const partsFrom = (start: number) => request.slice(start).split(",");
  const single = (name: string) => ({ name: name.trim(), quantity: 1 });
  if (request.startsWith("Pick up")) return { orderType: "picked up", items: partsFrom(9).map(single) };
  if (request.startsWith("Service Request")) return { orderType: "completed", items: partsFrom(16).map(single) };
  const items = partsFrom(9).map((part) => {
    const [name = "", quantity] = part.split(":");
    return { name: name.trim(), quantity: quantity?.trim() };
  });
  return { orderType: "delivered", items };
}

/** All that the guest has ordered on this voyage, the newest first. */
export function orderEntries({ restaurants, venueOrders, serviceOrders, config }: Orders, intl: IntlShape) {
  const byKey = new Map(Object.entries(restaurants).map(([key, restaurant]) => [key.toLowerCase(), restaurant]));
  const roomImage = config.content?.filter(({ name }) => name === "In Room Amenities").at(-1)?.items?.[0]?.image;

  const ofVenues = venueOrders.flatMap((order): OrderEntry[] => {
    const { id, deptId = "", created = "", modified, items = [], statusDesc = "" } = order;
    const restaurant = byKey.get(deptId.toLowerCase());
    if (!restaurant) return [];
    return [
      {
        id: String(id),
        created,
        modified,
        items,
        statusDesc,
        deptName: toTitleCase(restaurant.name),
        image: { src: restaurant.images.venue },
        statusInfo: venueStatus(statusDesc, restaurant, intl),
      },
    ];
  });
  const ofSuite = serviceOrders.map((order): OrderEntry => {
    const {
      serviceOrderId,
      serviceRequest = "",
      statusDescription: statusDesc = "",
      dateCreated: created = "",
    } = order;
    const { orderType, items } = readServiceRequest(serviceRequest);
    return {
      id: String(serviceOrderId ?? ""),
      created,
      items,
      statusDesc,
      deptName: "In Room Ordering",
      image: { src: roomImage?.src },
      statusInfo: roomStatus(statusDesc, orderType, intl),
    };
  });
  return [...ofVenues, ...ofSuite].sort((one, other) => other.created.localeCompare(one.created));
}

/** What was picked up stays among the current orders for an hour. */
export const isCurrentOrder = ({ statusDesc, modified }: OrderEntry, now: number) =>
  statusDesc !== "Closed" &&
  !(statusDesc === "COMPLETE" && now - parseIsoUtc(modified).toMillis() > TIME_CONSTANTS.ONE_HOUR_MS);

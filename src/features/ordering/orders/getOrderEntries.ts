import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { toTitleCase } from "#core/text";
import { parseIsoUtc } from "#core/time";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { ServiceOrder } from "#state/types/account";
import type { HomepageConfig } from "#state/types/content";
import type { Restaurant, VenueOrder } from "#state/types/venues";

/** Entry in the guest's order list. */
export interface OrderEntry {
  id: string;
  created: string;
  /** When the order was last changed. Only orders from venues have this time. */
  modified?: string;
  deptName: string;
  image: { src?: string | null };
  items: { name: string; quantity?: number | string; addOns?: { itemAddOnName: string }[]; notes?: string }[];
  statusDesc: string;
  /** Progress as a percentage, and a message that describes it. */
  statusInfo: { progress: number; text: string };
}

interface OrderEntrySources {
  restaurants: Record<string, Restaurant>;
  venueOrders: readonly VenueOrder[];
  serviceOrders: readonly ServiceOrder[];
  config: HomepageConfig;
}

function getVenueOrderStatus(status: string, { name, location }: Restaurant, { formatMessage }: IntlShape) {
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

function getRoomOrderStatus(status: string, orderType: string, { formatMessage }: IntlShape) {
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

/** Parses the text of an in-room order, as formatted by `amenityOrderSummary`. */
export function parseServiceRequest(request: string): { orderType: string; items: OrderEntry["items"] } {
  const splitItemsAfter = (heading: string) => request.slice(heading.length).split(",");
  const toSingleItem = (name: string) => ({ name: name.trim(), quantity: 1 });
  if (request.startsWith("Pick up")) {
    return { orderType: "picked up", items: splitItemsAfter("Pick up:\n").map(toSingleItem) };
  }
  if (request.startsWith("Service Request")) {
    return { orderType: "completed", items: splitItemsAfter("Service Request:").map(toSingleItem) };
  }
  const items = splitItemsAfter("Delivery:").map((part) => {
    const [name = "", quantity] = part.split(":");
    return { name: name.trim(), quantity: quantity?.trim() };
  });
  return { orderType: "delivered", items };
}

/** Returns all orders that the guest has placed on this voyage, newest first. */
export function getOrderEntries(
  { restaurants, venueOrders, serviceOrders, config }: OrderEntrySources,
  intl: IntlShape,
) {
  const restaurantsByKey = new Map(
    Object.entries(restaurants).map(([key, restaurant]) => [key.toLowerCase(), restaurant]),
  );
  const roomImage = config.content?.filter(({ name }) => name === "In Room Amenities").at(-1)?.items?.[0]?.image;

  const venueEntries = venueOrders.flatMap((order): OrderEntry[] => {
    const { id, deptId = "", created = "", modified, items = [], statusDesc = "" } = order;
    const restaurant = restaurantsByKey.get(deptId.toLowerCase());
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
        statusInfo: getVenueOrderStatus(statusDesc, restaurant, intl),
      },
    ];
  });
  const suiteEntries = serviceOrders.map((order): OrderEntry => {
    const {
      serviceOrderId,
      serviceRequest = "",
      statusDescription: statusDesc = "",
      dateCreated: created = "",
    } = order;
    const { orderType, items } = parseServiceRequest(serviceRequest);
    return {
      id: String(serviceOrderId ?? ""),
      created,
      items,
      statusDesc,
      deptName: "In Room Ordering",
      image: { src: roomImage?.src },
      statusInfo: getRoomOrderStatus(statusDesc, orderType, intl),
    };
  });
  return [...venueEntries, ...suiteEntries].sort((one, other) => other.created.localeCompare(one.created));
}

/** Whether the order is listed as current. An order stays current for an hour after the guest has picked it up. */
export const isCurrentOrder = ({ statusDesc, modified }: OrderEntry, now: number) =>
  statusDesc !== "Closed" &&
  !(statusDesc === "COMPLETE" && now - parseIsoUtc(modified).toMillis() > TIME_CONSTANTS.ONE_HOUR_MS);

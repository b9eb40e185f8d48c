/*
 * Handles venue orders and service requests for guests whose booking has been checked. Apart from
 * the open toggles, each route starts with requireGuestBooking, directly or through
 * requireGuestInBody. An order is tested step by step, and a failed test throws before the world
 * is changed. Amounts are computed in cents and divided by 100 only for the charge.
 */
import { requireString } from "../http/fields";
import { badRequest, HttpError } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import {
  findUnavailableItemIds,
  getBillInCents,
  getGuestOrders,
  getOrderToggles,
  getPriceInCents,
  isVenueOpen,
  type OrderedItem,
  takeOrder,
} from "../world/orders";
import { findPersonById } from "../world/people";
import { getRestaurant } from "../world/restaurants";
import { addServiceRequest, getGuestServiceRequests } from "../world/serviceDesk";
import { chargeAccount } from "../world/statement";
import { requireGuestBooking } from "./access";

function requireGuestInBody(call: SignedInCall) {
  const guestId = requireString(call.body, "fidelioId");
  requireGuestBooking(call, guestId);
  return guestId;
}

function orderFromVenue(call: SignedInCall) {
  const { world, body } = call;
  const guestId = requireGuestInBody(call);
  const deptId = requireString(body, "deptId");
  const items = (Array.isArray(body.items) ? body.items : []) as OrderedItem[];
  // Quantities 1 and 9 pass, 0 and 10 don't; an undefined one fails as well because the test is
  // negated.
  if (!items.length || items.some(({ quantity }) => !(quantity >= 1 && quantity <= 9))) {
    throw badRequest("One to nine of each item");
  }
  if (!isVenueOpen(world, deptId)) throw new HttpError(409, "CM-7008", "The venue is closed");
  const missingItems = findUnavailableItemIds(world, deptId, items);
  if (missingItems.length)
    throw new HttpError(409, "CM-7009", "Items are unavailable", { items: `[${missingItems.join()}]` });
  // The client's total has to agree to the cent: 12.5 becomes 1250. A missing total becomes NaN,
  // which equals nothing, and is refused.
  if (Math.round(Number(body.totalPrice) * 100) !== getPriceInCents(deptId, items))
    throw badRequest("The sum is wrong");
  // The charge must stay below the tests, or a refused order would still be billed.
  chargeAccount(world, findPersonById(guestId), getRestaurant(deptId).name, getBillInCents(deptId, items) / 100);
  return takeOrder(world, { guest: guestId, deptId, items });
}

/** Food and drink orders, and service requests from the suites. */
export const orderingService: Service = {
  open: { "GET /order/v1.0.0/orderToggles": ({ world }) => getOrderToggles(world) },
  signedIn: {
    "GET /order/v1.0.0/companyCode/QMR": (call) => {
      requireGuestBooking(call, call.query.fidelioId);
      return getGuestOrders(call.world, call.query.fidelioId ?? "");
    },
    "POST /order/v1.0.0/companyCode/QMR/create": orderFromVenue,
    "POST /servicerequest/v1.0.0/order": (call) => {
      // Arguments are evaluated from left to right, so the booking check comes first and nothing
      // is added if either call throws.
      addServiceRequest(call.world, requireGuestInBody(call), requireString(call.body, "serviceRequest"));
      return { accepted: true };
    },
    "POST /servicerequest/v1.0.0/status": (call) => ({
      serviceOrders: getGuestServiceRequests(call.world, requireGuestInBody(call)),
    }),
  },
};

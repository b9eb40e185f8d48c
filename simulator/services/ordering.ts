/*
 * Takes orders for food and drink, charges them to the guest and passes on service requests. The
 * signed-in routes hand the guest's id to bookingFor before they read or change anything in the
 * world. An order then runs through a fixed chain: quantities, opening hours, availability and
 * price. Only when all of these hold is the statement charged and the order stored.
 */
import { textField } from "../frame/fields";
import { badRequest, Refusal } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import {
  billOf,
  isOpen,
  type OrderedItem,
  priceOf,
  switches,
  takeOrder,
  unavailableItems,
  venueOrdersOf,
} from "../world/kitchen";
import { personById } from "../world/people";
import { restaurant } from "../world/restaurants";
import { requestsBy, takeRequest } from "../world/serviceDesk";
import { charge } from "../world/statement";
import { bookingFor } from "./access";

/**
 * Returns the id only after bookingFor has let it pass, so callers can use the result directly.
 */
function guestOf(call: SignedInCall) {
  const guest = textField(call.body, "fidelioId");
  bookingFor(call, guest);
  return guest;
}

function order(call: SignedInCall) {
  const { world, body } = call;
  const guest = guestOf(call);
  const deptId = textField(body, "deptId");
  const items = (Array.isArray(body.items) ? body.items : []) as OrderedItem[];
  // The negated range also refuses a missing or non-numeric quantity, since its comparisons are
  // false.
  if (!items.length || items.some(({ quantity }) => !(quantity >= 1 && quantity <= 9))) {
    throw badRequest("One to nine of each item");
  }
  if (!isOpen(world, deptId)) throw new Refusal(409, "CM-7008", "The venue is closed");
  const missing = unavailableItems(world, deptId, items);
  if (missing.length) throw new Refusal(409, "CM-7009", "Items are unavailable", { items: `[${missing.join()}]` });
  // Both sides are in cents. Rounding is needed because 19.99 * 100 gives slightly less than 1999.
  if (Math.round(Number(body.totalPrice) * 100) !== priceOf(deptId, items)) throw badRequest("The sum is wrong");
  charge(world, personById(guest), restaurant(deptId).name, billOf(deptId, items) / 100);
  return takeOrder(world, { guest, deptId, items });
}

/** Kitchen and bars, and the desk that looks after the suites. */
export const ordering: Service = {
  open: { "GET /order/v1.0.0/orderToggles": ({ world }) => switches(world) },
  signedIn: {
    "GET /order/v1.0.0/companyCode/QMR": (call) => {
      bookingFor(call, call.query.fidelioId);
      return venueOrdersOf(call.world, call.query.fidelioId ?? "");
    },
    "POST /order/v1.0.0/companyCode/QMR/create": order,
    "POST /servicerequest/v1.0.0/order": (call) => {
      takeRequest(call.world, guestOf(call), textField(call.body, "serviceRequest"));
      return { accepted: true };
    },
    "POST /servicerequest/v1.0.0/status": (call) => ({ serviceOrders: requestsBy(call.world, guestOf(call)) }),
  },
};

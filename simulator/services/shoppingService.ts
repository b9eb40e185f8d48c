/*
 * Translates signed-in shop requests into calls on the shop and schedule modules. A handler
 * resolves the booking from the path or the body, validates the list it was sent, and passes both
 * on as needed. Money moves through a callback: checkOutCart and buyWithoutCart receive it, and it
 * applies the card rule to the total it is given. Cart contents live behind getCartItems, so this
 * code holds no cart of its own.
 */
import { badRequest } from "../http/HttpError";
import type { Service, SignedInCall } from "../http/Service";
import { payByCard } from "../world/cards";
import { getScheduleDays } from "../world/schedule";
import {
  addToCart,
  buyWithoutCart,
  checkOutCart,
  getCartItems,
  getPricedCart,
  isShortlyBeforeVoyage,
  type PurchaseRequest,
  refundExcursions,
  toItemList,
} from "../world/shop";
import { requireOwnBooking } from "./access";

const requireBookingInPath = (call: SignedInCall) => requireOwnBooking(call, call.params.bookingNumber);
/**
 * Body values are untyped, so the number is turned into a string; a missing or null one becomes
 * empty, not "undefined" or "null".
 */
const requireBookingInBody = (call: SignedInCall) => requireOwnBooking(call, String(call.body.bookingNumber ?? ""));

/**
 * Throws a bad request that names the field. The caller's cast afterwards is unchecked, so code
 * that uses the elements must not assume their fields exist.
 */
const requireList = (value: unknown, name: string): unknown[] => {
  if (!Array.isArray(value)) throw badRequest(`${name} is missing`);
  return value;
};

/**
 * Returns a function that charges a total to the card. In the last three days before the voyage, the card is optional,
 * because guests can pay with their onboard account instead.
 */
const createPayCallback =
  ({ world, body }: SignedInCall) =>
  (total: number) => {
    // A total of 0 never requires a card, however far off the voyage is.
    const needsCard = total > 0 && !isShortlyBeforeVoyage(world);
    // Sending card details is enough to charge the card, even shortly before the voyage. When a
    // card is required but absent, payByCard receives undefined and has to deal with it.
    if (body.creditCardInfo || needsCard) payByCard(world, body.creditCardInfo);
  };

/**
 * Serves both purchase routes, which differ in the body field that holds the list and in the
 * forced type. The booking check comes first, so its refusal wins over a missing list.
 */
function purchaseForBooking(call: SignedInCall, name: string, type?: "EXCURSION") {
  requireBookingInBody(call);
  // Copies each request instead of altering the body. With "EXCURSION", a request of type "X"
  // leaves as "EXCURSION"; with no type, the spread of undefined adds nothing.
  const requests = (requireList(call.body[name], name) as PurchaseRequest[]).map((request) => ({
    ...request,
    ...(type && { type }),
  }));
  return buyWithoutCart(call.world, requests, createPayCallback(call));
}

/**
 * Pre-cruise shop. The server stores one cart per booking, so all guests in a booking see the same cart.
 */
export const shoppingService: Service = {
  signedIn: {
    "POST /shopping/v1.0.0/companyCode/QMR/cart/addItems/bookingNumber/:bookingNumber": (call) => {
      const booking = requireBookingInPath(call);
      // The body itself is the list here; "items" only names it in the error.
      addToCart(call.world, booking, requireList(call.body, "items") as PurchaseRequest[]);
      return { itemList: toItemList(getCartItems(call.world, booking)) };
    },
    "GET /shopping/v1.0.0/companyCode/QMR/cart/bookingNumber/:bookingNumber": (call) =>
      getPricedCart(call.world, requireBookingInPath(call)),
    "POST /shopping/v1.0.0/companyCode/QMR/cart/removeItems/bookingNumber/:bookingNumber/": (call) => {
      const items = getCartItems(call.world, requireBookingInPath(call));
      const removed = (call.query.itemIds ?? "").split(",");
      for (const id of removed) {
        // The search runs again for each id because earlier removals shift the positions. Ids
        // "a,a" remove two entries with id "a" if there are two, and an unknown id is skipped.
        const index = items.findIndex((item) => item.id === id);
        if (index >= 0) items.splice(index, 1);
      }
    },
    "POST /shopping/v1.0.0/companyCode/QMR/checkout": (call) => {
      const { world, body } = call;
      // Ids become strings, so 7 and "7" are treated alike. A missing list is refused before the
      // booking is looked up.
      const ids = requireList(body.itemIds, "itemIds").map(String);
      checkOutCart(world, requireBookingInBody(call), ids, createPayCallback(call));
    },
    "POST /shopping/v1.0.0/companyCode/QMR/purchase": (call) => purchaseForBooking(call, "cartItems"),
    "GET /shopping/v1.0.0/companyCode/QMR/purchases/bookingNumber/:bookingNumber": (call) => {
      // The ids of the whole party select the schedule and are also returned as the guest list.
      const guests = requireBookingInPath(call).party.map(({ id }) => id);
      return { userSchedule: getScheduleDays(call.world, guests), guests: guests.map((id) => ({ id })) };
    },
    "POST /shopping/v1.0.0/companyCode/QMR/refund": (call) => {
      requireBookingInBody(call);
      // Falling back to an empty object makes a missing refund block fail in requireList as a bad
      // request.
      const { guestItemIds } = (call.body.shoppingRefund ?? {}) as { guestItemIds?: unknown };
      return refundExcursions(call.world, requireList(guestItemIds, "guestItemIds").map(String));
    },
    "POST /excursions/v1.0.0/tour/companyCode/QMR/purchase": (call) =>
      purchaseForBooking(call, "excursionCartItems", "EXCURSION"),
  },
};

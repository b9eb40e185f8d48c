/*
 * Handles the shop requests of signed-in guests: filling and emptying a cart, checking out, buying
 * directly, listing purchases and refunding. Handlers look up the booking through ownBooking,
 * check that lists really are lists, and leave the selling to the shop module. Checkout and direct
 * purchase also hand over a payment callback, so the shop supplies the total and this code decides
 * whether the card is used.
 */
import { badRequest } from "../frame/refusal";
import type { Service, SignedInCall } from "../frame/Service";
import { payByCard } from "../world/cards";
import { daysBetween } from "../world/days";
import { scheduleDays } from "../world/schedule";
import { addToCart, buy, cartItems, cartOf, checkOut, itemList, refund, type Wish } from "../world/shop";
import { shipDay } from "../world/World";
import { ownBooking } from "./access";

const bookingOf = (call: SignedInCall) => ownBooking(call, call.params.bookingNumber);
/**
 * The fallback keeps a missing number from turning into the text "undefined".
 */
const bookingInBody = (call: SignedInCall) => ownBooking(call, String(call.body.bookingNumber ?? ""));

/**
 * Only the outer array is checked. An empty list passes, and the elements keep whatever shape the
 * client sent.
 */
const listIn = (value: unknown, name: string): unknown[] => {
  if (!Array.isArray(value)) throw badRequest(`${name} is missing`);
  return value;
};

/** What costs something needs a card, but for the last 72 hours: then it goes on the account on board. */
const paying =
  ({ world, body }: SignedInCall) =>
  (total: number) => {
    // The limit counts whole ship days and includes the third: 3 days left is late, 4 is not.
    const isLate = daysBetween(shipDay(world), world.sailings.next) <= 3;
    // A card that was sent is used even for a total of 0. With no card, a total of 50 goes to
    // payByCard 4 days ahead but skips it 3 days ahead.
    if (body.creditCardInfo || (total > 0 && !isLate)) payByCard(world, body.creditCardInfo);
  };

function purchase(call: SignedInCall, name: string, type?: "EXCURSION") {
  bookingInBody(call);
  // The type is spread last, so it overrides one sent by the client; without a type argument the
  // wish keeps its own.
  const wishes = (listIn(call.body[name], name) as Wish[]).map((wish) => ({ ...wish, ...(type && { type }) }));
  return buy(call.world, wishes, paying(call));
}

/** Sells before the voyage: a cart for each booking, kept here, so that all phones of its guests show the same. */
export const shopping: Service = {
  signedIn: {
    "POST /shopping/v1.0.0/companyCode/QMR/cart/addItems/bookingNumber/:bookingNumber": (call) => {
      const booking = bookingOf(call);
      addToCart(call.world, booking, listIn(call.body, "items") as Wish[]);
      return { itemList: itemList(cartItems(call.world, booking)) };
    },
    "GET /shopping/v1.0.0/companyCode/QMR/cart/bookingNumber/:bookingNumber": (call) =>
      cartOf(call.world, bookingOf(call)),
    "POST /shopping/v1.0.0/companyCode/QMR/cart/removeItems/bookingNumber/:bookingNumber/": (call) => {
      const items = cartItems(call.world, bookingOf(call));
      const removed = (call.query.itemIds ?? "").split(",");
      for (const id of removed) {
        const index = items.findIndex((item) => item.id === id);
        // Removal works by changing the array in place, as nothing is written back. The index
        // check matters because splice(-1, 1) would drop the last item for an unknown id.
        if (index >= 0) items.splice(index, 1);
      }
    },
    "POST /shopping/v1.0.0/companyCode/QMR/checkout": (call) => {
      const { world, body } = call;
      const ids = listIn(body.itemIds, "itemIds").map(String);
      checkOut(world, bookingInBody(call), ids, paying(call));
    },
    "POST /shopping/v1.0.0/companyCode/QMR/purchase": (call) => purchase(call, "cartItems"),
    "GET /shopping/v1.0.0/companyCode/QMR/purchases/bookingNumber/:bookingNumber": (call) => {
      const guests = bookingOf(call).party.map(({ id }) => id);
      return { userSchedule: scheduleDays(call.world, guests), guests: guests.map((id) => ({ id })) };
    },
    "POST /shopping/v1.0.0/companyCode/QMR/refund": (call) => {
      bookingInBody(call);
      // The empty object lets a missing shoppingRefund end in the bad request from listIn rather
      // than a TypeError.
      const { guestItemIds } = (call.body.shoppingRefund ?? {}) as { guestItemIds?: unknown };
      return refund(call.world, listIn(guestItemIds, "guestItemIds").map(String));
    },
    "POST /excursions/v1.0.0/tour/companyCode/QMR/purchase": (call) =>
      purchase(call, "excursionCartItems", "EXCURSION"),
  },
};

import type { Action } from "@reduxjs/toolkit";
import { defer, NEVER } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import {
  purchasePreCruiseCartItem,
  purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
} from "#features/commerce/actions";
import { bvzStatusActions } from "#features/commerce/packageOffer/reducers";
import { createWaitlistReservationAction, startDiningReservation } from "#features/dining/actions";
import { cancelXDiningEvent, reserveXDiningEvent } from "#features/events/actions";
import { startShorexReservation } from "#features/excursions/actions";
import { crewAppreciationSubmitActions } from "#features/onboard/crewAppreciation/reducers";
import { requestAmenities, venueCreateOrder } from "#features/ordering/actions";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { cartActions } from "#state/actions/cart";
import { cancelXDiningReservation } from "#state/actions/dining";
import { addUserEvent, removeUserEvent } from "#state/actions/events";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { aLaCartePurchaseAction } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { epics } from "./epics";
import { createRootEpic } from "./store/createRootEpic";

beforeEach(() => void vi.useFakeTimers({ now: new Date("2026-03-10T10:00:00Z") }));
afterEach(() => void vi.useRealTimers());

const guest = { userID: "1", firstName: "Ada", lastName: "Lind" };
const time = "2026-04-03T19:00:00.000Z";
const slot = { serviceDate: time, serviceTime: time };
const restaurant = { restaurantKey: "KELVO", secondaryFlowId: "7" };
const cart = { pathname: "/purchase/confirm", state: { type: "cart", payload: { cartDetails: {} } } };

/** Creates an action with only those arguments that its request needs. */
const create = (creator: (...args: never[]) => Action, ...args: unknown[]) => creator(...(args as never[]));

test.each([
  ["pays for the cart", create(cartActions.purchaseCartItems, { itemIds: [] }, cart, "")],
  ["adds an item to the cart", create(cartActions.addItemToCart, [], "", "/spa")],
  ["removes an item from the cart", create(cartActions.removeItemFromCart, "1")],
  ["buys an excursion", create(purchasePreCruiseExcursionAction, {}, [{ guestId: "1" }], {}, 9, {})],
  ["buys a spa treatment", create(purchasePreCruiseCartItem, {}, [guest], [{}], {}, slot, 9, {})],
  ["buys a table", create(purchasePreCruiseDiningCart, {}, [guest], [{}], restaurant, slot, 9, {})],
  ["reserves a table à la carte", create(aLaCartePurchaseAction, [guest], [{}], restaurant, slot)],
  ["cancels an excursion", create(startShorexBookingCancellation, { guestItemIds: ["1"] })],
  ["buys a package", create(bvzStatusActions.purchaseBvz)],
  ["books an excursion on board", create(startShorexReservation, { departureID: 5, selectedGuests: [] })],
  ["reserves a table on board", create(startDiningReservation, { date: time, time, restaurantKey: "KELVO" })],
  ["joins a waitlist", create(createWaitlistReservationAction, { selectedGuests: {} })],
  ["leaves a waitlist", create(cancelXDiningReservation, { bookingId: "b" })],
  ["reserves seats at an event", create(reserveXDiningEvent, { eventId: "5", guestInfo: [guest] })],
  ["cancels seats at an event", create(cancelXDiningEvent, { bookingId: "b" })],
  ["saves an event", create(addUserEvent, { id: "5" })],
  ["removes an event", create(removeUserEvent, { id: "5", event: { id: "5" } })],
  ["orders a drink", create(venueCreateOrder, {}, { items: [] }, "/")],
  ["orders something to the suite", create(requestAmenities, "Robe: 1", "/")],
  ["contributes to the crew", create(crewAppreciationSubmitActions.submitContribution, { finalAmount: 9 })],
])("two quick taps send one request when a guest %s", async (_, action) => {
  const requests: string[] = [];
  const send = (path: string) =>
    defer(() => {
      requests.push(path);
      return NEVER;
    });
  const { dispatch, setState } = createEpicTestStore(createRootEpic(epics), {
    getJson: () => NEVER,
    postJson: send,
    deleteJson: send,
  });
  const booking = { bookingNumber: "B", shipCode: "QP", voyageId: "V", sailDate: "20260401" };
  setState(
    (state) =>
      ({
        ...state,
        account: {
          ...state.account,
          cruiseBookings: [booking],
          user: { ...state.account.user, principal: "1", token: "t", party: [guest] },
        },
        app: { ...state.app, network: "SHIP", featureFlags: { EVENT_TICKETING: true, BVZ_ONBOARD: true } },
        ship: { ...state.ship, code: "QP" },
      }) as unknown as RootState,
  );
  dispatch(action);
  await vi.advanceTimersByTimeAsync(300);
  dispatch({ ...action });
  await vi.advanceTimersByTimeAsync(300);
  expect(requests).toHaveLength(1);
});

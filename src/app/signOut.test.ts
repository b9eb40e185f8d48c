import type { Action } from "@reduxjs/toolkit";
import { Subject } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { NetworkState } from "#core/states";
import { setEmergencyContact } from "#features/checkin/actions";
import { purchaseOutcomeUnknown } from "#features/commerce/actions";
import { updateUserEvent } from "#features/events/actions";
import { submitMessage } from "#features/messaging/chat/actions";
import { venueCreateOrder } from "#features/ordering/actions";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { getSurveyUrl, logout } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { crewLoginSuccess } from "#state/actions/crew";
import { checkPendingReservation } from "#state/actions/tickets";
import type { RootState } from "#state/RootState";
import { epics } from "./epics";
import { createRootEpic } from "./store/createRootEpic";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const ticket = { id: "T", type: "DINING" };
const purchase = cartActions.purchaseCartItems(
  { itemIds: ["1"] },
  { pathname: "/purchase/confirm", state: { type: "cart", payload: { cartDetails: {} } } },
  "cart",
);

/** Signs in a guest who is on the payment page, with all the data that the epics below need for their requests. */
const signInOnPaymentPage = (network: NetworkState) => (state: RootState) =>
  ({
    ...state,
    account: {
      ...state.account,
      olci: { checkin: { bookingNumber: "B" } },
      tickets: [ticket],
      user: {
        ...state.account.user,
        token: "t",
        principal: "7",
        details: { countryCode: "US" },
        party: [{ userID: "7" }],
      },
    },
    app: { ...state.app, network },
    router: { location: { pathname: "/purchase", state: { type: "cart" } } },
  }) as unknown as RootState;

test.each<[string, NetworkState, Action]>([
  ["a crew member's list of guests", "SHIP", crewLoginSuccess({ token: "t" })],
  ["a check-in step", "CLOUD", setEmergencyContact({ emergencyContacts: {}, successPath: "" } as never)],
  ["a change to an event", "SHIP", updateUserEvent({ eventId: "E", userEventId: 1 } as never)],
  ["a pending reservation", "CLOUD", checkPendingReservation({ reservationTicket: ticket } as never)],
  ["an unconfirmed purchase", "CLOUD", purchaseOutcomeUnknown(purchase, { message: "lost" } as never)],
  ["a cart that was paid on another device", "CLOUD", cartActions.getCartSuccess({})],
  ["an order", "SHIP", venueCreateOrder({ deptId: "CAFE" }, { items: [] }, "/order/confirmation")],
  ["a chat message", "SHIP", submitMessage({ conversationPartner: "8", messageBody: "Hello" })],
  ["a survey", "CLOUD", getSurveyUrl("4711", "V", "B")],
])("ignores a response that arrives after the guest has signed out: %s", async (_, network, action) => {
  for (const result of ["success", "failure"]) {
    const responses: Subject<unknown>[] = [];
    const sendRequest = () => {
      const response$ = new Subject();
      responses.push(response$);
      return response$;
    };
    const { dispatch, emitted, setState } = createEpicTestStore(
      createRootEpic(epics),
      new Proxy({}, { get: () => sendRequest }),
    );
    setState(signInOnPaymentPage(network));
    responses.length = 0;
    dispatch(action);
    await vi.advanceTimersByTimeAsync(1000);
    const pendingResponses = [...responses];
    expect(pendingResponses).not.toEqual([]);
    dispatch(logout());
    await vi.advanceTimersByTimeAsync(1000);
    const countsBefore = [emitted.length, responses.length];
    for (const response$ of pendingResponses) {
      if (result === "failure") response$.error({ status: 404 });
      else response$.next({ responseStatus: { requestStatus: "DENIED" }, request: {} });
    }
    // The sign-out request is still pending. Even so, no more actions or requests may follow.
    await vi.advanceTimersByTimeAsync(20_000);
    expect([emitted.length, responses.length]).toEqual(countsBefore);
  }
});

import { delay, filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { cartActions } from "#state/actions/cart";
import { doneWaitingFor } from "#state/actions/waiting";
import { calls } from "./api";
import { calls as cardOfferCalls } from "./cardOffer/api";
import { calls as packageCalls } from "./packageOffer/api";
import { epics as purchaseEpics } from "./purchases/epics";

/**
 * Clears the waiting flag that opens `AddedToCartDrawer`. Waits for the next tick, because React renders all actions of
 * one tick together and would miss the flag.
 */
const clearItemAddedFlagEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

// `calls` must come before `purchaseEpics`. Both receive the action when the guest retries a purchase in doubt, and
// `calls` must ignore this action while the purchase is still in doubt.
export const epics = [...calls, ...cardOfferCalls, ...packageCalls, clearItemAddedFlagEpic, ...purchaseEpics];

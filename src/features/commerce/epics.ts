import { delay, filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { cartActions } from "#state/actions/cart";
import { doneWaitingFor } from "#state/actions/waiting";
import { calls } from "./api";
import { calls as cardOfferCalls } from "./cardOffer/api";
import { calls as packageCalls } from "./packageOffer/api";
import { epics as purchaseEpics } from "./purchases/epics";

/**
 * Clears the waiting flag that opens `AddedToCartDrawer`. Waits for the next tick, because React would otherwise never
 * render while the flag is set.
 */
const clearItemAddedFlagEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

// `calls` must come before `purchaseEpics`. Both receive the action when the guest retries a purchase in doubt.
// `purchaseEpics` checks whether the purchase went through, and resends it if necessary. If `calls` came later, it
// could send the purchase a second time.
export const epics = [...calls, ...cardOfferCalls, ...packageCalls, clearItemAddedFlagEpic, ...purchaseEpics];

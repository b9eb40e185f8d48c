import { delay, filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { cartActions } from "#state/actions/cart";
import { doneWaitingFor } from "#state/actions/waiting";
import { calls } from "./api";
import { calls as cardOfferCalls } from "./cardOffer/api";
import { calls as packageCalls } from "./packageOffer/api";
import { epics as purchaseEpics } from "./purchases/epics";

/** Clears the flag of an addition in the next tick. React renders all actions of a tick together and would miss it. */
const clearItemAddedFlagEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

// The calls come first: they ignore a purchase in doubt, but would send it if `purchaseEpics` had already resolved it.
export const epics = [...calls, ...cardOfferCalls, ...packageCalls, clearItemAddedFlagEpic, ...purchaseEpics];

import { delay, filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { cartActions } from "#state/actions/cart";
import { doneWaitingFor } from "#state/actions/waiting";
import { calls } from "./api";
import { calls as cardOfferCalls } from "./cardOffer/api";
import { calls as packageCalls } from "./packageOffer/api";
import { settlePurchaseEpic } from "./unansweredPurchases";

/** Ends the mark of an addition once the screens have seen it: actions of one turn are drawn together. */
const endAdditionEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

export const epics = [...calls, ...cardOfferCalls, ...packageCalls, endAdditionEpic, settlePurchaseEpic];

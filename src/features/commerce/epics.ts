import { delay, filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { cartActions } from "#state/actions/cart";
import { routerReplace } from "#state/actions/router";
import { doneWaitingFor } from "#state/actions/waiting";
import { selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { calls } from "./api";
import { calls as cardOfferCalls } from "./cardOffer/api";
import { calls as packageCalls } from "./packageOffer/api";
import { selectIsPaying } from "./purchaseAnswers";
import { settlePurchaseEpic } from "./unansweredPurchases";

/** Ends the mark of an addition once the screens have seen it: actions of one turn are drawn together. */
const endAdditionEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

/** Paid before a reload, or on another phone: on the payment page there is nothing left to do, and the planner has it. */
const leavePaidCartEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(cartActions.getCartSuccess.match),
    filter(() => {
      const { pathname, state } = state$.value.router.location ?? {};
      const isCartPaid = pathname === "/purchase" && (state as PurchaseOrder | null)?.type === "cart";
      return isCartPaid && !selectCartItemList(state$.value).length && !selectIsPaying(state$.value);
    }),
    map(() => routerReplace("/itinerary")),
  );

export const epics = [
  ...calls,
  ...cardOfferCalls,
  ...packageCalls,
  endAdditionEpic,
  leavePaidCartEpic,
  settlePurchaseEpic,
];

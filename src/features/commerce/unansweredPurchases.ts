import { catchError, concat, defer, filter, from, map, mergeMap, of, retry, switchMap, takeUntil, timer } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { signsOut } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import {
  aLaCartePurchaseAction,
  type Purchase,
  purchasePreCruiseCartItem,
  purchasePreCruiseExcursionAction,
  purchaseUnanswered,
} from "#state/actions/purchases";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import type { ScheduleDay } from "#state/shapes/account";
import type { CartDetails } from "#state/shapes/cart";
import { type Expected, expectedOfCart, isBought } from "./model/isBought";
import { purchasesPath } from "./paths";
import {
  handleALaCartePurchaseSuccess,
  handleCheckoutSuccess,
  isAnswer,
  onCartItemPurchaseSuccess,
  onPreCruiseExcursionPurchaseSuccess,
  refusePurchase,
} from "./purchaseAnswers";

const { FIVE_SECONDS_MS } = TIME_CONSTANTS;

/** The last purchase that wasn't answered. Its next refusal may mean that it was made already. */
let inDoubt: string | undefined;

const goodsOf = (purchase: Purchase) => {
  if (cartActions.purchaseCartItems.match(purchase)) return (purchase.payload.data as { itemIds: string[] }).itemIds;
  if (purchasePreCruiseExcursionAction.match(purchase)) return purchase.confirmedGuests;
  return aLaCartePurchaseAction.match(purchase) ? purchase.payload.items : purchase.items;
};
const nameOf = (purchase: Purchase) => JSON.stringify(goodsOf(purchase));

/** What a failure leads to. A lost answer says nothing: the purchase may have been made, and paid. */
export function failPurchase(error: ApiError, state: RootState, purchase: Purchase) {
  if (isAnswer(error) && inDoubt !== nameOf(purchase)) return refusePurchase(error, state, purchase);
  return purchaseUnanswered(purchase, error);
}

/** What the purchases must hold if it was made. */
function expectedOf(purchase: Purchase): Expected[] {
  if (cartActions.purchaseCartItems.match(purchase)) {
    const { data, confirmReturn } = purchase.payload;
    const { state } = confirmReturn as { state?: { payload?: { cartDetails?: CartDetails } } };
    return expectedOfCart(state?.payload?.cartDetails ?? {}, (data as { itemIds: string[] }).itemIds);
  }
  if (purchasePreCruiseExcursionAction.match(purchase)) {
    const { confirmedGuests } = purchase;
    const guestIds = confirmedGuests.map(({ guestId }) => guestId);
    return [{ type: "SHOREX", blockId: confirmedGuests[0]?.blockId, guestIds }];
  }
  if (purchasePreCruiseCartItem.match(purchase)) {
    const { treatment, items, confirmedGuests } = purchase;
    const guestIds = confirmedGuests.map(({ userID }) => userID);
    return [{ type: "SPA", name: treatment.name, start: String(items[0]?.serviceDate), guestIds }];
  }
  const order = aLaCartePurchaseAction.match(purchase) ? purchase.payload : purchase;
  const guestIds = order.confirmedGuests.map(({ userID }) => userID);
  const start = String(order.prospectiveRestaurant.serviceDate);
  return [{ type: "DINING", restaurantId: order.restaurant.secondaryFlowId, start, guestIds }];
}

function confirmPurchase(purchase: Purchase, state: RootState) {
  if (cartActions.purchaseCartItems.match(purchase)) return handleCheckoutSuccess(undefined, state, purchase);
  if (purchasePreCruiseExcursionAction.match(purchase)) return onPreCruiseExcursionPurchaseSuccess({}, state, purchase);
  if (aLaCartePurchaseAction.match(purchase)) return handleALaCartePurchaseSuccess({}, state, purchase);
  return onCartItemPurchaseSuccess({}, state, purchase);
}

/** Asks the servers what has become of a purchase, so that the guest pays once and is told which it is. */
export const settlePurchaseEpic: AppEpic = (action$, state$, { getJson }) =>
  action$.pipe(
    filter(purchaseUnanswered.match),
    switchMap(({ payload: { purchase, error } }) => {
      inDoubt = nameOf(purchase);
      const isMade$ = defer(() => getJson(purchasesPath(state$.value))).pipe(
        retry({ count: 2, delay: FIVE_SECONDS_MS }),
        map((reply) => {
          const { userSchedule = [] } = reply as { userSchedule?: ScheduleDay[] };
          return isBought(userSchedule, expectedOf(purchase));
        }),
      );
      const answer$ = isMade$.pipe(
        // The card may be charged at this very moment.
        switchMap((isMade) =>
          isMade || isAnswer(error) ? of(isMade) : timer(2 * FIVE_SECONDS_MS).pipe(switchMap(() => isMade$)),
        ),
        mergeMap((isMade) => {
          if (isMade) return from(confirmPurchase(purchase, state$.value));
          return from(refusePurchase(error.status ? error : appMessages.purchaseFailed, state$.value, purchase));
        }),
        catchError(() => from(refusePurchase(error, state$.value, purchase))),
        takeUntil(action$.pipe(filter(signsOut))),
      );
      return concat(of(startWaitingFor(purchaseUnanswered.type)), answer$, of(doneWaitingFor(purchaseUnanswered.type)));
    }),
  );

import { type Action, isAnyOf } from "@reduxjs/toolkit";
import type { StateObservable } from "redux-observable";
import {
  catchError,
  concat,
  defaultIfEmpty,
  defer,
  EMPTY,
  filter,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  retry,
  switchMap,
  takeUntil,
  timeout,
  timer,
} from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { isRefusal } from "#core/isRefusal";
import { pick } from "#core/records";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { getPrecruisePartyAction, signsOut } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import {
  aLaCartePurchaseAction,
  fetchPurchasesAction,
  nameOfRefund,
  purchaseAnswered,
  purchaseSent,
} from "#state/actions/purchases";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { PurchaseInDoubt, RootState } from "#state/RootState";
import { findRestaurantForScheduleItem } from "#state/rules/dining";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import type { ScheduleDay, ScheduleItem } from "#state/shapes/account";
import type { CartDetails } from "#state/shapes/cart";
import {
  type Purchase,
  purchasePreCruiseCartItem,
  purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
  purchaseReopened,
  purchaseTimeEnded,
  purchaseUnanswered,
} from "./actions";
import { countSeats, type Expected, expectedOfCart, isBought, isRefunded } from "./isBought";
import { purchasesPath } from "./paths";
import { purchaseMade, refusePurchase, selectIsPaying } from "./purchaseAnswers";

const { FIVE_SECONDS_MS, THIRTY_SECONDS_MS } = TIME_CONSTANTS;

const isCardPurchase = isAnyOf(
  purchasePreCruiseExcursionAction,
  purchasePreCruiseCartItem,
  purchasePreCruiseDiningCart,
);
const isPurchase = isAnyOf(
  isCardPurchase,
  cartActions.purchaseCartItems,
  aLaCartePurchaseAction,
  startShorexBookingCancellation,
);

/** What `app.waiting` holds while it is sent. */
const waitingFor = (purchase: Purchase) =>
  isCardPurchase(purchase) ? WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE : purchase.type;

/** What the purchases must hold if it was made. */
function expectedOf(purchase: Exclude<Purchase, ReturnType<typeof startShorexBookingCancellation>>): Expected[] {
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

/** An entry may name its restaurant by another system's code alone. */
const restaurantIdIn = (state: RootState) => (item: ScheduleItem) =>
  item.secondaryFlowId ?? findRestaurantForScheduleItem(selectRestaurants(state), item).secondaryFlowId;

function isIn(days: readonly ScheduleDay[] | undefined, purchase: Purchase, state: RootState, seatsBefore: number) {
  if (startShorexBookingCancellation.match(purchase)) return !!days && isRefunded(days, purchase.guestItemIds);
  return isBought(days ?? [], expectedOf(purchase), restaurantIdIn(state), seatsBefore);
}

/** The seats that its guests have, as far as the app knows, at the tables that it buys. */
function countKnownSeats(state: RootState, purchase: Purchase) {
  if (startShorexBookingCancellation.match(purchase)) return 0;
  const { DINING, XDINING } = state.account.schedule;
  const schedule: ScheduleDay["schedule"] = [
    { type: "DINING", data: DINING },
    { type: "XDINING", data: XDINING },
  ];
  return countSeats([{ schedule }], expectedOf(purchase), restaurantIdIn(state));
}

/** The same for each try, whatever card pays. */
const nameOf = (purchase: Purchase) =>
  startShorexBookingCancellation.match(purchase)
    ? nameOfRefund(purchase.guestItemIds)
    : JSON.stringify(expectedOf(purchase));
export const isInDoubt = (state: RootState, purchase: Purchase) => nameOf(purchase) in selectPurchasing(state).inDoubt;

type Order = Omit<PurchaseInDoubt, "seatsBefore">;
/** What was ordered. While a table is in doubt, the guest may order it for another number of people. */
const orderOf = (purchase: Purchase) =>
  pick((aLaCartePurchaseAction.match(purchase) ? purchase.payload : purchase) as Order, "items", "totalPrice");
function asSent(purchase: Purchase, state: RootState): Purchase {
  const { items, totalPrice } = selectPurchasing(state).inDoubt[nameOf(purchase)] ?? {};
  if (!items) return purchase;
  if (aLaCartePurchaseAction.match(purchase)) return { ...purchase, payload: { ...purchase.payload, items } };
  return { ...purchase, items, totalPrice } as Purchase;
}

const confirmPurchase = (reply: unknown, state: RootState, purchase: Purchase) => [
  purchaseAnswered(nameOf(purchase)),
  ...purchaseMade(reply, state, asSent(purchase, state)),
  // Both may have been asked for a moment ago.
  fetchPurchasesAction({ force: true }),
  getPrecruisePartyAction({ force: true }),
];

/** A press that came while the page of what is paid gives way to its confirmation would pay it once more. */
const isConfirmed = ({ router }: RootState, purchase: Purchase) =>
  !cartActions.purchaseCartItems.match(purchase) && router.location?.pathname === "/purchase/confirm";

/**
 * What the calls of all purchases have in common. A lost answer says nothing: the purchase may have been made, and paid.
 * Until the servers have said so it isn't sent again, not even after a reload.
 */
export const paidOnce = {
  options: {
    filter: (purchase: Purchase, state: RootState) => !isInDoubt(state, purchase) && !isConfirmed(state, purchase),
  },
  // Counted when it is looked for, the seats that it has bought would be among them.
  onStartActionCreator: (purchase: Purchase, state: RootState) =>
    purchaseSent({
      name: nameOf(purchase),
      seatsBefore: countKnownSeats(state, purchase),
      ...orderOf(purchase),
    }),
  successActionCreator: confirmPurchase,
  failureActionCreator: (error: ApiError, state: RootState, purchase: Purchase) =>
    isRefusal(error)
      ? [purchaseAnswered(nameOf(purchase)), ...refusePurchase(error, state, purchase)]
      : purchaseUnanswered(purchase, error),
};

/** Asks the servers whether the purchases hold this one. */
export const findPurchase =
  (state$: StateObservable<RootState>, { getJson }: Pick<EpicDependencies, "getJson">) =>
  (purchase: Purchase) => {
    const { seatsBefore = countKnownSeats(state$.value, purchase) } =
      selectPurchasing(state$.value).inDoubt[nameOf(purchase)] ?? {};
    return defer(() => getJson(purchasesPath(state$.value), { timeout: THIRTY_SECONDS_MS })).pipe(
      retry({ count: 2, delay: FIVE_SECONDS_MS }),
      map((reply) =>
        isIn((reply as { userSchedule?: ScheduleDay[] }).userSchedule, purchase, state$.value, seatsBefore),
      ),
    );
  };

/** Finds out what has become of a purchase, so that the guest pays once and is told which it is. */
export const settlePurchaseEpic: AppEpic = (action$, state$, dependencies) => {
  const isMade = findPurchase(state$, dependencies);
  const whileBusy = (name: string, outcome$: Observable<Action[]>) =>
    concat(
      of(startWaitingFor(name)),
      outcome$.pipe(
        takeUntil(action$.pipe(filter(signsOut))),
        defaultIfEmpty([]),
        // What follows may be the purchase itself, which is waited for under the same name.
        mergeMap((actions) => [doneWaitingFor(name), ...actions]),
      ),
    );

  const isMadeByNow = (purchase: Purchase) => {
    const made$ = isMade(purchase);
    // The card may be charged at this very moment.
    return made$.pipe(switchMap((made) => (made ? of(made) : timer(2 * FIVE_SECONDS_MS).pipe(switchMap(() => made$)))));
  };

  const answerLost$ = action$.pipe(
    filter(purchaseUnanswered.match),
    switchMap(({ payload: { purchase, error } }) => {
      const outcome$ = isMadeByNow(purchase).pipe(
        map((made) => {
          if (made) return confirmPurchase({}, state$.value, purchase);
          const isRefund = startShorexBookingCancellation.match(purchase);
          const failed = isRefund ? appMessages.tryAgainLater : appMessages.purchaseFailed;
          return refusePurchase(error.status ? error : failed, state$.value, purchase);
        }),
        catchError(() => of(refusePurchase(error, state$.value, purchase))),
      );
      return whileBusy(purchaseUnanswered.type, outcome$);
    }),
  );

  const sentAgain$ = action$.pipe(
    filter(isPurchase),
    filter(
      (purchase) =>
        isInDoubt(state$.value, purchase) &&
        !selectIsWaitingForAny(state$.value, [waitingFor(purchase), purchaseUnanswered.type]),
    ),
    switchMap((purchase) => {
      const outcome$ = isMade(purchase).pipe(
        map((made) =>
          made ? confirmPurchase({}, state$.value, purchase) : [purchaseAnswered(nameOf(purchase)), purchase],
        ),
        catchError((error) => of(refusePurchase(error, state$.value, purchase))),
      );
      return whileBusy(waitingFor(purchase), outcome$);
    }),
  );

  // The phone may have ended the app while it was paid. If it wasn't, the page is as good as new.
  const reopened$ = action$.pipe(
    filter(purchaseReopened.match),
    filter(({ payload: purchase }) => isInDoubt(state$.value, purchase)),
    switchMap(({ payload: purchase }) =>
      isMadeByNow(purchase).pipe(
        mergeMap((made) => (made ? confirmPurchase({}, state$.value, purchase) : [])),
        catchError(() => EMPTY),
        takeUntil(action$.pipe(filter((action) => isPurchase(action) || signsOut(action)))),
      ),
    ),
  );

  // Nobody is to start again with what is paid.
  const timeEnded$ = action$.pipe(
    filter(purchaseTimeEnded.match),
    filter(({ payload: purchase }) => isInDoubt(state$.value, purchase) && !selectIsPaying(state$.value)),
    switchMap(({ payload: purchase }) => {
      const outcome$ = isMade(purchase).pipe(
        timeout(THIRTY_SECONDS_MS),
        map((made) => (made ? confirmPurchase({}, state$.value, purchase) : [])),
        catchError(() => EMPTY),
      );
      return whileBusy(purchaseUnanswered.type, outcome$);
    }),
  );

  // Who looks for it among the reservations, or comes back to a network, must not see those of five minutes ago.
  const lookedFor$ = action$.pipe(
    filter((action) => updateNetworkState.match(action) || (fetchPurchasesAction.match(action) && !action.payload)),
    filter(() => Object.keys(selectPurchasing(state$.value).inDoubt).length > 0),
    map(() => fetchPurchasesAction({ force: true })),
  );
  return merge(answerLost$, sentAgain$, reopened$, timeEnded$, lookedFor$);
};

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
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { pick } from "#core/records";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { getPrecruisePartyAction, isSignOutAction } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import {
  aLaCartePurchaseAction,
  fetchPurchasesAction,
  getRefundKey,
  purchaseOutcomeKnown,
  purchaseSent,
} from "#state/actions/purchases";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { PurchaseInDoubt, RootState } from "#state/RootState";
import { findRestaurantForScheduleItem } from "#state/rules/dining";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import type { ScheduleDay, ScheduleItem } from "#state/types/account";
import type { CartDetails } from "#state/types/cart";
import {
  type PaymentAction,
  paymentPageOpened,
  paymentTimeExpired,
  purchaseOutcomeUnknown,
  purchasePreCruiseCartItem,
  purchasePreCruiseDiningCart,
  purchasePreCruiseExcursionAction,
} from "../actions";
import { getPurchasesPath } from "../paths";
import {
  countBookedSeats,
  type ExpectedItem,
  getExpectedCartItems,
  haveItemsBeenPurchased,
  haveItemsBeenRefunded,
} from "./haveItemsBeenPurchased";
import { getPurchaseFailureActions, getPurchaseSuccessActions, selectIsPaying } from "./purchaseResponses";

const { FIVE_SECONDS_MS, THIRTY_SECONDS_MS } = TIME_CONSTANTS;

const isCardPurchase = isAnyOf(
  purchasePreCruiseExcursionAction,
  purchasePreCruiseCartItem,
  purchasePreCruiseDiningCart,
);
const isPaymentAction = isAnyOf(
  isCardPurchase,
  cartActions.purchaseCartItems,
  aLaCartePurchaseAction,
  startShorexBookingCancellation,
);

/** What `app.waiting` holds while it is sent. */
const getWaitingIdentifier = (purchase: PaymentAction) =>
  isCardPurchase(purchase) ? WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE : purchase.type;

/** What the purchases must hold if it was made. */
function getExpectedItems(
  purchase: Exclude<PaymentAction, ReturnType<typeof startShorexBookingCancellation>>,
): ExpectedItem[] {
  if (cartActions.purchaseCartItems.match(purchase)) {
    const { data, confirmReturn } = purchase.payload;
    const { state } = confirmReturn as { state?: { payload?: { cartDetails?: CartDetails } } };
    return getExpectedCartItems(state?.payload?.cartDetails ?? {}, (data as { itemIds: string[] }).itemIds);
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
const createRestaurantIdGetter = (state: RootState) => (item: ScheduleItem) =>
  item.secondaryFlowId ?? findRestaurantForScheduleItem(selectRestaurants(state), item).secondaryFlowId;

function wasPurchaseMade(
  days: readonly ScheduleDay[] | undefined,
  purchase: PaymentAction,
  state: RootState,
  seatsBefore: number,
) {
  if (startShorexBookingCancellation.match(purchase))
    return !!days && haveItemsBeenRefunded(days, purchase.guestItemIds);
  return haveItemsBeenPurchased(days ?? [], getExpectedItems(purchase), createRestaurantIdGetter(state), seatsBefore);
}

/** The seats that its guests have, as far as the app knows, at the tables that it buys. */
function countReservedSeats(state: RootState, purchase: PaymentAction) {
  if (startShorexBookingCancellation.match(purchase)) return 0;
  const { DINING, XDINING } = state.account.schedule;
  const schedule: ScheduleDay["schedule"] = [
    { type: "DINING", data: DINING },
    { type: "XDINING", data: XDINING },
  ];
  return countBookedSeats([{ schedule }], getExpectedItems(purchase), createRestaurantIdGetter(state));
}

/** The same for each try, whatever card pays. */
const getPurchaseKey = (purchase: PaymentAction) =>
  startShorexBookingCancellation.match(purchase)
    ? getRefundKey(purchase.guestItemIds)
    : JSON.stringify(getExpectedItems(purchase));
export const isPurchaseInDoubt = (state: RootState, purchase: PaymentAction) =>
  getPurchaseKey(purchase) in selectPurchasing(state).inDoubt;

type OrderDetails = Omit<PurchaseInDoubt, "seatsBefore">;
/** What was ordered. While a table is in doubt, the guest may order it for another number of people. */
const pickOrderDetails = (purchase: PaymentAction) =>
  pick((aLaCartePurchaseAction.match(purchase) ? purchase.payload : purchase) as OrderDetails, "items", "totalPrice");
function restoreSentOrder(purchase: PaymentAction, state: RootState): PaymentAction {
  const { items, totalPrice } = selectPurchasing(state).inDoubt[getPurchaseKey(purchase)] ?? {};
  if (!items) return purchase;
  if (aLaCartePurchaseAction.match(purchase)) return { ...purchase, payload: { ...purchase.payload, items } };
  return { ...purchase, items, totalPrice } as PaymentAction;
}

const getPurchaseConfirmedActions = (reply: unknown, state: RootState, purchase: PaymentAction) => [
  purchaseOutcomeKnown(getPurchaseKey(purchase)),
  ...getPurchaseSuccessActions(reply, state, restoreSentOrder(purchase, state)),
  // Both may have been asked for a moment ago.
  fetchPurchasesAction({ force: true }),
  getPrecruisePartyAction({ force: true }),
];

/** A press that came while the page of what is paid gives way to its confirmation would pay it once more. */
const isConfirmationPageOpen = ({ router }: RootState, purchase: PaymentAction) =>
  !cartActions.purchaseCartItems.match(purchase) && router.location?.pathname === "/purchase/confirm";

/**
 * What the calls of all purchases have in common. A lost answer says nothing: the purchase may have been made, and paid.
 * Until the servers have said so it isn't sent again, not even after a reload.
 */
export const purchaseEpicDefaults = {
  options: {
    filter: (purchase: PaymentAction, state: RootState) =>
      !isPurchaseInDoubt(state, purchase) && !isConfirmationPageOpen(state, purchase),
  },
  // Counted when it is looked for, the seats that it has bought would be among them.
  onStartActionCreator: (purchase: PaymentAction, state: RootState) =>
    purchaseSent({
      name: getPurchaseKey(purchase),
      seatsBefore: countReservedSeats(state, purchase),
      ...pickOrderDetails(purchase),
    }),
  successActionCreator: getPurchaseConfirmedActions,
  failureActionCreator: (error: ApiError, state: RootState, purchase: PaymentAction) =>
    isDefiniteFailure(error)
      ? [purchaseOutcomeKnown(getPurchaseKey(purchase)), ...getPurchaseFailureActions(error, state, purchase)]
      : purchaseOutcomeUnknown(purchase, error),
};

/** Asks the servers whether the purchases hold this one. */
export const createPurchaseCheck =
  (state$: StateObservable<RootState>, { getJson }: Pick<EpicDependencies, "getJson">) =>
  (purchase: PaymentAction) => {
    const { seatsBefore = countReservedSeats(state$.value, purchase) } =
      selectPurchasing(state$.value).inDoubt[getPurchaseKey(purchase)] ?? {};
    return defer(() => getJson(getPurchasesPath(state$.value), { timeout: THIRTY_SECONDS_MS })).pipe(
      retry({ count: 2, delay: FIVE_SECONDS_MS }),
      map((reply) =>
        wasPurchaseMade((reply as { userSchedule?: ScheduleDay[] }).userSchedule, purchase, state$.value, seatsBefore),
      ),
    );
  };

/** Finds out what has become of a purchase, so that the guest pays once and is told which it is. */
export const resolvePurchasesInDoubtEpic: AppEpic = (action$, state$, dependencies) => {
  const checkPurchase = createPurchaseCheck(state$, dependencies);
  const wrapWithWaitingActions = (name: string, outcome$: Observable<Action[]>) =>
    concat(
      of(startWaitingFor(name)),
      outcome$.pipe(
        takeUntil(action$.pipe(filter(isSignOutAction))),
        defaultIfEmpty([]),
        // What follows may be the purchase itself, which is waited for under the same name.
        mergeMap((actions) => [doneWaitingFor(name), ...actions]),
      ),
    );

  const checkPurchaseTwice = (purchase: PaymentAction) => {
    const made$ = checkPurchase(purchase);
    // The card may be charged at this very moment.
    return made$.pipe(switchMap((made) => (made ? of(made) : timer(2 * FIVE_SECONDS_MS).pipe(switchMap(() => made$)))));
  };

  const lostResponse$ = action$.pipe(
    filter(purchaseOutcomeUnknown.match),
    switchMap(({ payload: { purchase, error } }) => {
      const outcome$ = checkPurchaseTwice(purchase).pipe(
        map((made) => {
          if (made) return getPurchaseConfirmedActions({}, state$.value, purchase);
          const isRefund = startShorexBookingCancellation.match(purchase);
          const failed = isRefund ? appMessages.tryAgainLater : appMessages.purchaseFailed;
          return getPurchaseFailureActions(error.status ? error : failed, state$.value, purchase);
        }),
        catchError(() => of(getPurchaseFailureActions(error, state$.value, purchase))),
      );
      return wrapWithWaitingActions(purchaseOutcomeUnknown.type, outcome$);
    }),
  );

  const resentPurchase$ = action$.pipe(
    filter(isPaymentAction),
    filter(
      (purchase) =>
        isPurchaseInDoubt(state$.value, purchase) &&
        !selectIsWaitingForAny(state$.value, [getWaitingIdentifier(purchase), purchaseOutcomeUnknown.type]),
    ),
    switchMap((purchase) => {
      const outcome$ = checkPurchase(purchase).pipe(
        map((made) =>
          made
            ? getPurchaseConfirmedActions({}, state$.value, purchase)
            : [purchaseOutcomeKnown(getPurchaseKey(purchase)), purchase],
        ),
        catchError((error) => of(getPurchaseFailureActions(error, state$.value, purchase))),
      );
      return wrapWithWaitingActions(getWaitingIdentifier(purchase), outcome$);
    }),
  );

  // The phone may have ended the app while it was paid. If it wasn't, the page is as good as new.
  const reopened$ = action$.pipe(
    filter(paymentPageOpened.match),
    filter(({ payload: purchase }) => isPurchaseInDoubt(state$.value, purchase)),
    switchMap(({ payload: purchase }) =>
      checkPurchaseTwice(purchase).pipe(
        mergeMap((made) => (made ? getPurchaseConfirmedActions({}, state$.value, purchase) : [])),
        catchError(() => EMPTY),
        takeUntil(action$.pipe(filter((action) => isPaymentAction(action) || isSignOutAction(action)))),
      ),
    ),
  );

  // Nobody is to start again with what is paid.
  const timeEnded$ = action$.pipe(
    filter(paymentTimeExpired.match),
    filter(({ payload: purchase }) => isPurchaseInDoubt(state$.value, purchase) && !selectIsPaying(state$.value)),
    switchMap(({ payload: purchase }) => {
      const outcome$ = checkPurchase(purchase).pipe(
        timeout(THIRTY_SECONDS_MS),
        map((made) => (made ? getPurchaseConfirmedActions({}, state$.value, purchase) : [])),
        catchError(() => EMPTY),
      );
      return wrapWithWaitingActions(purchaseOutcomeUnknown.type, outcome$);
    }),
  );

  // Who looks for it among the reservations, or comes back to a network, must not see those of five minutes ago.
  const refreshedPurchases$ = action$.pipe(
    filter((action) => updateNetworkState.match(action) || (fetchPurchasesAction.match(action) && !action.payload)),
    filter(() => Object.keys(selectPurchasing(state$.value).inDoubt).length > 0),
    map(() => fetchPurchasesAction({ force: true })),
  );
  return merge(lostResponse$, resentPurchase$, reopened$, timeEnded$, refreshedPurchases$);
};

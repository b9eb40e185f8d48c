import type { Action } from "@reduxjs/toolkit";
import {
  catchError,
  concat,
  defaultIfEmpty,
  EMPTY,
  filter,
  map,
  mergeMap,
  type Observable,
  of,
  startWith,
  switchMap,
  takeUntil,
  timeout,
  withLatestFrom,
} from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { FORM_NAMES } from "#core/formNames";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { checkTwice } from "#net/checkTwice";
import type { AppEpic } from "#net/EpicDependencies";
import { isSignOutAction } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import { fetchPurchasesAction, purchaseOutcomeKnown } from "#state/actions/purchases";
import { routerReplace } from "#state/actions/router";
import { openInfoToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import { selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/types/purchases";
import { paymentPageOpened, paymentTimeExpired, purchaseOutcomeUnknown } from "../actions";
import { buildCartPurchaseAction } from "./buildPurchaseAction";
import { getPurchaseKind, isPaymentAction } from "./purchaseKinds";
import {
  checkPurchase,
  getPurchaseConfirmedActions,
  getPurchaseKey,
  isPurchaseInDoubt,
  selectIsPaying,
} from "./purchasesInDoubt";

/** Whether the cart's payment page is open, but the cart is empty and no payment is running. */
function selectIsCartPaymentPageEmpty(state: RootState) {
  const { pathname, state: order } = state.router.location ?? {};
  const isCartPaymentPage = pathname === "/purchase" && (order as PurchaseOrder | null)?.type === "cart";
  return isCartPaymentPage && !selectCartItemList(state).length && !selectIsPaying(state);
}

/**
 * Leaves the payment page when the cart is empty, and tells the guest why. The cart may have been paid for before a
 * reload, or changed on another device.
 */
const leaveEmptyPaymentPageEpic: AppEpic = (action$, state$, dependencies) => {
  const createInfoToast = (message: MessageDescriptor) =>
    openInfoToastMessage(dependencies.getIntl(state$.value).formatMessage(message));
  const lastStateWithItems$ = state$.pipe(
    filter((state) => selectCartItemList(state).length > 0),
    // After a reload, the cart may already be empty, so start with the current state.
    startWith(state$.value),
  );
  return action$.pipe(
    filter(cartActions.getCartSuccess.match),
    filter(() => selectIsCartPaymentPageEmpty(state$.value)),
    withLatestFrom(lastStateWithItems$),
    switchMap(([, lastStateWithItems]) => {
      // Rebuild the purchase from the last cart that had items, to check whether they were bought.
      const purchase = buildCartPurchaseAction(lastStateWithItems, FORM_NAMES.MASTERCARD_PAYMENT, {});
      const outcome$ = checkPurchase(purchase, state$, dependencies).pipe(
        catchError(() => of(false)),
        mergeMap((wasMade) =>
          wasMade
            ? // The guest is now on the planner. Load the purchases, so that the planner shows them.
              [createInfoToast(appMessages.cartAlreadyPaid), fetchPurchasesAction({ force: true })]
            : [createInfoToast(appMessages.nothingLeftToPay)],
        ),
        takeUntil(action$.pipe(filter(isSignOutAction))),
      );
      return concat(of(routerReplace("/itinerary")), outcome$);
    }),
  );
};

/**
 * Loads the cart if its payment page opens without any items, e.g. because the guest has emptied the cart and then used
 * the browser's forward button. If the cart is still empty, `leaveEmptyPaymentPageEpic` leaves the page.
 */
const loadEmptyCartEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(paymentPageOpened.match),
    filter(() => selectIsCartPaymentPageEmpty(state$.value)),
    map(() => cartActions.getCart()),
  );

/**
 * Keeps `name` in `app.waiting` while `outcome$` is running, and then emits the actions from `outcome$`. Stops when the
 * guest signs out.
 */
const wrapWithWaitingActions = (name: string, outcome$: Observable<Action[]>, action$: Observable<Action>) =>
  concat(
    of(startWaitingFor(name)),
    outcome$.pipe(
      takeUntil(action$.pipe(filter(isSignOutAction))),
      defaultIfEmpty([]),
      // `doneWaitingFor` must come first, because one of the actions may be the purchase itself, which uses the same
      // name in `app.waiting`.
      mergeMap((actions) => [doneWaitingFor(name), ...actions]),
    ),
  );

/**
 * Returns the error to show if the app can't find out whether a purchase went through. There is no such message for
 * refunds, so they show the given error.
 */
const getUnknownOutcomeError = (purchase: Action, error: unknown) =>
  startShorexBookingCancellation.match(purchase) ? error : appMessages.purchaseMayHaveArrived;

/**
 * After a lost response, checks whether the purchase went through, and shows the guest the confirmation or an error.
 */
const resolveLostPurchaseEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(purchaseOutcomeUnknown.match),
    switchMap(({ payload: { purchase, error } }) => {
      const { getFailureActions } = getPurchaseKind(purchase);
      const isRefund = startShorexBookingCancellation.match(purchase);
      const notMadeMessage = isRefund ? appMessages.tryAgainLater : appMessages.purchaseFailed;
      const outcome$ = checkTwice(checkPurchase(purchase, state$, dependencies)).pipe(
        map((wasMade) =>
          wasMade
            ? getPurchaseConfirmedActions({}, state$.value, purchase)
            : getFailureActions(error.status ? error : notMadeMessage, state$.value, purchase, error),
        ),
        catchError(() => of(getFailureActions(getUnknownOutcomeError(purchase, error), state$.value, purchase, error))),
      );
      return wrapWithWaitingActions(purchaseOutcomeUnknown.type, outcome$, action$);
    }),
  );

/**
 * When the guest retries a purchase in doubt, first checks whether it went through. Resends the purchase only if it
 * didn't.
 */
const checkBeforeResendingEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(isPaymentAction),
    filter((purchase) => {
      const { waitingIdentifier } = getPurchaseKind(purchase);
      const isBusy = selectIsWaitingForAny(state$.value, [waitingIdentifier, purchaseOutcomeUnknown.type]);
      return isPurchaseInDoubt(state$.value, purchase) && !isBusy;
    }),
    // Don't use `switchMap`: if the guest retries another purchase, too, the first check must still end its waiting.
    mergeMap((purchase) => {
      const { waitingIdentifier, getFailureActions } = getPurchaseKind(purchase);
      const outcome$ = checkPurchase(purchase, state$, dependencies).pipe(
        map((wasMade) =>
          wasMade
            ? getPurchaseConfirmedActions({}, state$.value, purchase)
            : [purchaseOutcomeKnown(getPurchaseKey(purchase)), purchase],
        ),
        catchError((error) =>
          of(getFailureActions(getUnknownOutcomeError(purchase, error), state$.value, purchase, error)),
        ),
      );
      return wrapWithWaitingActions(waitingIdentifier, outcome$, action$);
    }),
  );

/**
 * When the payment page opens with a purchase in doubt, e.g. because the OS killed the app during the payment, checks
 * in the background whether the purchase went through. If so, shows the confirmation.
 */
const checkReopenedPurchaseEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(paymentPageOpened.match),
    filter(({ payload: purchase }) => isPurchaseInDoubt(state$.value, purchase)),
    switchMap(({ payload: purchase }) =>
      checkTwice(checkPurchase(purchase, state$, dependencies)).pipe(
        mergeMap((wasMade) => (wasMade ? getPurchaseConfirmedActions({}, state$.value, purchase) : [])),
        catchError(() => EMPTY),
        takeUntil(action$.pipe(filter((action) => isPaymentAction(action) || isSignOutAction(action)))),
      ),
    ),
  );

/**
 * When the time limit for a payment expires, checks whether a purchase in doubt went through. If so, shows the
 * confirmation. Otherwise, the guest is asked to start again.
 */
const checkExpiredPurchaseEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(paymentTimeExpired.match),
    filter(({ payload: purchase }) => isPurchaseInDoubt(state$.value, purchase) && !selectIsPaying(state$.value)),
    switchMap(({ payload: purchase }) => {
      const outcome$ = checkPurchase(purchase, state$, dependencies).pipe(
        timeout(TIME_CONSTANTS.THIRTY_SECONDS_MS),
        map((wasMade) => (wasMade ? getPurchaseConfirmedActions({}, state$.value, purchase) : [])),
        catchError(() => EMPTY),
      );
      return wrapWithWaitingActions(purchaseOutcomeUnknown.type, outcome$, action$);
    }),
  );

/**
 * While a purchase is in doubt, loads the guest's purchases again when a page needs them or the network changes.
 * Without `force`, the throttle could delay this by five minutes.
 */
const refreshPurchasesInDoubtEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    // Ignore requests with `force`. Otherwise, this epic would trigger itself.
    filter((action) => updateNetworkState.match(action) || (fetchPurchasesAction.match(action) && !action.payload)),
    filter(() => Object.keys(selectPurchasing(state$.value).inDoubt).length > 0),
    map(() => fetchPurchasesAction({ force: true })),
  );

export const epics = [
  leaveEmptyPaymentPageEpic,
  loadEmptyCartEpic,
  resolveLostPurchaseEpic,
  checkBeforeResendingEpic,
  checkReopenedPurchaseEpic,
  checkExpiredPurchaseEpic,
  refreshPurchasesInDoubtEpic,
];

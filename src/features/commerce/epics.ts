import {
  catchError,
  delay,
  distinctUntilChanged,
  filter,
  map,
  mergeMap,
  of,
  pairwise,
  startWith,
  switchMap,
  takeUntil,
  withLatestFrom,
} from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { FORM_NAMES } from "#core/formNames";
import type { AppEpic } from "#net/EpicDependencies";
import { isSignOutAction } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { routerReplace } from "#state/actions/router";
import { openInfoToastMessage } from "#state/actions/toasts";
import { doneWaitingFor } from "#state/actions/waiting";
import { selectCartItemList } from "#state/selectors/cruise";
import type { PurchaseOrder } from "#state/types/purchases";
import { calls } from "./api";
import { calls as cardOfferCalls } from "./cardOffer/api";
import { calls as packageCalls } from "./packageOffer/api";
import { buildCartPurchaseAction } from "./purchases/buildPurchaseAction";
import { selectIsPaying } from "./purchases/purchaseResponses";
import { createPurchaseCheck, resolvePurchasesInDoubtEpic } from "./purchases/unansweredPurchases";

/** Ends the mark of an addition once the screens have seen it: actions of one turn are drawn together. */
const clearItemAddedFlagEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

/** Paid before a reload, or paid or emptied on another phone: on the payment page there is nothing left to do. */
const leaveEmptyPaymentPageEpic: AppEpic = (action$, state$, dependencies) => {
  const checkPurchase = createPurchaseCheck(state$, dependencies);
  const createInfoToast = (message: MessageDescriptor) =>
    openInfoToastMessage(dependencies.getIntl(state$.value).formatMessage(message));
  const previousState$ = state$.pipe(
    distinctUntilChanged(({ cruise: one }, { cruise: other }) => one.cart === other.cart),
    pairwise(),
    map(([former]) => former),
    startWith(state$.value),
  );
  return action$.pipe(
    filter(cartActions.getCartSuccess.match),
    withLatestFrom(previousState$),
    filter(() => {
      const { pathname, state } = state$.value.router.location ?? {};
      const isCartPaid = pathname === "/purchase" && (state as PurchaseOrder | null)?.type === "cart";
      return isCartPaid && !selectCartItemList(state$.value).length && !selectIsPaying(state$.value);
    }),
    switchMap(([, former]) =>
      checkPurchase(buildCartPurchaseAction(former, FORM_NAMES.MASTERCARD_PAYMENT, {})).pipe(
        catchError(() => of(false)),
        // The planner, where the guest is now, must have it, too.
        mergeMap((made) =>
          made
            ? [createInfoToast(appMessages.cartAlreadyPaid), fetchPurchasesAction({ force: true })]
            : [createInfoToast(appMessages.nothingLeftToPay)],
        ),
        takeUntil(action$.pipe(filter(isSignOutAction))),
        startWith(routerReplace("/itinerary")),
      ),
    ),
  );
};

export const epics = [
  ...calls,
  ...cardOfferCalls,
  ...packageCalls,
  clearItemAddedFlagEpic,
  leaveEmptyPaymentPageEpic,
  resolvePurchasesInDoubtEpic,
];

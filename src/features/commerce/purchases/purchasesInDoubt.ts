import type { StateObservable } from "redux-observable";
import { defer, map, retry } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { pick } from "#core/records";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { WAITING_FOR } from "#core/waitingFor";
import type { EpicDependencies } from "#net/EpicDependencies";
import { getPrecruisePartyAction } from "#state/actions/account";
import { cartActions } from "#state/actions/cart";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import {
  aLaCartePurchaseAction,
  fetchPurchasesAction,
  getRefundKey,
  purchaseOutcomeKnown,
  purchaseSent,
} from "#state/actions/purchases";
import type { PurchaseInDoubt, RootState } from "#state/RootState";
import { findRestaurantForScheduleItem } from "#state/rules/dining";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import { selectRestaurants } from "#state/selectors/cruise";
import type { DiningItem, ScheduleDay } from "#state/types/account";
import type { PurchaseResponse } from "#state/types/purchases";
import { type PaymentAction, purchaseOutcomeUnknown } from "../actions";
import { getPurchasesPath } from "../paths";
import { buildCartPurchaseAction } from "./buildPurchaseAction";
import { countBookedSeats, haveItemsBeenPurchased, haveItemsBeenRefunded } from "./haveItemsBeenPurchased";
import { getPurchaseKind } from "./purchaseKinds";

const PAYMENT_WAITING_IDENTIFIERS = [
  cartActions.purchaseCartItems.type,
  WAITING_FOR.MASTERCARD_GATEWAY_PURCHASE,
  purchaseOutcomeUnknown.type,
];
/**
 * Whether a payment is in progress, or its outcome is being checked. Until this is done, the guest can't pay for
 * anything else.
 */
export const selectIsPaying = (state: RootState) => selectIsWaitingForAny(state, PAYMENT_WAITING_IDENTIFIERS);

const getExpectedItems = (purchase: PaymentAction) => getPurchaseKind(purchase).getExpectedItems(purchase);

/** Returns a key that stays the same when the guest retries a purchase, even with another card. */
export const getPurchaseKey = (purchase: PaymentAction) =>
  startShorexBookingCancellation.match(purchase)
    ? getRefundKey(purchase.guestItemIds)
    : JSON.stringify(getExpectedItems(purchase));

/**
 * Whether the purchase is in doubt: it was sent, but the app doesn't know yet whether it went through. `purchaseSent`
 * starts this state, and `purchaseOutcomeKnown` ends it. The epics in `epics.ts` check such purchases with
 * `checkPurchase`.
 */
export const isPurchaseInDoubt = (state: RootState, purchase: PaymentAction) =>
  getPurchaseKey(purchase) in selectPurchasing(state).inDoubt;

/**
 * Whether a payment for the current cart is in doubt. Only the items identify the payment, so the form and the contact
 * can be empty.
 */
export const selectIsCartPurchaseInDoubt = (state: RootState) =>
  isPurchaseInDoubt(state, buildCartPurchaseAction(state, "", {}));

/**
 * Returns a function that finds the shop's id for the restaurant in a schedule item. Some schedule items only contain
 * the restaurant's code from another system.
 */
const createRestaurantIdGetter = (state: RootState) => (item: DiningItem) =>
  item.secondaryFlowId ?? findRestaurantForScheduleItem(selectRestaurants(state), item).secondaryFlowId;

/** Returns how many seats the guests have at the tables in this purchase, according to the stored schedule. */
function countReservedSeats(state: RootState, purchase: PaymentAction) {
  const { DINING, XDINING } = state.account.schedule;
  const schedule: ScheduleDay["schedule"] = [
    { type: "DINING", data: DINING },
    { type: "XDINING", data: XDINING },
  ];
  return countBookedSeats([{ schedule }], getExpectedItems(purchase), createRestaurantIdGetter(state));
}

/** Requests the guests' purchases. Emits true if this purchase is among them or, for a refund, if it no longer is. */
export function checkPurchase(
  purchase: PaymentAction,
  state$: StateObservable<RootState>,
  { getJson }: Pick<EpicDependencies, "getJson">,
) {
  // `leaveEmptyPaymentPageEpic` also checks purchases that aren't in doubt. They have no stored number of seats.
  const { seatsBefore = countReservedSeats(state$.value, purchase) } =
    selectPurchasing(state$.value).inDoubt[getPurchaseKey(purchase)] ?? {};
  return defer(() => getJson(getPurchasesPath(state$.value), { timeout: TIME_CONSTANTS.THIRTY_SECONDS_MS })).pipe(
    retry({ count: 2, delay: TIME_CONSTANTS.FIVE_SECONDS_MS }),
    map((response) => {
      const { userSchedule: days } = response as { userSchedule?: ScheduleDay[] };
      if (startShorexBookingCancellation.match(purchase)) {
        return !!days && haveItemsBeenRefunded(days, purchase.guestItemIds);
      }
      const getRestaurantId = createRestaurantIdGetter(state$.value);
      return haveItemsBeenPurchased(days ?? [], getExpectedItems(purchase), getRestaurantId, seatsBefore);
    }),
  );
}

type OrderDetails = Omit<PurchaseInDoubt, "seatsBefore">;
const pickOrderDetails = (purchase: PaymentAction) =>
  pick((aLaCartePurchaseAction.match(purchase) ? purchase.payload : purchase) as OrderDetails, "items", "totalPrice");

/** Returns the purchase as it was first sent. The guest may have changed the number of seats before retrying. */
function restoreSentOrder(purchase: PaymentAction, state: RootState): PaymentAction {
  const { items, totalPrice } = selectPurchasing(state).inDoubt[getPurchaseKey(purchase)] ?? {};
  // Only tables and spa treatments have `items`.
  if (!items) return purchase;
  if (aLaCartePurchaseAction.match(purchase)) return { ...purchase, payload: { ...purchase.payload, items } };
  return { ...purchase, items, totalPrice } as PaymentAction;
}

/** Returns the actions that follow a successful purchase. If the response was lost, `response` is empty. */
export const getPurchaseConfirmedActions = (response: PurchaseResponse, state: RootState, purchase: PaymentAction) => [
  purchaseOutcomeKnown(getPurchaseKey(purchase)),
  ...getPurchaseKind(purchase).getSuccessActions(response, state, restoreSentOrder(purchase, state)),
  // Without `force`, the throttle would drop these requests if the same data was loaded a moment ago.
  fetchPurchasesAction({ force: true }),
  getPrecruisePartyAction({ force: true }),
];

/**
 * Options shared by the API calls for all purchases. If the response is lost, the purchase may still have gone through.
 * It then stays in doubt, even after a reload, and isn't sent again until a check shows that it failed.
 */
export const purchaseEpicDefaults = {
  options: {
    filter: (purchase: PaymentAction, state: RootState) =>
      !isPurchaseInDoubt(state, purchase) &&
      // Ignore a second tap while the confirmation replaces the payment page. Otherwise, the guest would pay twice.
      state.router.location?.pathname !== "/purchase/confirm",
  },
  onStartActionCreator: (purchase: PaymentAction, state: RootState) =>
    purchaseSent({
      name: getPurchaseKey(purchase),
      // Count the seats now, because the schedule may later include the seats from this purchase.
      seatsBefore: countReservedSeats(state, purchase),
      ...pickOrderDetails(purchase),
    }),
  successActionCreator: getPurchaseConfirmedActions,
  failureActionCreator: (error: ApiError, state: RootState, purchase: PaymentAction) =>
    isDefiniteFailure(error)
      ? [
          purchaseOutcomeKnown(getPurchaseKey(purchase)),
          ...getPurchaseKind(purchase).getFailureActions(error, state, purchase),
        ]
      : purchaseOutcomeUnknown(purchase, error),
};

import { createAction } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";
import type { GatewayInfo } from "../RootState";
import type { PartyMember } from "../shapes/account";
import type { Excursion, SpaTreatment } from "../shapes/excursions";
import type { BillingValues, CardSession, ExcursionGuestLine } from "../shapes/purchases";
import type { Restaurant } from "../shapes/venues";
import type { cartActions } from "./cart";
import type { startShorexBookingCancellation } from "./excursions";
import type { Force } from "./Force";

type Items = (Record<string, unknown> & { quantity?: number })[];
/** Where and when the guest is about to dine or to be treated. */
type Prospective = Record<string, unknown>;

export const fetchPurchasesAction = createAction<Force>("purchasing/fetchPurchases");
export const aLaCartePurchaseAction = createAction(
  "purchasing/aLaCartePurchase",
  (confirmedGuests: PartyMember[], items: Items, restaurant: Restaurant, prospectiveRestaurant: Prospective) => ({
    payload: { confirmedGuests, items, restaurant, prospectiveRestaurant },
  }),
);
export const purchasePreCruiseDiningCart = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_DINING_CART,
  (
    data: CardSession,
    confirmedGuests: PartyMember[],
    items: Items,
    restaurant: Restaurant,
    prospectiveRestaurant: Prospective,
    totalPrice: number,
    billingInfoValues: BillingValues,
  ) => ({ data, confirmedGuests, items, restaurant, prospectiveRestaurant, totalPrice, billingInfoValues }),
);
export const purchasePreCruiseCartItem = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM,
  (
    data: CardSession,
    confirmedGuests: PartyMember[],
    items: Items,
    treatment: SpaTreatment,
    prospectiveTreatment: Prospective,
    totalPrice: number,
    billingInfoValues: BillingValues,
  ) => ({ data, confirmedGuests, items, treatment, prospectiveTreatment, totalPrice, billingInfoValues }),
);
export const purchasePreCruiseCartItemSuccess = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM_SUCCESS,
  (response: unknown) => ({ response }),
);
export const purchasePreCruiseCartItemError = plainCreator(ACTION_TYPES.PURCHASE_PRE_CRUISE_CART_ITEM_ERROR);
export const purchasePreCruiseExcursionAction = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_EXCURSION,
  (
    data: CardSession,
    confirmedGuests: ExcursionGuestLine[],
    excursion: Excursion,
    totalPrice: number,
    billingInfoValues: BillingValues,
    surchargeAmount?: number,
    /** The departure's start, ISO date-time. */
    dep?: string,
  ) => ({ data, confirmedGuests, excursion, totalPrice, billingInfoValues, surchargeAmount, dep }),
);
export const purchasePreCruiseExcursionSuccess = plainCreator(
  ACTION_TYPES.PURCHASE_PRE_CRUISE_EXCURSION_SUCCESS,
  (response: unknown) => ({ response }),
);

export const getGatewayInfo = createAction<Force>("mastercardGateway/getGatewayInfo");
export const saveGatewayInformation = plainCreator(ACTION_TYPES.SAVE_GATEWAY_INFORMATION, (info: GatewayInfo) => ({
  info,
}));

/** What takes a guest's money, or gives it back. */
export type Purchase =
  | ReturnType<typeof cartActions.purchaseCartItems>
  | ReturnType<typeof purchasePreCruiseExcursionAction>
  | ReturnType<typeof purchasePreCruiseCartItem>
  | ReturnType<typeof purchasePreCruiseDiningCart>
  | ReturnType<typeof aLaCartePurchaseAction>
  | ReturnType<typeof startShorexBookingCancellation>;
/** From here until `purchaseAnswered` nobody knows whether it was made, be it for a reload. Both name it alike. */
export const purchaseSent = createAction<string>("purchasing/sent");
export const purchaseAnswered = createAction<string>("purchasing/answered");
/** Nobody knows yet whether the purchase was made. Its type stands in `app.waiting` until the servers have said so. */
export const purchaseUnanswered = createAction("purchasing/unanswered", (purchase: Purchase, error: ApiError) => ({
  payload: { purchase, error },
}));
/** The page on which it was sent stands there anew, as after a reload. */
export const purchaseReopened = createAction<Purchase>("purchasing/reopened");

import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";
import type { GatewayInfo, PurchaseInDoubt } from "../RootState";
import type { PartyMember } from "../shapes/account";
import type { Restaurant } from "../shapes/venues";
import type { Force } from "./Force";

export type Items = (Record<string, unknown> & { quantity?: number })[];
/** Where and when the guest is about to dine or to be treated. */
export type Prospective = Record<string, unknown>;

export const fetchPurchasesAction = createAction<Force>("purchasing/fetchPurchases");
export const aLaCartePurchaseAction = createAction(
  "purchasing/aLaCartePurchase",
  (confirmedGuests: PartyMember[], items: Items, restaurant: Restaurant, prospectiveRestaurant: Prospective) => ({
    payload: { confirmedGuests, items, restaurant, prospectiveRestaurant },
  }),
);

export const getGatewayInfo = createAction<Force>("mastercardGateway/getGatewayInfo");
export const saveGatewayInformation = plainCreator(ACTION_TYPES.SAVE_GATEWAY_INFORMATION, (info: GatewayInfo) => ({
  info,
}));

/** From here until `purchaseAnswered` nobody knows whether it was made, be it for a reload. Both name it alike. */
export const purchaseSent = createAction<{ name: string } & PurchaseInDoubt>("purchasing/sent");
export const purchaseAnswered = createAction<string>("purchasing/answered");
/** As what these places are given back. */
export const nameOfRefund = (guestItemIds: readonly string[]) => JSON.stringify(guestItemIds);
/** In `app.waiting` while nobody knows whether a purchase was made. */
export const PURCHASE_IN_DOUBT = "purchasing/unanswered";

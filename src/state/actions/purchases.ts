import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";
import type { GatewayInfo, PurchaseInDoubt } from "../RootState";
import type { PartyMember } from "../types/account";
import type { Restaurant } from "../types/venues";
import type { ForceOption } from "./ForceOption";

export type PurchaseItems = (Record<string, unknown> & { quantity?: number })[];
/** Where and when the guest is about to dine or to be treated. */
export type ProspectiveBooking = Record<string, unknown>;

export const fetchPurchasesAction = createAction<ForceOption>("purchasing/fetchPurchases");
export const aLaCartePurchaseAction = createAction(
  "purchasing/aLaCartePurchase",
  (
    confirmedGuests: PartyMember[],
    items: PurchaseItems,
    restaurant: Restaurant,
    prospectiveRestaurant: ProspectiveBooking,
  ) => ({
    payload: { confirmedGuests, items, restaurant, prospectiveRestaurant },
  }),
);

export const getGatewayInfo = createAction<ForceOption>("mastercardGateway/getGatewayInfo");
export const saveGatewayInformation = createFlatAction(ACTION_TYPES.SAVE_GATEWAY_INFORMATION, (info: GatewayInfo) => ({
  info,
}));

/** From here until `purchaseOutcomeKnown` nobody knows whether it was made, be it for a reload. Both name it alike. */
export const purchaseSent = createAction<{ name: string } & PurchaseInDoubt>("purchasing/sent");
export const purchaseOutcomeKnown = createAction<string>("purchasing/answered");
/** As what these places are given back. */
export const getRefundKey = (guestItemIds: readonly string[]) => JSON.stringify(guestItemIds);
/** In `app.waiting` while nobody knows whether a purchase was made. */
export const PURCHASE_IN_DOUBT = "purchasing/unanswered";

import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";
import type { GatewayInfo, PurchaseInDoubt } from "../RootState";
import type { PartyMember } from "../types/account";
import type { Restaurant } from "../types/venues";
import type { ForceOption } from "./ForceOption";

export type PurchaseItems = (Record<string, unknown> & { quantity?: number })[];
/** Place and time of a dinner or spa treatment that the guest is about to book. */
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

/**
 * Dispatched when a purchase is sent. The purchase stays unconfirmed until `purchaseOutcomeKnown` is dispatched with
 * the same name, even if the page reloads.
 */
export const purchaseSent = createAction<{ name: string } & PurchaseInDoubt>("purchasing/sent");
export const purchaseOutcomeKnown = createAction<string>("purchasing/answered");
/** Returns the name under which a refund for these items is stored until it is confirmed. */
export const getRefundKey = (guestItemIds: readonly string[]) => JSON.stringify(guestItemIds);
/** Name that `app.waiting` contains while a purchase is unconfirmed. */
export const PURCHASE_IN_DOUBT = "purchasing/unanswered";

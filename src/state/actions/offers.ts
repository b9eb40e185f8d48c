import { createAction } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import type { SurpriseOffer } from "../types/account";

/**
 * Actions for gifts that guests open from an inbox message. `fetchOfferData` takes an offer's id and loads the offer
 * into `account.offers`.
 */
export const offersActions = {
  fetchOfferData: createAction<string>("account/offer/fetchOfferData"),
  fetchOfferSuccess: createAction<SurpriseOffer>("account/offers/fetchOfferSuccess"),
  fetchOfferFailure: createAction<{ error: Partial<ApiError>; offerId: string }>("account/offers/fetchOfferFailure"),
  resetOffer: createAction("account/offers/resetOffer"),
};

import { isAnyOf } from "@reduxjs/toolkit";
import { cartActions } from "#state/actions/cart";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCartItemList } from "#state/selectors/cruise";
import { buildCartItemProduct } from "../cartProduct";
import { adobeTrackAddToCart } from "../dataLayerEvents";
import { createReportingEpic } from "./createReportingEpic";

const { addItemToCartSuccess, getCartSuccess } = cartActions;

/** What was added is known by its id alone until the cart has been fetched again. */
let addedItemId: string | undefined;

export const cartProductAnalyticsEpic = createReportingEpic(
  "cartProductAnalyticsEpic",
  isAnyOf(addItemToCartSuccess, getCartSuccess),
  (action, { state, context, featureFlags }) => {
    const items = selectCartItemList(state);
    if (addItemToCartSuccess.match(action)) {
      addedItemId = items.at(-1)?.id;
      return;
    }
    if (!addedItemId) return;
    const item = items.find(({ id }) => id === addedItemId) ?? items.at(-1);
    addedItemId = undefined;
    if (!item) return;
    const product = buildCartItemProduct(state, item);
    if (!product) return;
    const next = selectNextBooking(state);
    const booking = next && { bookingNumber: next.bookingNumber, voyageId: next.voyageId, sailDate: next.sailDate };
    adobeTrackAddToCart(product, { booking, cartItemId: item.id, cartItemType: item.type }, context, featureFlags);
  },
);

import { isAnyOf } from "@reduxjs/toolkit";
import { cartActions } from "#state/actions/cart";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCartItemList } from "#state/selectors/cruise";
import { describeCartItem } from "../cartProduct";
import { adobeTrackAddToCart } from "../dataLayerEvents";
import { reportingEpic } from "./reportingEpic";

const { addItemToCartSuccess, getCartSuccess } = cartActions;

/** What was added is known by its id alone until the cart has been fetched again. */
let addedId: string | undefined;

export const cartProductAnalyticsEpic = reportingEpic(
  "cartProductAnalyticsEpic",
  isAnyOf(addItemToCartSuccess, getCartSuccess),
  (action, { state, context, featureFlags }) => {
    const items = selectCartItemList(state);
    if (addItemToCartSuccess.match(action)) {
      addedId = items.at(-1)?.id;
      return;
    }
    if (!addedId) return;
    const item = items.find(({ id }) => id === addedId) ?? items.at(-1);
    addedId = undefined;
    if (!item) return;
    const product = describeCartItem(state, item);
    if (!product) return;
    const next = selectNextBooking(state);
    const booking = next && { bookingNumber: next.bookingNumber, voyageId: next.voyageId, sailDate: next.sailDate };
    adobeTrackAddToCart(product, { booking, cartItemId: item.id, cartItemType: item.type }, context, featureFlags);
  },
);

import { pick } from "#core/records";
import { cartActions } from "#state/actions/cart";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCartItemList } from "#state/selectors/cruise";
import { buildCartItemProduct } from "../cartProduct";
import { adobeTrackAddToCart } from "../dataLayerEvents";
import { createReportingEpic, on } from "./createReportingEpic";

const { addItemToCartSuccess, getCartSuccess } = cartActions;

/**
 * Id of the item that was just added to the cart. Its details aren't known yet, so the item is reported to analytics
 * after the next cart refresh.
 */
let addedItemId: string | undefined;

export const cartProductAnalyticsEpic = createReportingEpic(
  "cartProductAnalyticsEpic",
  on(addItemToCartSuccess.match, (_action, { state }) => {
    addedItemId = selectCartItemList(state).at(-1)?.id;
  }),
  on(getCartSuccess.match, (_action, { state, context, featureFlags }) => {
    if (!addedItemId) return;
    const items = selectCartItemList(state);
    const item = items.find(({ id }) => id === addedItemId) ?? items.at(-1);
    addedItemId = undefined;
    const product = item && buildCartItemProduct(state, item);
    if (!product) return;
    const nextBooking = selectNextBooking(state);
    const booking = nextBooking && pick(nextBooking, "bookingNumber", "voyageId", "sailDate");
    adobeTrackAddToCart(product, { booking, cartItemId: item.id, cartItemType: item.type }, context, featureFlags);
  }),
);

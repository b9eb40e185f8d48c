import { FORM_NAMES } from "#core/formNames";
import { toFiniteNumber } from "#core/numbers";
import { getDinnerTotal } from "#core/prices";
import { parseIsoUtc } from "#core/time";
import { cartActions } from "#state/actions/cart";
import type { RootState } from "#state/RootState";
import { getExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import { selectContactInfo, selectCurrentUser, selectUserDetails } from "#state/selectors/account";
import { selectNextBooking } from "#state/selectors/bookings";
import { selectCartDetails, selectCartItemList } from "#state/selectors/cruise";
import type { BillingValues, CardSession, ConfirmedPurchase, PurchaseOrder } from "#state/types/purchases";
import { purchasePreCruiseCartItem, purchasePreCruiseDiningCart, purchasePreCruiseExcursionAction } from "../actions";
import { buildCheckoutCardInfo } from "./cardPayment";
import { toExcursionGuestLines } from "./toExcursionGuestLines";

/**
 * Returns the action that sends the order to the server, together with the guest's card session at the payment gateway.
 */
export function buildPurchaseAction(order: PurchaseOrder, card: CardSession, billing: BillingValues, state: RootState) {
  switch (order.type) {
    case "shorex": {
      const { excursion, totalPrice, surchargeAmount, dep } = order.payload;
      const pricing = getExcursionPricing({ excursion, user: selectCurrentUser(state) });
      const guests = toExcursionGuestLines(order.payload, (guest) => guestExcursionPrice(guest, pricing));
      return purchasePreCruiseExcursionAction(card, guests, excursion, totalPrice, billing, surchargeAmount, dep);
    }
    case "spa": {
      const { user, categoryId, treatment, prospectiveTreatment, slot, selectedDate } = order.payload;
      const item = {
        type: "SPA",
        guestId: user.userID,
        itemId: slot.resHoldId,
        treatmentId: treatment.id,
        serviceDate: parseIsoUtc(selectedDate).toFormat("yyyy-MM-dd'T'HH:mm"),
        categoryId,
      };
      const price = toFiniteNumber(slot.price);
      return purchasePreCruiseCartItem(card, [user], [item], treatment, prospectiveTreatment, price, billing);
    }
    case "dining": {
      const { user, restaurant, prospectiveRestaurant, slot, quantity } = order.payload;
      const item = {
        type: "DINING",
        restaurantCode: restaurant.restaurantKey,
        restaurantId: restaurant.secondaryFlowId,
        guestId: user.userID,
        blockId: slot.diningBlockId,
        id: slot.diningBlockId,
        itemId: slot.itemId,
        serviceDate: parseIsoUtc(prospectiveRestaurant.serviceDate).toISODate(),
        quantity,
      };
      const price = getDinnerTotal(slot.price, quantity);
      return purchasePreCruiseDiningCart(card, [user], [item], restaurant, prospectiveRestaurant, price, billing);
    }
    case "cart": {
      const { firstName, lastName, emailAddress } = selectContactInfo(state);
      const details = selectUserDetails(state);
      const contact = {
        firstName: firstName ?? details.firstName,
        lastName: lastName ?? details.lastName,
        emailAddr: emailAddress ?? details.userName,
      };
      return buildCartPurchaseAction(
        state,
        FORM_NAMES.MASTERCARD_PAYMENT,
        contact,
        buildCheckoutCardInfo(card, billing),
      );
    }
  }
}

interface BuyerContact {
  firstName?: string;
  lastName?: string;
  emailAddr?: string;
}

/**
 * Returns the action that buys all items in the cart. The action contains a copy of the cart, because the confirmation
 * page shows what was bought.
 */
export function buildCartPurchaseAction(
  state: RootState,
  form: string,
  userContactInfo: BuyerContact,
  creditCardInfo?: object,
) {
  const data = {
    bookingNumber: selectNextBooking(state)?.bookingNumber,
    userContactInfo,
    itemIds: selectCartItemList(state).map(({ id }) => id),
    ...(creditCardInfo && { creditCardInfo }),
  };
  const confirmation: ConfirmedPurchase = { type: "cart", payload: { cartDetails: selectCartDetails(state) } };
  return cartActions.purchaseCartItems(data, { pathname: "/purchase/confirm", state: confirmation }, form);
}

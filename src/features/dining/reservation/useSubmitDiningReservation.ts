import { useDispatch, useSelector } from "react-redux";
import { useNavigate } from "react-router";
import { itemTypeDining } from "#core/constants";
import { anchorImageByKey } from "#core/contentUrls";
import { FORM_NAMES } from "#core/formNames";
import { getDinnerTotal } from "#core/prices";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { aLaCartePurchaseAction } from "#state/actions/purchases";
import { selectFeatureFlags } from "#state/selectors/app";
import type { PartyMember } from "#state/types/account";
import type { Restaurant } from "#state/types/venues";
import { saveChoiceToHistory } from "#ui/hooks/useChoiceFromHistory";
import { startDiningReservation } from "../actions";
import { selectReservesWithXDining } from "../selectors";
import type { TimedAvailability, TimedSlot } from "./slots";
import { useTrackReservationConfirm } from "./useTrackReservationConfirm";

const FORM = FORM_NAMES.RESERVE_DINING;

interface ReservationOrder {
  slot: TimedSlot;
  buyer: PartyMember;
  /** Guests whose package credits pay for a dinner. */
  credits: { guest: PartyMember; promoCode: string }[];
  /** The form's values. */
  chosen: { seatCount: number; wheelchairs: number };
}

/**
 * Returns a function that books a table before the voyage. Depending on the restaurant and the `PROMOTIONS` flag, it
 * reserves the table on the ship, adds it to the cart, books it without payment, or does several of these. If none of
 * them apply, it opens the payment page.
 */
export function useSubmitDiningReservation(
  restaurant: Restaurant,
  { usingXDining, alaCarte, restaurantId, restaurantCode }: Partial<TimedAvailability>,
  party: PartyMember[],
) {
  const navigate = useNavigate();
  const dispatch = useDispatch();
  const { PROMOTIONS } = useSelector(selectFeatureFlags);
  // VRX ships with x-dining take no reservations before the voyage, so the guest buys the table instead.
  const canReserveOnShip = !useSelector(selectReservesWithXDining) && !!usingXDining;
  const trackReservation = useTrackReservationConfirm();

  return ({ slot, buyer, credits, chosen }: ReservationOrder) => {
    const { seatCount: quantity, wheelchairs } = chosen;
    const { restaurantKey, name } = restaurant;
    const { mealPeriod = "", itemId, diningBlockId, price } = slot;
    const dateTime = slot.diningTime.toISO() ?? "";
    const dinnerTime = { serviceDate: dateTime, serviceTime: dateTime };
    const item = {
      type: "DINING",
      guestId: buyer.userID,
      itemId,
      blockId: diningBlockId,
      quantity,
      wheelchairs,
      restaurantCode: restaurantKey,
      restaurantId,
    };

    const reserveOnShip = () => {
      dispatch(formActions.stopSubmit(FORM));
      dispatch(
        startDiningReservation({
          date: dateTime,
          time: dateTime,
          form: FORM,
          mealPeriod,
          restaurantCode,
          restaurantKey,
          wheelchairs,
          // Reserve for the whole party, whatever number of seats the guest has chosen.
          selectedGuests: party.map(({ userID }) => userID),
          selectedParty: party,
        }),
      );
    };
    const addToCart = () => {
      const promos = credits.map(({ guest, promoCode }) => ({ guestId: guest.userID, promoCode }));
      dispatch(cartActions.addItemToCart([{ ...item, valid: true, promos }], FORM, "/diningAndDrinks"));
    };
    const orderALaCarte = () => {
      const items = [{ ...item, id: diningBlockId, serviceDate: dateTime }];
      dispatch(aLaCartePurchaseAction([buyer], items, restaurant, dinnerTime));
    };
    const openPaymentPage = () => {
      const image = { src: anchorImageByKey(restaurant, "food") };
      const payload = { user: buyer, restaurant, prospectiveRestaurant: dinnerTime, quantity, image, wheelchairs };
      saveChoiceToHistory(chosen);
      navigate("/purchase", {
        state: { type: itemTypeDining, payload: { ...payload, slot: { ...slot, diningTime: dateTime } } },
      });
    };

    trackReservation({
      productName: name,
      restaurantCode: restaurantCode ?? restaurantKey,
      restaurantKey,
      mealPeriod,
      serviceDateTime: slot.diningTime,
      numberOfGuests: quantity,
      price: getDinnerTotal(price, quantity),
    });
    // Several of the first three conditions can be true. In that case, do all of these steps, in this order.
    if (canReserveOnShip) reserveOnShip();
    if (PROMOTIONS) addToCart();
    if (alaCarte) orderALaCarte();
    if (!canReserveOnShip && !PROMOTIONS && !alaCarte) openPaymentPage();
  };
}

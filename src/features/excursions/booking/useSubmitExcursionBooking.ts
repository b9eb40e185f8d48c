import type { Dispatch } from "@reduxjs/toolkit";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { trackLinkClickAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";
import { saveChoiceToHistory } from "#ui/hooks/useChoiceFromHistory";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { startShorexReservation } from "../actions";
import { buildExcursionAnalyticsProduct } from "../buildExcursionAnalyticsProduct";
import type { DatedExcursion } from "../selectors";
import { toSerializableExcursion } from "../toSerializableExcursion";
import {
  type BookingValues,
  type GuestOption,
  getSelectedGuests,
  getTransactionId,
  submitExcursionBooking,
} from "./bookingRules";
import { toExcursionCartItems } from "./toExcursionCartItems";

interface SubmitInput {
  excursion: DatedExcursion;
  party: readonly PartyMember[];
  /** One checkbox option for each member of the party. */
  guestOptions: readonly GuestOption[];
  totalPrice: number;
  /** Whether the form adds the excursion to the cart. This is only possible before the voyage. */
  isCartMode: boolean;
  isPreCruise: boolean;
}

/**
 * Returns the booking form's submit handler. It adds the excursion to the cart, opens the card page, or books the
 * excursion with the ship. If the guest submits the form twice within a few seconds, the second request is delayed.
 * `isHeldBack` is true during this delay.
 */
export function useSubmitExcursionBooking({
  excursion,
  party,
  guestOptions,
  totalPrice,
  isCartMode,
  isPreCruise,
}: SubmitInput) {
  const store = useStore<RootState>();
  const cart = useDispatchWithRetry(cartActions.addItemToCart.type);
  const booking = useDispatchWithRetry(WAITING_FOR.BOOK_SHOREX);

  const sendReservation = (request: ReturnType<typeof startShorexReservation>) =>
    booking.send(startShorexReservation({ ...request, transactionId: getTransactionId(store.getState(), request) }));

  const submit = (values: BookingValues) => {
    // The page still shows the price from before the voyage. Don't send a request: it would wait for the connection,
    // and then book at the ship's price, which the guest hasn't seen.
    if (excursion.isPreCruise && !isPreCruise) {
      store.dispatch(formActions.stopSubmit(FORM_NAMES.BOOK_NOW, { _error: appMessages.networkProblem }));
      return;
    }
    const state = store.getState();
    const product = {
      ...buildExcursionAnalyticsProduct(state, excursion),
      productId: excursion.nbrTour || String(excursion.departure.idTourDprt),
      productType: "EXCURSION",
      discount: "",
      numberOfGuest: getSelectedGuests(party, values.guests, guestOptions).length || null,
    };
    const nextPage = isCartMode ? "/shorex" : `/shorex/${excursion.departure.idTourDprt}/confirm`;
    store.dispatch(trackLinkClickAction("confirm-reservation", nextPage, null, { product }));

    const submitBooking = submitExcursionBooking(toSerializableExcursion(excursion), party, isPreCruise);
    const props = { partyCheckboxValues: guestOptions, totalPrice };
    if (isCartMode) {
      const items = toExcursionCartItems(state, excursion, party, values.guests, guestOptions);
      cart.send(cartActions.addItemToCart(items, FORM_NAMES.BOOK_NOW, "/shorex"));
    } else if (isPreCruise) {
      saveChoiceToHistory(values);
      submitBooking(values, store.dispatch, props);
    } else {
      submitBooking(values, sendReservation as Dispatch, props);
    }
  };
  return { submit, isHeldBack: booking.isHeldBack || cart.isHeldBack };
}

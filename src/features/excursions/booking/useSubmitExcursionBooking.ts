import type { Action } from "@reduxjs/toolkit";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { routerPush } from "#state/actions/router";
import { trackLinkClickAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { selectPrincipal } from "#state/selectors/account";
import type { PartyMember } from "#state/types/account";
import type { Excursion, ShorexPendingReservation } from "#state/types/excursions";
import type { PurchaseOrder } from "#state/types/purchases";
import { saveChoiceToHistory } from "#ui/hooks/useChoiceFromHistory";
import { startShorexReservation } from "../actions";
import { buildExcursionAnalyticsProduct } from "../buildExcursionAnalyticsProduct";
import type { DatedExcursion } from "../selectors";
import { toSerializableExcursion } from "../toSerializableExcursion";
import { type BookingValues, type GuestOption, getSelectedGuests, getWeightSurcharge } from "./bookingRules";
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
 * Returns the booking form's submit handler. It adds the excursion to the cart, opens the payment page, or books the
 * excursion with the ship.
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

  /** Dispatches an action. If it is a booking request, adds the transaction id first. */
  const dispatchBooking = (action: Action) => {
    if (!startShorexReservation.match(action)) {
      store.dispatch(action);
      return;
    }
    const transactionId = getTransactionId(store.getState(), action);
    store.dispatch(startShorexReservation({ ...action, transactionId }));
  };

  return (values: BookingValues) => {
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

    if (isCartMode) {
      const items = toExcursionCartItems(state, excursion, party, values.guests, guestOptions);
      store.dispatch(cartActions.addItemToCart(items, FORM_NAMES.BOOK_NOW, "/shorex"));
      return;
    }
    if (isPreCruise) saveChoiceToHistory(values);
    const submitBooking = submitExcursionBooking(toSerializableExcursion(excursion), party, isPreCruise);
    submitBooking(values, dispatchBooking, { partyCheckboxValues: guestOptions, totalPrice });
  };
}

interface SubmitProps {
  partyCheckboxValues: readonly GuestOption[];
  totalPrice: number;
}

/**
 * Returns a submit handler for excursions that don't go into the cart. Before the voyage, it opens the card page.
 * Otherwise, it dispatches a booking request.
 */
export const submitExcursionBooking =
  (excursion: Excursion, party: readonly PartyMember[], isPreCruise: boolean) =>
  (
    { departure, guests }: BookingValues,
    dispatch: (action: Action) => void,
    { partyCheckboxValues: guestOptions, totalPrice }: SubmitProps,
  ) => {
    const guestsGoing = getSelectedGuests(party, guests, guestOptions);
    const selectedGuests = guestsGoing.map(({ member, weight }) => ({ userId: Number(member.userID), weight }));
    const surchargeAmount = getWeightSurcharge(excursion.pricingImpactors ?? {}, guestsGoing);
    const chosenDeparture = excursion.excursionDepartures.find(
      ({ idTourDprt }) => Number(idTourDprt) === Number(departure),
    );
    const dep =
      chosenDeparture?.timeDprt && !chosenDeparture.atYourLeisure
        ? `${chosenDeparture.dateDprt}T${chosenDeparture.timeDprt}`
        : undefined;
    if (isPreCruise) {
      const payload = { selectedGuests, excursion, party: [...party], totalPrice, surchargeAmount, dep };
      dispatch(routerPush("/purchase", { type: "shorex", payload } satisfies PurchaseOrder));
      return;
    }
    const time = chosenDeparture?.uiTextTime;
    dispatch(
      startShorexReservation({
        selectedGuests,
        departureID: Number(departure),
        dep,
        totalPrice,
        guestNames: guestsGoing.map(({ label }) => label),
        departureTime: typeof time === "string" ? time : time?.defaultMessage,
        surchargeAmount,
      }),
    );
  };

type ReservationRequest = Pick<ShorexPendingReservation, "departureID" | "selectedGuests">;

const getRequestKey = ({ departureID, selectedGuests = [] }: ReservationRequest) =>
  [departureID, ...selectedGuests.map(({ userId }) => userId)].join();

/**
 * Returns the transaction id for a booking request. If the same request was sent before and its outcome is unknown,
 * reuses that request's id. The ship may already have booked the excursion, and must not book it twice.
 */
export function getTransactionId(state: RootState, request: ReservationRequest) {
  const previousRequest = state.app.shorex.reservations.unanswered?.[request.departureID ?? 0];
  const isRetry = !!previousRequest && getRequestKey(previousRequest) === getRequestKey(request);
  return (isRetry && previousRequest.transactionId) || `${Date.now()}${selectPrincipal(state)}`;
}

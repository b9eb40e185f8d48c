import styled from "@emotion/styled";
import type { Action, Dispatch } from "@reduxjs/toolkit";
import { useCallback, useEffect, useMemo, useState } from "react";
import { useDispatch, useSelector, useStore } from "react-redux";
import { Navigate, useLocation, useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice } from "#core/money";
import { FEATURE_STATES } from "#core/states";
import { formatAgeIfNameShared, formatFullName } from "#core/text";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { useFormState } from "#forms/useFormState";
import { cartActions } from "#state/actions/cart";
import { shorexReservationSuccessOnship } from "#state/actions/excursions";
import { fetchPurchasesAction, getGatewayInfo } from "#state/actions/purchases";
import { routerPush, routerReplace } from "#state/actions/router";
import { trackLinkClickAction } from "#state/actions/tracking";
import type { RootState } from "#state/RootState";
import { getExcursionPricing } from "#state/rules/excursionPricing";
import { selectCurrentUser, selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags, selectShorexPendingReservation } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import type { PartyMember } from "#state/types/account";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { LifeRing } from "#ui/errors/LifeRing";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { useSyncGuestsWithParty } from "#ui/forms/useSyncGuestsWithParty";
import { useBookingParty } from "#ui/hooks/useBookingParty";
import { saveChoiceToHistory, useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { Body2 } from "#ui/text/Typography";
import { endShorexTransaction, refreshShorexByDate, shorexClearErrors, startShorexReservation } from "../actions";
import { buildExcursionAnalyticsProduct } from "../buildExcursionAnalyticsProduct";
import { ExcursionsLoadError } from "../catalogue/ExcursionsLoadError";
import { type DatedExcursion, selectIsPendingShorexBooked, selectPartyShorex } from "../selectors";
import { toSerializableExcursion } from "../toSerializableExcursion";
import { useFetchRouteExcursion } from "../useFetchRouteExcursion";
import {
  type BookingValues,
  excursionTotalPrice,
  getTransactionId,
  isGuestSelected,
  isUserBookedOnDeparture,
  submitExcursionBooking,
} from "./bookingRules";
import { ExcursionBookingForm } from "./ExcursionBookingForm";
import { hasConflictingExcursion } from "./hasConflictingExcursion";
import { toExcursionCartItems } from "./toExcursionCartItems";
import { useDepartureOptions } from "./useDepartureOptions";

const FORM_NAME = FORM_NAMES.BOOK_NOW;

/** One departure for members of the party: booked at once on board, into the cart or by card before the voyage. */
export const ShorexBookNow = withErrorBoundary(
  function ShorexBookNow() {
    const { excursion, isSearching } = useFetchRouteExcursion();
    const featureState = useFeatureState();
    const isAtPier = featureState === FEATURE_STATES.PRE_BOARDING;
    const { isOutdated, isRefreshing, isOpen, refresh } = useShipPriceRefresh(isAtPier, excursion);
    const { party, isSearching: isSearchingParty, search } = useBookingParty();
    useFetchBookingData();
    if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH) return <AddBookingModal />;
    if (isSearching || (excursion && isSearchingParty)) return <LoadingOverlay display />;
    // The ship may have it under another number: the catalogue shows it.
    if (!excursion) return isAtPier ? <Navigate to="/shorex" replace /> : <LifeRing offShipProtection />;
    if (!party.length) return <ExcursionsLoadError onRetry={search} />;
    return (
      <>
        {isOutdated && (isRefreshing ? <LoadingOverlay display /> : <ExcursionsLoadError onRetry={refresh} />)}
        {isOpen && (
          <div style={{ display: isOutdated ? "none" : "contents" }}>
            {/* Departures of one tour share the form. */}
            <ExcursionBooking key={excursion.nbrTour} excursion={excursion} party={party} />
          </div>
        )}
      </>
    );
  },
  <LifeRing offShipProtection />,
);

/**
 * At the pier the ship books already, at its own prices: an excursion of before the voyage is fetched anew. The line may
 * come back while the form is open: `isOpen` stays true then, for the guest has chosen.
 */
function useShipPriceRefresh(isAtPier: boolean, excursion?: DatedExcursion) {
  const date = (isAtPier && excursion?.isPreCruise && excursion.departure.dateDprt.toISODate()) || undefined;
  const isFetchingPrices = useIsWaitingFor([WAITING_FOR.SHOREX_REFRESH]);
  const { send, isHeldBack } = useDispatchWithRetry(WAITING_FOR.SHOREX_REFRESH);
  const refresh = useCallback(() => send(refreshShorexByDate({ date, force: true })), [send, date]);
  const [requestedDate, setRequestedDate] = useState<string>();
  useEffect(() => {
    if (date) refresh();
    setRequestedDate(date);
  }, [date, refresh]);
  const [isOpen, setIsOpen] = useState(false);
  if (excursion && !date && !isOpen) setIsOpen(true);
  return {
    isOutdated: !!date,
    isRefreshing: isFetchingPrices || isHeldBack || requestedDate !== date,
    isOpen,
    refresh,
  };
}

function useFetchBookingData() {
  const dispatch = useDispatch();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isOffline = useIsOffline();
  useEffect(() => {
    dispatch(shorexClearErrors());
  }, [dispatch]);
  useEffect(() => {
    if (!isPreCruise || isOffline) return;
    dispatch(getGatewayInfo());
    dispatch(cartActions.getCart());
    // Another phone may have paid for the others a moment ago.
    dispatch(fetchPurchasesAction({ force: true }));
  }, [dispatch, isPreCruise, isOffline]);
}

interface BookingProps {
  excursion: DatedExcursion;
  party: readonly PartyMember[];
}

function ExcursionBooking({ excursion, party }: BookingProps) {
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isCartMode = !!useSelector(selectFeatureFlags).PROMOTIONS && isPreCruise;
  const user = useSelector(selectCurrentUser);
  // The ship's list, in which the guest is looked for, may come last.
  const currentUserId = useSelector(selectPrincipal) ?? user?.userID;
  const storedValues = useFormValues(FORM_NAME) as Partial<BookingValues>;
  // After a reload the form of another tour may still be there.
  const isSameTour = excursion.excursionDepartures.some(
    ({ idTourDprt }) => String(idTourDprt) === String(storedValues.departure),
  );
  const values = isSameTour ? storedValues : {};
  const [shouldReinitialize] = useState(!isSameTour);
  const departureOptions = useDepartureOptions(excursion);
  const defaultDeparture = (departureOptions.find(({ disabled }) => !disabled) ?? departureOptions[0])?.value ?? null;
  const { options, hasOverlap } = useGuestOptions(
    { excursion, party, isCartMode },
    values.departure ?? defaultDeparture,
  );
  const savedValues = useChoiceFromHistory<BookingValues>();
  const [initialValues] = useState<BookingValues>(() => {
    if (savedValues && String(savedValues.departure) === String(excursion.departure.idTourDprt)) return savedValues;
    const availableGuests = party.filter((_, index) => !options[index]?.disabled);
    const buyer = availableGuests.find(({ userID }) => userID === currentUserId) ?? availableGuests[0];
    // One price buys the tour for all: each further guest would pay it again.
    const guestsGoing = excursion.pricingImpactors?.priceIsPerEquipment ? [buyer] : availableGuests;
    return {
      departure: defaultDeparture,
      guests: party.map((member) => ({ userID: member.userID, checked: guestsGoing.includes(member), weight: "" })),
    };
  });
  useSyncGuestsWithParty(FORM_NAME, party);
  useSyncDepartureToUrl(values.departure);
  useRedirectOnLateConfirmation(values.departure);
  usePageTitle(
    formatMessage(appMessages.bookNow),
    excursion.nameExcursion,
    excursion.departure.dateDprt.toFormat("MMM d, yyyy"),
    formatMessage(appMessages.shoreExcursion),
  );

  const pricing = getExcursionPricing({ excursion, user });
  const totalPrice = excursionTotalPrice(
    party,
    values.guests ?? initialValues.guests,
    pricing,
    options,
    excursion.pricingImpactors,
  );
  const { submit, isHeldBack } = useSubmitExcursionBooking({ excursion, party, isCartMode, isPreCruise });
  const send = (sent: BookingValues) => submit(sent, { partyCheckboxValues: options, totalPrice });
  return (
    <PageContainer>
      <LoadingOverlay display={isHeldBack} />
      <ActionLayout
        action={
          <Footer>
            <Body2 align="center">
              {formatMessage(appMessages.totalPrice)}:{" "}
              <Body2 component="span" color="secondary" bold>
                {formatPrice(totalPrice)}
              </Body2>
            </Body2>
            <SubmitButton form={FORM_NAME} normalCase disabled={options.every(({ disabled }) => disabled)}>
              {formatMessage(isCartMode ? appMessages.addToCart : appMessages.confirmBooking)}
            </SubmitButton>
          </Footer>
        }
      >
        <PageColumn>
          <ExcursionBookingForm
            excursion={excursion}
            party={party}
            departures={departureOptions}
            guestOptions={options}
            initialValues={initialValues}
            isNew={shouldReinitialize}
            hasOverlap={hasOverlap}
            totalPrice={totalPrice}
            isCartMode={isCartMode}
            onSubmit={send}
          />
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/** Who can go on the chosen departure, and why somebody can't. */
function useGuestOptions(
  { excursion, party, isCartMode }: Omit<BookingOptions, "isPreCruise">,
  chosen?: BookingValues["departure"],
) {
  const { formatMessage } = useIntl();
  const booked = useSelector(selectPartyShorex);
  const allShorex = useSelector(({ cruise }: RootState) => cruise.allCruiseShorex);
  return useMemo(() => {
    const departureId = chosen ?? excursion.departure.idTourDprt;
    const bookedFlags = party.map(({ userID }) => isUserBookedOnDeparture(departureId, userID, booked));
    const isPartyBooked = !!excursion.pricingImpactors?.priceIsPerEquipment && bookedFlags.includes(true);
    const unavailableReasons = party.map(({ userID }, index) => {
      if (isPartyBooked || bookedFlags[index]) return appMessages.booked;
      const isBusy = hasConflictingExcursion(excursion, booked, departureId, userID, allShorex);
      return isBusy ? appMessages.overlappingExcursion : undefined;
    });
    const options = party.map((member, index) => {
      const reason = unavailableReasons[index];
      return {
        label:
          formatFullName(member) + formatAgeIfNameShared(member, party) + (reason ? ` (${formatMessage(reason)})` : ""),
        disabled: !!reason,
        isSpecial: isCartMode && !!member.shorexCount,
      };
    });
    return { options, hasOverlap: unavailableReasons.includes(appMessages.overlappingExcursion) };
  }, [excursion, party, chosen, booked, allShorex, isCartMode, formatMessage]);
}

/** The address names the departure that is chosen in the form. */
function useSyncDepartureToUrl(chosen?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const { departureID } = useParams();
  const { state } = useLocation();
  useEffect(() => {
    if (chosen && String(chosen) !== departureID) {
      // The guest is in the middle of the form: it isn't a new page, which would begin at its top.
      dispatch(routerReplace(`/shorex/${encodeURIComponent(chosen)}/book`, { ...state, ignoreScrollToTop: true }));
    }
  }, [dispatch, chosen, departureID, state]);
}

/**
 * A booking that nobody could confirm may stand in the schedule later: the guest is then led on as by its answer. After a
 * refusal it is somebody else's.
 */
function useRedirectOnLateConfirmation(chosen?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const isPendingBooked = useSelector(selectIsPendingShorexBooked);
  const request = useSelector(selectShorexPendingReservation);
  const error = useFormState(FORM_NAME, (state) => state.error as ApiError | undefined);
  const isOutcomeUnknown = !!error && (error.status ?? 500) >= 500;
  // The last request may have been for another tour.
  const isChosenDeparture = String(request?.departureID) === String(chosen);
  const departureID = isPendingBooked && isOutcomeUnknown && isChosenDeparture ? request?.departureID : undefined;
  useEffect(() => {
    if (!departureID) return;
    dispatch(endShorexTransaction(departureID));
    dispatch(shorexReservationSuccessOnship({ departureID }));
    dispatch(routerPush(`/shorex/${departureID}/confirm`));
  }, [dispatch, departureID]);
}

interface BookingOptions extends BookingProps {
  isCartMode: boolean;
  isPreCruise: boolean;
}

/** Whoever corrects what was refused at once needn't press again. */
function useSubmitExcursionBooking({ excursion, party, isCartMode, isPreCruise }: BookingOptions) {
  const store = useStore<RootState>();
  const booking = useDispatchWithRetry(WAITING_FOR.BOOK_SHOREX);
  const cart = useDispatchWithRetry(cartActions.addItemToCart.type);

  const submit = (values: BookingValues, props: Parameters<ReturnType<typeof submitExcursionBooking>>[2]) => {
    // What is sent while the line comes back waits for it, and the guest hasn't seen the ship's price yet.
    if (excursion.isPreCruise && !isPreCruise) {
      store.dispatch(formActions.stopSubmit(FORM_NAME, { _error: appMessages.networkProblem }));
      return;
    }
    const state = store.getState();
    const guestsGoing = values.guests.filter((check, index) =>
      isGuestSelected(check, props.partyCheckboxValues[index]),
    );
    const products = {
      ...buildExcursionAnalyticsProduct(state, excursion),
      productId: excursion.nbrTour || String(excursion.departure.idTourDprt),
      productType: "EXCURSION",
      discount: "",
      numberOfGuest: guestsGoing.length || null,
    };
    const page = isCartMode ? "/shorex" : `/shorex/${excursion.departure.idTourDprt}/confirm`;
    store.dispatch(trackLinkClickAction("confirm-reservation", page, null, { product: products }));
    if (isCartMode) {
      const items = toExcursionCartItems(state, excursion, party, values.guests, props.partyCheckboxValues);
      cart.send(cartActions.addItemToCart(items, FORM_NAME, "/shorex"));
      return;
    }
    if (isPreCruise) saveChoiceToHistory(values);
    const send = (action: Action) =>
      startShorexReservation.match(action)
        ? booking.send(startShorexReservation({ ...action, transactionId: getTransactionId(state, action) }))
        : store.dispatch(action);
    submitExcursionBooking(toSerializableExcursion(excursion), party, isPreCruise)(values, send as Dispatch, props);
  };
  return { submit, isHeldBack: booking.isHeldBack || cart.isHeldBack };
}

const Footer = styled.div({ display: "grid", justifyItems: "center", gap: "0.5rem", width: "100%" });

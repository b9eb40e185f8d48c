import styled from "@emotion/styled";
import { useCallback, useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { Navigate, useLocation, useParams } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { ApiError } from "#core/ApiError";
import { FORM_NAMES } from "#core/formNames";
import { formatPrice } from "#core/money";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { useFormState } from "#forms/useFormState";
import { cartActions } from "#state/actions/cart";
import { shorexReservationSuccessOnship } from "#state/actions/excursions";
import { fetchPurchasesAction, getGatewayInfo } from "#state/actions/purchases";
import { routerPush, routerReplace } from "#state/actions/router";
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
import { useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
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
import { endShorexTransaction, refreshShorexByDate, shorexClearErrors } from "../actions";
import { ExcursionsLoadError } from "../catalogue/ExcursionsLoadError";
import { type DatedExcursion, selectIsPendingShorexBooked } from "../selectors";
import { useFetchRouteExcursion } from "../useFetchRouteExcursion";
import { type BookingValues, excursionTotalPrice, getInitialGuests } from "./bookingRules";
import { ExcursionBookingForm } from "./ExcursionBookingForm";
import { useDepartureOptions } from "./useDepartureOptions";
import { useGuestOptions } from "./useGuestOptions";
import { useSubmitExcursionBooking } from "./useSubmitExcursionBooking";

const FORM_NAME = FORM_NAMES.BOOK_NOW;

/** Page for booking an excursion. Before the voyage, the guest buys it by card or through the cart. */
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
    // At the pier, excursions get new ids from the ship, so the id in the URL may be outdated. The guest can find the
    // excursion in the catalogue.
    if (!excursion) return isAtPier ? <Navigate to="/shorex" replace /> : <LifeRing offShipProtection />;
    if (!party.length) return <ExcursionsLoadError onRetry={search} />;
    return (
      <>
        {isOutdated && (isRefreshing ? <LoadingOverlay display /> : <ExcursionsLoadError onRetry={refresh} />)}
        {isOpen && (
          <div style={{ display: isOutdated ? "none" : "contents" }}>
            {/* The form stays the same when the guest selects another departure of the tour. */}
            <ExcursionBooking key={excursion.nbrTour} excursion={excursion} party={party} />
          </div>
        )}
      </>
    );
  },
  <LifeRing offShipProtection />,
);

/**
 * At the pier, bookings already go to the ship, which has its own prices. Loads the ship's price if the excursion still
 * has the one from before the voyage. `isOpen` stays true once the form has been shown: the form then stays mounted while
 * the price loads, and keeps the guest's choice.
 */
function useShipPriceRefresh(isAtPier: boolean, excursion?: DatedExcursion) {
  const date = (isAtPier && excursion?.isPreCruise && excursion.departure.dateDprt.toISODate()) || undefined;
  const isFetchingPrices = useIsWaitingFor([WAITING_FOR.SHOREX_REFRESH]);
  const { send, isHeldBack } = useDispatchWithRetry(WAITING_FOR.SHOREX_REFRESH);
  const refresh = useCallback(() => send(refreshShorexByDate({ date, force: true })), [send, date]);
  // The effect may run after the first paint. Until then, show the page as loading, not as failed.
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
    // Reload the purchases, because somebody else in the party may have just paid on another phone.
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
  // `user` may be missing at first: it comes from the ship's party list, which may load last.
  const currentUserId = useSelector(selectPrincipal) ?? user?.userID;
  const storedValues = useFormValues(FORM_NAME) as Partial<BookingValues>;
  // After a reload, the store may still contain the form's values for another tour.
  const isSameTour = excursion.excursionDepartures.some(
    ({ idTourDprt }) => String(idTourDprt) === String(storedValues.departure),
  );
  const values = isSameTour ? storedValues : {};
  const [shouldReinitialize] = useState(!isSameTour);
  const departureOptions = useDepartureOptions(excursion);
  const defaultDeparture = (departureOptions.find(({ disabled }) => !disabled) ?? departureOptions[0])?.value ?? null;
  const departureId = values.departure ?? defaultDeparture ?? excursion.departure.idTourDprt;
  const { guestOptions, hasOverlap } = useGuestOptions({ excursion, party, isCartMode, departureId });
  const savedValues = useChoiceFromHistory<BookingValues>();
  const [initialValues] = useState<BookingValues>(() => {
    if (savedValues && String(savedValues.departure) === String(excursion.departure.idTourDprt)) return savedValues;
    const isPricePerEquipment = !!excursion.pricingImpactors?.priceIsPerEquipment;
    return {
      departure: defaultDeparture,
      guests: getInitialGuests({ party, guestOptions, currentUserId, isPricePerEquipment }),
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
    guestOptions,
    excursion.pricingImpactors,
  );
  const { submit, isHeldBack } = useSubmitExcursionBooking({
    excursion,
    party,
    guestOptions,
    totalPrice,
    isCartMode,
    isPreCruise,
  });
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
            <SubmitButton form={FORM_NAME} normalCase disabled={guestOptions.every(({ disabled }) => disabled)}>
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
            guestOptions={guestOptions}
            initialValues={initialValues}
            isNew={shouldReinitialize}
            hasOverlap={hasOverlap}
            isCartMode={isCartMode}
            onSubmit={submit}
          />
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

/** Updates the URL when the guest selects another departure in the form. */
function useSyncDepartureToUrl(selectedDeparture?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const { departureID } = useParams();
  const { state } = useLocation();
  useEffect(() => {
    if (selectedDeparture && String(selectedDeparture) !== departureID) {
      // Don't scroll to the top as on a new page, because the guest is in the middle of the form.
      dispatch(
        routerReplace(`/shorex/${encodeURIComponent(selectedDeparture)}/book`, { ...state, ignoreScrollToTop: true }),
      );
    }
  }, [dispatch, selectedDeparture, departureID, state]);
}

/**
 * Opens the confirmation page when a booking whose response was lost appears in the schedule. If the ship refused the
 * booking, somebody else made the one in the schedule, so the guest stays in the form.
 */
function useRedirectOnLateConfirmation(selectedDeparture?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const isPendingBooked = useSelector(selectIsPendingShorexBooked);
  const request = useSelector(selectShorexPendingReservation);
  const error = useFormState(FORM_NAME, (state) => state.error as ApiError | undefined);
  const isOutcomeUnknown = !!error && (error.status ?? 500) >= 500;
  // The last request may have been for another tour.
  const isChosenDeparture = String(request?.departureID) === String(selectedDeparture);
  const departureID = isPendingBooked && isOutcomeUnknown && isChosenDeparture ? request?.departureID : undefined;
  useEffect(() => {
    if (!departureID) return;
    dispatch(endShorexTransaction(departureID));
    dispatch(shorexReservationSuccessOnship({ departureID }));
    dispatch(routerPush(`/shorex/${departureID}/confirm`));
  }, [dispatch, departureID]);
}

const Footer = styled.div({ display: "grid", justifyItems: "center", gap: "0.5rem", width: "100%" });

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
import { ageOfNamesake, formatFullName } from "#core/text";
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
import { selectUserFeatureState } from "#state/selectors/featureState";
import type { PartyMember } from "#state/shapes/account";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { LifeRing } from "#ui/errors/LifeRing";
import { withErrorBoundary } from "#ui/errors/withErrorBoundary";
import { useSteadyTicks } from "#ui/forms/useSteadyTicks";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { keepChoice, useKeptChoice } from "#ui/hooks/useKeptChoice";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { Body2 } from "#ui/text/Typography";
import { useParty } from "../../useParty";
import { endShorexTransaction, refreshShorexByDate, shorexClearErrors, startShorexReservation } from "../actions";
import {
  type BookingValues,
  excursionTotalPrice,
  isGoing,
  isUserBookedOnDeparture,
  submitExcursionBooking,
  transactionIdFor,
} from "../bookingRules";
import { cartItemsFor } from "../cartItemsFor";
import { ExcursionBookingForm } from "../components/ExcursionBookingForm";
import { ExcursionsNotLoaded } from "../components/ExcursionsNotLoaded";
import { excursionProduct } from "../excursionProduct";
import { hasConflictingExcursion } from "../model/hasConflictingExcursion";
import { type DatedExcursion, selectIsPendingShorexBooked, selectPartyShorex } from "../selectors";
import { toPlainExcursion } from "../toPlainExcursion";
import { useDepartureOptions } from "../useDepartureOptions";
import { useFetchedExcursion } from "../useFetchedExcursion";

const FORM = FORM_NAMES.BOOK_NOW;

/** One departure for members of the party: booked at once on board, into the cart or by card before the voyage. */
export const ShorexBookNow = withErrorBoundary(
  function ShorexBookNow() {
    const { excursion, isSearching } = useFetchedExcursion();
    const featureState = useSettledSelector(selectUserFeatureState);
    const isAtPier = featureState === FEATURE_STATES.PRE_BOARDING;
    const { isOutdated, isRefreshing, isOpen, refresh } = useShipsOffer(isAtPier, excursion);
    const { party, isSearching: isSearchingParty, search } = useParty();
    useWhatBookingNeeds();
    if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH) return <AddBookingModal />;
    if (isSearching || (excursion && isSearchingParty)) return <LoadingOverlay display />;
    // The ship may have it under another number: the catalogue shows it.
    if (!excursion) return isAtPier ? <Navigate to="/shorex" replace /> : <LifeRing offShipProtection />;
    if (!party.length) return <ExcursionsNotLoaded onRetry={search} />;
    return (
      <>
        {isOutdated && (isRefreshing ? <LoadingOverlay display /> : <ExcursionsNotLoaded onRetry={refresh} />)}
        {isOpen && (
          <div style={{ display: isOutdated ? "none" : "contents" }}>
            {/* Departures of one tour share the form. */}
            <Booking key={excursion.nbrTour} excursion={excursion} party={party} />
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
function useShipsOffer(isAtPier: boolean, excursion?: DatedExcursion) {
  const date = (isAtPier && excursion?.isPreCruise && excursion.departure.dateDprt.toISODate()) || undefined;
  const isWaiting = useIsWaitingFor([WAITING_FOR.SHOREX_REFRESH]);
  const { send, isHeldBack } = usePatientDispatch(WAITING_FOR.SHOREX_REFRESH);
  const refresh = useCallback(() => send(refreshShorexByDate({ date, force: true })), [send, date]);
  const [askedFor, setAskedFor] = useState<string>();
  useEffect(() => {
    if (date) refresh();
    setAskedFor(date);
  }, [date, refresh]);
  const [isOpen, setIsOpen] = useState(false);
  if (excursion && !date && !isOpen) setIsOpen(true);
  return { isOutdated: !!date, isRefreshing: isWaiting || isHeldBack || askedFor !== date, isOpen, refresh };
}

function useWhatBookingNeeds() {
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

function Booking({ excursion, party }: BookingProps) {
  const { formatMessage } = useIntl();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const isCartMode = !!useSelector(selectFeatureFlags).PROMOTIONS && isPreCruise;
  const user = useSelector(selectCurrentUser);
  // The ship's list, in which the guest is looked for, may come last.
  const ownId = useSelector(selectPrincipal) ?? user?.userID;
  const stored = useFormValues(FORM) as Partial<BookingValues>;
  // After a reload the form of another tour may still be there.
  const isOwn = excursion.excursionDepartures.some(({ idTourDprt }) => String(idTourDprt) === String(stored.departure));
  const values = isOwn ? stored : {};
  const [isNew] = useState(!isOwn);
  const departures = useDepartureOptions(excursion);
  const first = (departures.find(({ disabled }) => !disabled) ?? departures[0])?.value ?? null;
  const { options, hasOverlap } = useGuestOptions({ excursion, party, isCartMode }, values.departure ?? first);
  const kept = useKeptChoice<BookingValues>();
  const [initialValues] = useState<BookingValues>(() => {
    if (kept && String(kept.departure) === String(excursion.departure.idTourDprt)) return kept;
    const free = party.filter((_, index) => !options[index]?.disabled);
    const buyer = free.find(({ userID }) => userID === ownId) ?? free[0];
    // One price buys the tour for all: each further guest would pay it again.
    const going = excursion.pricingImpactors?.priceIsPerEquipment ? [buyer] : free;
    return {
      departure: first,
      guests: party.map((member) => ({ userID: member.userID, checked: going.includes(member), weight: "" })),
    };
  });
  useSteadyTicks(FORM, party);
  useChosenDeparture(values.departure);
  useLateConfirmation(values.departure);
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
  const { submit, isHeldBack } = useSubmit({ excursion, party, isCartMode, isPreCruise });
  const send = (sent: BookingValues) => submit(sent, { partyCheckboxValues: options, totalPrice });
  return (
    <PageContainer>
      <LoadingOverlay display={isHeldBack} />
      <ActionLayout
        action={
          <Foot>
            <Body2 align="center">
              {formatMessage(appMessages.totalPrice)}:{" "}
              <Body2 component="span" color="secondary" bold>
                {formatPrice(totalPrice)}
              </Body2>
            </Body2>
            <SubmitButton form={FORM} normalCase disabled={options.every(({ disabled }) => disabled)}>
              {formatMessage(isCartMode ? appMessages.addToCart : appMessages.confirmBooking)}
            </SubmitButton>
          </Foot>
        }
      >
        <PageColumn>
          <ExcursionBookingForm
            excursion={excursion}
            party={party}
            departures={departures}
            guestOptions={options}
            initialValues={initialValues}
            isNew={isNew}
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
  { excursion, party, isCartMode }: Omit<Order, "isPreCruise">,
  chosen?: BookingValues["departure"],
) {
  const { formatMessage } = useIntl();
  const booked = useSelector(selectPartyShorex);
  const allShorex = useSelector(({ cruise }: RootState) => cruise.allCruiseShorex);
  return useMemo(() => {
    const departureId = chosen ?? excursion.departure.idTourDprt;
    const areBooked = party.map(({ userID }) => isUserBookedOnDeparture(departureId, userID, booked));
    const isPartyBooked = !!excursion.pricingImpactors?.priceIsPerEquipment && areBooked.includes(true);
    const reasons = party.map(({ userID }, index) => {
      if (isPartyBooked || areBooked[index]) return appMessages.booked;
      const isBusy = hasConflictingExcursion(excursion, booked, departureId, userID, allShorex);
      return isBusy ? appMessages.overlappingExcursion : undefined;
    });
    const options = party.map((member, index) => {
      const reason = reasons[index];
      return {
        label: formatFullName(member) + ageOfNamesake(member, party) + (reason ? ` (${formatMessage(reason)})` : ""),
        disabled: !!reason,
        isSpecial: isCartMode && !!member.shorexCount,
      };
    });
    return { options, hasOverlap: reasons.includes(appMessages.overlappingExcursion) };
  }, [excursion, party, chosen, booked, allShorex, isCartMode, formatMessage]);
}

/** The address names the departure that is chosen in the form. */
function useChosenDeparture(chosen?: BookingValues["departure"]) {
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
function useLateConfirmation(chosen?: BookingValues["departure"]) {
  const dispatch = useDispatch();
  const isBooked = useSelector(selectIsPendingShorexBooked);
  const request = useSelector(selectShorexPendingReservation);
  const error = useFormState(FORM, (state) => state.error as ApiError | undefined);
  const isInDoubt = !!error && (error.status ?? 500) >= 500;
  // The last request may have been for another tour.
  const isThisOne = String(request?.departureID) === String(chosen);
  const departureID = isBooked && isInDoubt && isThisOne ? request?.departureID : undefined;
  useEffect(() => {
    if (!departureID) return;
    dispatch(endShorexTransaction(departureID));
    dispatch(shorexReservationSuccessOnship({ departureID }));
    dispatch(routerPush(`/shorex/${departureID}/confirm`));
  }, [dispatch, departureID]);
}

interface Order extends BookingProps {
  isCartMode: boolean;
  isPreCruise: boolean;
}

/** Whoever corrects what was refused at once needn't press again. */
function useSubmit({ excursion, party, isCartMode, isPreCruise }: Order) {
  const store = useStore<RootState>();
  const booking = usePatientDispatch(WAITING_FOR.BOOK_SHOREX);
  const cart = usePatientDispatch(cartActions.addItemToCart.type);

  const submit = (values: BookingValues, props: Parameters<ReturnType<typeof submitExcursionBooking>>[2]) => {
    // What is sent while the line comes back waits for it, and the guest hasn't seen the ship's price yet.
    if (excursion.isPreCruise && !isPreCruise) {
      store.dispatch(formActions.stopSubmit(FORM, { _error: appMessages.networkProblem }));
      return;
    }
    const state = store.getState();
    const going = values.guests.filter((check, index) => isGoing(check, props.partyCheckboxValues[index]));
    const products = {
      ...excursionProduct(state, excursion),
      productId: excursion.nbrTour || String(excursion.departure.idTourDprt),
      productType: "EXCURSION",
      discount: "",
      numberOfGuest: going.length || null,
    };
    const page = isCartMode ? "/shorex" : `/shorex/${excursion.departure.idTourDprt}/confirm`;
    store.dispatch(trackLinkClickAction("confirm-reservation", page, null, { product: products }));
    if (isCartMode) {
      const items = cartItemsFor(state, excursion, party, values.guests, props.partyCheckboxValues);
      cart.send(cartActions.addItemToCart(items, FORM, "/shorex"));
      return;
    }
    if (isPreCruise) keepChoice(values);
    const send = (action: Action) =>
      startShorexReservation.match(action)
        ? booking.send(startShorexReservation({ ...action, transactionId: transactionIdFor(state, action) }))
        : store.dispatch(action);
    submitExcursionBooking(toPlainExcursion(excursion), party, isPreCruise)(values, send as Dispatch, props);
  };
  return { submit, isHeldBack: booking.isHeldBack || cart.isHeldBack };
}

const Foot = styled.div({ display: "grid", justifyItems: "center", gap: "0.5rem", width: "100%" });

import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { clamp } from "#core/numbers";
import { getDinnerTotal } from "#core/prices";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { refreshRestaurantAvailability } from "#state/actions/dining";
import { aLaCartePurchaseAction, PURCHASE_IN_DOUBT } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { selectCurrentUser, selectPrecruiseParty } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import type { Restaurant } from "#state/types/venues";
import { QuantitySelector } from "#ui/buttons/QuantitySelector";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import { useFormValues } from "#ui/hooks/useFormValues";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { PromotionalCreditBanner } from "#ui/promotions/PromotionalCreditBanner";
import { Price } from "#ui/text/Price";
import { Body2, H1 } from "#ui/text/Typography";
import { selectRestaurantWithAvailability } from "../selectors";
import {
  ComplimentaryDiningChoice,
  type ComplimentaryDiningValues,
  validateComplimentaryDining,
} from "./ComplimentaryDiningChoice";
import { getDiningCredits, pickCreditGuests } from "./getDiningCredits";
import { PriceLabel } from "./MealPriceLabel";
import { ChoiceSections, DayAndTimeChoice, SelectedRestaurantCard } from "./ReservationChoices";
import { getPreCruiseDayOptions } from "./reservationDays";
import { getLargestTableSize, type TimedSlot } from "./slots";
import { type DayAndTimeValues, useDayAndTime } from "./useDayAndTime";
import { useSubmitDiningReservation } from "./useSubmitDiningReservation";

const FORM = FORM_NAMES.RESERVE_DINING;
const BUSY_ACTION_TYPES = [
  cartActions.addItemToCart.type,
  cartActions.getCart.type,
  aLaCartePurchaseAction.type,
  PURCHASE_IN_DOUBT,
];

/** Maximum number of seats per reservation, except in restaurants with x-dining. */
const MAX_SEATS = 6;

interface Values extends DayAndTimeValues, ComplimentaryDiningValues {
  /** Id of the guest who makes the reservation. */
  activeGuest?: string;
  seatCount: number;
  wheelchairs: number;
}

/** Page for reserving a table before the voyage. The guest chooses the number of seats, the day and the time. */
export function PreCruiseDiningReservationPage({ restaurant }: { restaurant: Restaurant }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { restaurantKey, secondaryFlowId, additionalLocationCodes } = restaurant;
  const { PROMOTIONS } = useSelector(selectFeatureFlags);
  const party = useSelector(selectPrecruiseParty);
  const currentUser = useSelector(selectCurrentUser);
  const days = useSelector(selectItineraryShipDays);
  const now = useSelector(selectShipDateTime);
  const { availability = {} } = useSelector((state: RootState) =>
    selectRestaurantWithAvailability(state, restaurantKey),
  );
  const { usingXDining, restaurantId } = availability;

  const savedChoice = useChoiceFromHistory<Values>();
  const values = useFormValues(FORM) as Partial<Values>;
  const { activeGuest, seatCount = 1, useComplimentaryDining, selectedPromos = [] } = values;
  const change = <Name extends keyof Values>(name: Name, value: Values[Name]) =>
    dispatch(formActions.change(FORM, name, value));

  const options = getPreCruiseDayOptions(days, {
    availability,
    guestCount: seatCount,
    now,
    codes: additionalLocationCodes,
  });
  const { dayIndex, slotIndex, slot, isSlotOutdated, getSlot, keepDay, selectDay, selectSlot } = useDayAndTime(options);
  /** The id that the guests' credits contain for this restaurant. */
  const creditRestaurantId = usingXDining ? restaurantId : secondaryFlowId;
  const diningCredits = getDiningCredits(party, creditRestaurantId);

  const getMaxSeats = (table?: TimedSlot) => {
    if (!table) return 1;
    return Math.max(1, usingXDining ? getLargestTableSize(table) : Math.min(MAX_SEATS, table.availablePlaces ?? 1));
  };
  const maxSeats = getMaxSeats(slot);
  /** Changes the number of seats, up to the maximum for the table. */
  const changeSeatCount = (wantedSeats: number, table: TimedSlot | undefined) => {
    const seats = clamp(1, wantedSeats, getMaxSeats(table));
    if (seats === seatCount) return;
    change("seatCount", seats);
    if (useComplimentaryDining) change("selectedPromos", pickCreditGuests(diningCredits, seats));
  };
  /** Lowers the number of seats if the table has fewer. */
  const limitSeatsTo = (table: TimedSlot | undefined) => changeSeatCount(seatCount, table);
  // Update the form when the tables or the party are reloaded, e.g. because the guest has returned to the app. Others
  // may have booked seats or used credits since.
  useEffect(() => {
    // Unlike `change`, `follow` keeps the error from the last submission.
    const follow = <Name extends keyof Values>(name: Name, value: Values[Name]) =>
      dispatch(formActions.follow(FORM, name, value));
    if (slot && !isSlotOutdated && seatCount > maxSeats) {
      follow("seatCount", maxSeats);
      if (useComplimentaryDining) follow("selectedPromos", pickCreditGuests(diningCredits, maxSeats));
      return;
    }
    // Don't replace a used credit with another guest's, because that guest may want to keep it.
    const unusedPromos = selectedPromos.filter((id) => diningCredits.eligible.some(({ guest }) => guest.userID === id));
    if (unusedPromos.length < selectedPromos.length) follow("selectedPromos", unusedPromos);
  });
  const addSeats = (count: number) => {
    // With another number of seats, another day could become the first one with an available table.
    keepDay();
    changeSeatCount(seatCount + count, slot);
  };

  const isLoading = useIsWaitingFor([refreshRestaurantAvailability.type]);
  const submit = useSubmitDiningReservation(restaurant, availability, party);
  const buyer = party.find(({ userID }) => userID === activeGuest);
  const seatsTitle = formatMessage(appMessages.precruiseReservationFor);
  return (
    <PageContainer>
      <LoadingOverlay display={isLoading && dayIndex < 0} />
      <ActionLayout
        action={
          <>
            <PriceLabel>
              <Price price={getDinnerTotal(slot?.price, seatCount, selectedPromos.length)} />
            </PriceLabel>
            <SubmitButton form={FORM} normalCase disabled={!slot || !buyer}>
              {formatMessage(PROMOTIONS ? appMessages.addToCart : appMessages.continue)}
            </SubmitButton>
          </>
        }
      >
        <PromotionalCreditBanner type="dining" secondaryFlowId={secondaryFlowId} />
        <PageColumn>
          <H1 margin="0">{formatMessage(appMessages.precruiseReserveTitle)}</H1>
          <SelectedRestaurantCard restaurant={restaurant} />
          <AppForm<Values>
            form={FORM}
            initialValues={{
              activeGuest: currentUser?.userID,
              activeTimeSlot: 0,
              seatCount: 1,
              useComplimentaryDining: false,
              selectedPromos: [],
              wheelchairs: 0,
              ...savedChoice,
            }}
            enableReinitialize
            keepDirtyOnReinitialize
            validate={validateComplimentaryDining}
            onSubmit={(chosen) => {
              const credits = diningCredits.eligible.filter(({ guest }) => selectedPromos.includes(guest.userID));
              if (slot && buyer) submit({ slot, buyer, credits, chosen });
            }}
            isSubmittingAction={[...BUSY_ACTION_TYPES, WAITING_FOR.DINING_RESERVATION]}
          >
            <ChoiceSections>
              <ChoiceSection title={formatMessage(appMessages.precruiseReservationBy)}>
                <GuestButtons
                  guests={party}
                  isSelected={(guest) => guest === buyer}
                  onSelect={({ userID }) => change("activeGuest", userID)}
                />
              </ChoiceSection>
              <ChoiceSection title={seatsTitle}>
                <QuantitySelector
                  label={seatsTitle}
                  value={seatCount}
                  maxSeats={maxSeats}
                  onIncrement={() => addSeats(1)}
                  onDecrement={() => addSeats(-1)}
                />
                <Body2 color="secondary" margin="0.5rem 0 0">
                  {formatMessage(appMessages.reservationUpTo, { count: maxSeats })}
                </Body2>
              </ChoiceSection>
              {PROMOTIONS && diningCredits.hasAny && (
                <ComplimentaryDiningChoice credits={diningCredits} party={party} seatCount={seatCount} />
              )}
              <DayAndTimeChoice
                options={options}
                day={dayIndex}
                onDayChange={(index) => {
                  selectDay(index);
                  limitSeatsTo(getSlot(index));
                }}
                slot={slotIndex}
                onSlotChange={(index) => {
                  selectSlot(index);
                  limitSeatsTo(options[dayIndex]?.slots[index]);
                }}
              />
            </ChoiceSections>
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

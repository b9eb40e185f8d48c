import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { getDinnerTotal } from "#core/prices";
import { WAITING_FOR } from "#core/waitingFor";
import { selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import type { PartyMember } from "#state/types/account";
import type { Restaurant } from "#state/types/venues";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { useGoBack } from "#ui/overlays/useGoBack";
import { H1 } from "#ui/text/Typography";
import { startDiningReservation } from "../actions";
import { selectAvailabilityByEventCode, selectIsShipOutOfReach } from "../selectors";
import { MealPriceLabel } from "./MealPriceLabel";
import { ChoiceSections, DayAndTimeChoice, SelectedRestaurantCard } from "./ReservationChoices";
import { getOnboardDayOptions, mergeRestaurantAvailability } from "./reservationDays";
import { type DayAndTimeValues, useDayAndTime } from "./useDayAndTime";
import { type DinnerGuestValues, useDinnerGuests } from "./useDinnerGuests";
import { useTrackReservationConfirm } from "./useTrackReservationConfirm";

const FORM = FORM_NAMES.RESERVE_DINING;

interface Values extends DayAndTimeValues, DinnerGuestValues {
  wheelchairs: number;
}

/** Page for reserving a table on board. The guest chooses the party members, the day and the time. */
export function ReserveDiningPage({ restaurant }: { restaurant: Restaurant }) {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const days = useSelector(selectItineraryShipDays);
  const now = useSelector(selectShipDateTime);
  const availability = mergeRestaurantAvailability(
    useSelector(selectAvailabilityByEventCode),
    restaurant.additionalLocationCodes,
  );
  // `availability` is only undefined if the restaurant has no codes for reservations on board. While the tables are
  // loading, it is an empty object.
  const isAvailabilityMissing = !availability;
  useEffect(() => {
    if (isAvailabilityMissing) goBack();
  }, [isAvailabilityMissing, goBack]);

  const isShipOutOfReach = useSelector(selectIsShipOutOfReach);
  const { party, guests, isJoining, isRequired, toggleGuest } = useDinnerGuests();
  const options = getOnboardDayOptions(days, { availability: availability ?? {}, guestCount: guests.length, now });
  const { dayIndex, slotIndex, slot, keepDay, selectDay, selectSlot } = useDayAndTime(options);
  const selectGuest = (guest: PartyMember) => {
    if (isRequired(guest)) return;
    toggleGuest(guest);
    keepDay();
  };

  const meal = restaurant.meals.find((candidate) => candidate.meal === slot?.mealPeriod?.toLowerCase());
  const total = getDinnerTotal(meal?.pricing, guests.length);

  const dispatch = useDispatch();
  const trackReservation = useTrackReservationConfirm();
  const reserve = ({ wheelchairs }: Values) => {
    if (!slot || !guests.length) return;
    const dateTime = slot.diningTime.toISO() ?? undefined;
    const { mealPeriod } = slot;
    const { restaurantKey } = restaurant;
    const restaurantCode = availability?.restaurantCode;
    const price = meal?.pricing === undefined ? null : total;
    trackReservation({
      productName: restaurant.name,
      restaurantCode,
      restaurantKey,
      mealPeriod,
      price,
      serviceDateTime: slot.diningTime,
      numberOfGuests: guests.length,
    });
    dispatch(
      startDiningReservation({
        date: dateTime,
        time: dateTime,
        form: FORM,
        mealPeriod,
        restaurantCode,
        restaurantKey,
        wheelchairs,
        selectedGuests: guests.map(({ userID }) => userID),
        selectedParty: guests,
      }),
    );
  };

  if (isAvailabilityMissing) return null;
  return (
    <PageContainer>
      <ActionLayout
        action={
          <>
            {guests.length > 0 && <MealPriceLabel mealData={meal} total={total} />}
            <SubmitButton form={FORM} disabled={!slot || !guests.length || isShipOutOfReach}>
              {formatMessage(appMessages.confirmReservation)}
            </SubmitButton>
          </>
        }
      >
        <PageColumn>
          <H1 margin="0">{formatMessage(appMessages.precruiseReserveTitle)}</H1>
          <SelectedRestaurantCard restaurant={restaurant} />
          <AppForm<Values>
            form={FORM}
            initialValues={{ activeTimeSlot: 0, left: [], wheelchairs: 0 }}
            onSubmit={reserve}
            isSubmittingAction={WAITING_FOR.DINING_RESERVATION}
          >
            <ChoiceSections>
              <ChoiceSection title={formatMessage(appMessages.selectGuests)}>
                <GuestButtons guests={party} isSelected={isJoining} onSelect={selectGuest} />
              </ChoiceSection>
              <DayAndTimeChoice
                options={options}
                day={dayIndex}
                onDayChange={selectDay}
                slot={slotIndex}
                onSlotChange={selectSlot}
              />
            </ChoiceSections>
          </AppForm>
        </PageColumn>
      </ActionLayout>
    </PageContainer>
  );
}

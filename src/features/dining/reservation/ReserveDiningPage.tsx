import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { FORM_NAMES } from "#core/formNames";
import { getDinnerTotal } from "#core/prices";
import { WAITING_FOR } from "#core/waitingFor";
import { formActions } from "#forms/formActions";
import { selectParty, selectPrincipal } from "#state/selectors/account";
import { selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import type { Restaurant } from "#state/types/venues";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { AppForm } from "#ui/forms/AppForm";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useFormValues } from "#ui/hooks/useFormValues";
import { ActionLayout } from "#ui/layout/ActionLayout";
import { ChoiceSection } from "#ui/layout/ChoiceSection";
import { PageColumn } from "#ui/layout/PageColumn";
import { PageContainer } from "#ui/layout/PageContainer";
import { GuestButtons } from "#ui/lists/GuestButtons";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { useGoBack } from "#ui/overlays/useGoBack";
import { H1 } from "#ui/text/Typography";
import { startDiningReservation } from "../actions";
import { selectAvailabilityByEventCode, selectIsShipOutOfReach, selectMustIncludeSelf } from "../selectors";
import { MealPriceLabel } from "./MealPriceLabel";
import { ChoiceSections, DayAndTimeChoice, SelectedRestaurantCard } from "./ReservationChoices";
import { getOnboardDayOptions, mergeRestaurantAvailability } from "./reservationDays";
import { type DayAndTimeValues, useDayAndTime } from "./useDayAndTime";
import { useTrackReservationConfirm } from "./useTrackReservationConfirm";

const FORM = FORM_NAMES.RESERVE_DINING;

interface Values extends DayAndTimeValues {
  /** Ids of the party members who aren't joining the dinner. */
  left: readonly string[];
  wheelchairs: number;
}

/** Page for reserving a table on board. The guest chooses the party members, the day and the time. */
export function ReserveDiningPage({ restaurant }: { restaurant: Restaurant }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const goBack = useGoBack();
  const party = useSelector(selectParty);
  const days = useSelector(selectItineraryShipDays);
  const now = useSelector(selectShipDateTime);
  const availability = mergeRestaurantAvailability(
    useSelector(selectAvailabilityByEventCode),
    restaurant.additionalLocationCodes,
  );
  const isRestaurantUnknown = !availability;
  useEffect(() => {
    if (isRestaurantUnknown) goBack();
  }, [isRestaurantUnknown, goBack]);

  const principal = useSelector(selectPrincipal);
  const mustIncludeSelf = useSelector(selectMustIncludeSelf);
  const isShipOutOfReach = useSelector(selectIsShipOutOfReach);
  const { left: absentGuestIds = [] } = useFormValues(FORM) as Partial<Values>;
  const guests = party.filter(({ userID }) => !absentGuestIds.includes(userID));
  const options = getOnboardDayOptions(days, { availability: availability ?? {}, guestCount: guests.length, now });
  const { dayIndex, slotIndex, slot, keepDay, selectDay, selectSlot } = useDayAndTime(options);
  const toggleGuest = (id: string) => {
    if (mustIncludeSelf && id === principal) return;
    const setAbsentGuestIds = (ids: string[]) => dispatch(formActions.change(FORM, "left", ids));
    if (absentGuestIds.includes(id)) setAbsentGuestIds(absentGuestIds.filter((other) => other !== id));
    // At least one guest must stay selected.
    else if (guests.length > 1) setAbsentGuestIds([...absentGuestIds, id]);
    keepDay();
  };

  const meal = restaurant.meals.find((candidate) => candidate.meal === slot?.mealPeriod?.toLowerCase());
  const total = getDinnerTotal(meal?.pricing, guests.length);

  const { send, isHeldBack } = useDispatchWithRetry(WAITING_FOR.DINING_RESERVATION);
  const trackReservation = useTrackReservationConfirm();
  const reserve = ({ wheelchairs }: Values) => {
    if (!slot || !guests.length) return;
    const time = slot.diningTime.toISO() ?? undefined;
    const { restaurantKey } = restaurant;
    const restaurantCode = availability?.restaurantCode;
    const { mealPeriod } = slot;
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
    send(
      startDiningReservation({
        date: time,
        time,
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

  if (isRestaurantUnknown) return null;
  return (
    <PageContainer>
      <LoadingOverlay display={isHeldBack} />
      <ActionLayout
        action={
          <>
            <MealPriceLabel mealData={meal} total={total} />
            <SubmitButton form={FORM} disabled={!slot || isShipOutOfReach}>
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
                <GuestButtons
                  guests={party}
                  isSelected={({ userID }) => !absentGuestIds.includes(userID)}
                  onSelect={({ userID }) => toggleGuest(userID)}
                />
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

import styled from "@emotion/styled";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { anchorImageByKey } from "#core/contentUrls";
import { FORM_NAMES } from "#core/formNames";
import { formatAgeIfNameShared, formatFullName } from "#core/text";
import { formatTime } from "#core/time";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import { FieldArray } from "#forms/FieldArray";
import { formActions } from "#forms/formActions";
import { useFormState } from "#forms/useFormState";
import type { RootState } from "#state/RootState";
import { selectParty, selectPrincipal } from "#state/selectors/account";
import type { Restaurant } from "#state/types/venues";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { PartyCheckboxFields } from "#ui/fields/PartyCheckboxFields";
import { SelectField } from "#ui/fields/SelectField";
import { AppForm } from "#ui/forms/AppForm";
import { useSyncGuestsWithParty } from "#ui/forms/useSyncGuestsWithParty";
import { useFormValues } from "#ui/hooks/useFormValues";
import { ImageMessage } from "#ui/images/ImageMessage";
import { BackgroundPage } from "#ui/layout/BackgroundPage";
import { PageContainer } from "#ui/layout/PageContainer";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { LabelValue } from "#ui/text/LabelValue";
import { Body1, H3 } from "#ui/text/Typography";
import { startDiningReservation } from "../actions";
import {
  selectDaysRestaurantIsOpen,
  selectIsShipOutOfReach,
  selectMustIncludeSelf,
  selectRestaurantWithAvailability,
  selectSpecificRestaurantAvailabilityForUserParty,
} from "../selectors";
import { diningPriceText } from "./diningPriceText";
import { useKeepSelectedTime } from "./useKeepSelectedTime";

const FORM = FORM_NAMES.RESERVE_DINING;

interface Values {
  /** Index of the selected day among the days on which the restaurant is open. */
  date: number;
  /** Index of the selected time on that day. */
  time: number;
  /** One entry for each member of the party. */
  guests: { userID?: string; checked?: boolean }[];
  /** Not used here, only in the other reservation forms, which have the same name. */
  activeTimeSlot: number;
  wheelchairs: number;
}

const validateReserveDiningForm = ({ guests = [] }: Partial<Values>) =>
  guests.some(({ checked }) => checked) ? {} : { guests: { _error: appMessages.selectAtLeastOneGuest } };

/** Form for reserving a table on board, used while the `DINING_UI_UPDATE` flag is off. */
export function ClassicReserveDiningForm({ restaurant }: { restaurant: Restaurant }) {
  const intl = useIntl();
  const { formatMessage } = intl;
  const dispatch = useDispatch();
  const { restaurantKey, name, meals } = restaurant;
  const party = useSelector(selectParty);
  const principal = useSelector(selectPrincipal);
  const mustIncludeSelf = useSelector(selectMustIncludeSelf);
  const isShipOutOfReach = useSelector(selectIsShipOutOfReach);
  const days = useSelector((state: RootState) => selectDaysRestaurantIsOpen(state, restaurantKey));
  // The selector reads the selected day and guests from the form's state.
  const slots = useSelector((state: RootState) =>
    selectSpecificRestaurantAvailabilityForUserParty(state, restaurantKey),
  );
  const { availability } = useSelector((state: RootState) => selectRestaurantWithAvailability(state, restaurantKey));
  // `valid` ignores errors from the server, so the guest can try again after a rejected or failed request.
  const isFormValid = useFormState(FORM, ({ valid }) => valid);
  const { time = 0, guests = [] } = useFormValues(FORM) as Partial<Values>;
  useSyncGuestsWithParty(FORM, party);
  // A day disappears from the list at midnight, or when it has no more available tables. This shifts the indexes of the
  // later days, but the guest's day must stay selected.
  const dates = days.map((day) => day.date);
  const isDateIndexOutdated = useKeepSelectedTime(FORM, "date", dates);
  // The list of times may get shorter when the guest selects another party member. The old index may then be too high.
  const slotIndex = slots[time] ? time : 0;
  const slot = slots[slotIndex];
  const times = slots.map(({ diningTime }) => diningTime);
  // While the index of the day is outdated, `times` belongs to another day. With an empty list, the hook does nothing.
  useKeepSelectedTime(FORM, "time", isDateIndexOutdated ? [] : times);
  const meal = meals.find((candidate) => candidate.meal === slot?.mealPeriod?.toLowerCase());

  const reserve = ({ date, guests, wheelchairs }: Values) => {
    const selectedParty = party.filter((_, index) => guests[index]?.checked);
    if (!slot || !selectedParty.length) return;
    dispatch(
      startDiningReservation({
        restaurantKey,
        restaurantCode: availability?.restaurantCode,
        mealPeriod: slot.mealPeriod,
        date: days[date]?.date.toISO() ?? undefined,
        time: slot.diningTime.toISO() ?? undefined,
        form: FORM,
        selectedParty,
        wheelchairs,
        selectedGuests: selectedParty.map(({ userID }) => userID),
      }),
    );
  };

  return (
    <PageContainer>
      <BackgroundPage>
        <HiddenPageHeading>{formatMessage(appMessages.reserveNow)}</HiddenPageHeading>
        <ImageMessage
          src={anchorImageByKey(restaurant, "logo") ?? ""}
          alt={name}
          text={formatMessage(appMessages.contentWillChange)}
        />
        <Form
          form={FORM}
          initialValues={{
            activeTimeSlot: 0,
            date: 0,
            time: 0,
            wheelchairs: 0,
            guests: party.map(({ userID }) => ({ userID, checked: true })),
          }}
          enableReinitialize
          keepDirtyOnReinitialize
          validate={validateReserveDiningForm}
          onSubmit={reserve}
          isSubmittingAction={WAITING_FOR.DINING_RESERVATION}
        >
          {!!days.length && (
            <Field
              name="date"
              component={SelectField}
              dateItinerary
              options={days}
              label={formatMessage(appMessages.selectDate)}
              showLabel={false}
              onChange={() => dispatch(formActions.change(FORM, "time", 0))}
            />
          )}
          {slots.length ? (
            <Field
              name="time"
              component={SelectField}
              options={slots.map(({ diningTime }, index) => ({
                label: formatTime(diningTime),
                value: String(index),
              }))}
              label={formatMessage(appMessages.selectAvailableTime)}
              showLabel={false}
              normalize={Number}
            />
          ) : (
            <Body1>{formatMessage(appMessages.noAvailableTimes)}</Body1>
          )}
          <H3 component="h2" margin="0">
            {formatMessage(appMessages.selectGuests)}
          </H3>
          <FieldArray
            name="guests"
            component={PartyCheckboxFields}
            partyCheckboxValues={party.map((member) => ({
              label: formatFullName(member) + formatAgeIfNameShared(member, party),
              isFixed: mustIncludeSelf && member.userID === principal,
            }))}
          />
          <LabelValue
            label={formatMessage(appMessages.totalPrice)}
            value={diningPriceText(slots, meal, guests, intl)}
            bold
          />
          <SubmitButton disabled={!isFormValid || !slot || isShipOutOfReach}>
            {formatMessage(appMessages.confirmReservation)}
          </SubmitButton>
        </Form>
      </BackgroundPage>
    </PageContainer>
  );
}

const Form = styled(AppForm<Values>)({ display: "grid", gridTemplateColumns: "minmax(0, 1fr)", gap: "1rem" });

import { useDispatch, useSelector } from "react-redux";
import { useNavigate } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { itemTypeDining } from "#core/constants";
import { anchorImageByKey } from "#core/contentUrls";
import { FORM_NAMES } from "#core/formNames";
import { clamp } from "#core/numbers";
import { getDinnerTotal } from "#core/prices";
import { WAITING_FOR } from "#core/waitingFor";
import { Field } from "#forms/Field";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { refreshRestaurantAvailability } from "#state/actions/dining";
import { aLaCartePurchaseAction, PURCHASE_IN_DOUBT } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { selectCurrentUser, selectPrecruiseParty } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectItineraryShipDays } from "#state/selectors/itinerary";
import { selectShipDateTime } from "#state/selectors/ship";
import type { PartyMember } from "#state/types/account";
import type { Restaurant } from "#state/types/venues";
import { QuantitySelector } from "#ui/buttons/QuantitySelector";
import { SubmitButton } from "#ui/buttons/SubmitButton";
import { CheckboxField } from "#ui/fields/CheckboxField";
import { AppForm } from "#ui/forms/AppForm";
import { saveChoiceToHistory, useChoiceFromHistory } from "#ui/hooks/useChoiceFromHistory";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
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
import { startDiningReservation } from "../actions";
import { selectRestaurantWithAvailability } from "../selectors";
import { getDiningCredits } from "./getDiningCredits";
import { PriceLabel } from "./MealPriceLabel";
import { ChoiceSections, DayAndTimeChoice, SelectedRestaurantCard } from "./ReservationChoices";
import { getPreCruiseDayOptions } from "./reservationDays";
import { getLargestTableSize, type TimedSlot } from "./slots";
import { useKeepSelectedTime } from "./useKeepSelectedTime";
import { useTrackReservationConfirm } from "./useTrackReservationConfirm";

const FORM = FORM_NAMES.RESERVE_DINING;
const BUSY_ACTION_TYPES = [
  cartActions.addItemToCart.type,
  cartActions.getCart.type,
  aLaCartePurchaseAction.type,
  PURCHASE_IN_DOUBT,
];

/** The shop sells no larger table. */
const MAX_SEATS = 6;

interface Values {
  /** Who makes the reservation. */
  activeGuest?: string;
  activeTimeSlot: number;
  /** The chosen one of the voyage's days. It stays with the time, also over a reload. */
  chosenDay?: number;
  seatCount: number;
  useComplimentaryDining: boolean;
  /** The guests whose credits are used. */
  selectedPromos: string[];
  wheelchairs: number;
}

const validateComplimentaryDining = ({ useComplimentaryDining, selectedPromos }: Partial<Values>) =>
  useComplimentaryDining && !selectedPromos?.length
    ? { useComplimentaryDining: appMessages.selectAtLeastOneGuestCredit }
    : {};

/** A table before the voyage: into the cart, or bought at once. */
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
  const {
    activeGuest,
    activeTimeSlot = 0,
    chosenDay,
    seatCount = 1,
    useComplimentaryDining,
    selectedPromos = [],
  } = values;
  const change = <Name extends keyof Values>(name: Name, value: Values[Name]) =>
    dispatch(formActions.change(FORM, name, value));

  const options = getPreCruiseDayOptions(days, {
    availability,
    guestCount: seatCount,
    now,
    codes: additionalLocationCodes,
  });
  const day = chosenDay ?? options.findIndex(({ isDisabled }) => !isDisabled);
  const getSlotIndex = (index: number) => (options[index]?.slots[activeTimeSlot] ? activeTimeSlot : 0);
  const slotIndex = getSlotIndex(day);
  const slot = options[day]?.slots[slotIndex];
  useKeepSelectedTime(FORM, "activeTimeSlot", options[day]?.slots ?? []);

  const diningCredits = getDiningCredits(party, usingXDining ? restaurantId : secondaryFlowId);
  const applyCreditsForSeats = (seats: number) =>
    change(
      "selectedPromos",
      diningCredits.eligible.slice(0, seats).map(({ guest }) => guest.userID),
    );

  const getMaxSeats = (at?: TimedSlot) => {
    if (!at) return 1;
    return usingXDining ? getLargestTableSize(at) : Math.min(MAX_SEATS, at.availablePlaces ?? 1);
  };
  const changeSeatCount = (seats: number, at = slot) => {
    const allowedSeats = clamp(1, seats, Math.max(1, getMaxSeats(at)));
    if (allowedSeats === seatCount) return;
    // Another day may be the first with a table now.
    if (day >= 0 && chosenDay === undefined) change("chosenDay", day);
    change("seatCount", allowedSeats);
    if (useComplimentaryDining) applyCreditsForSeats(allowedSeats);
  };
  const selectDay = (index: number) => {
    change("chosenDay", index);
    changeSeatCount(seatCount, options[index]?.slots[getSlotIndex(index)]);
  };
  const selectSlot = (index: number) => {
    // The time is one of this day, also when the day's other tables go.
    change("chosenDay", day);
    change("activeTimeSlot", index);
    changeSeatCount(seatCount, options[day]?.slots[index]);
  };
  const toggleGuestCredit = (id: string) => {
    const otherGuestIds = selectedPromos.filter((guest) => guest !== id);
    change("selectedPromos", selectedPromos.includes(id) ? otherGuestIds : [...otherGuestIds, id]);
  };

  const isLoading = useIsWaitingFor([refreshRestaurantAvailability.type]);
  const { submit, isHeldBack } = useSubmitDiningReservation(restaurant, availability, party);
  const buyer = party.find(({ userID }) => userID === activeGuest);
  const seatsTitle = formatMessage(appMessages.precruiseReservationFor);
  return (
    <PageContainer>
      <LoadingOverlay display={isHeldBack || (isLoading && day < 0)} />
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
              const promos = diningCredits.eligible.filter(({ guest }) => selectedPromos.includes(guest.userID));
              if (slot && buyer) submit({ slot, buyer, promos, chosen });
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
                  maxSeats={getMaxSeats(slot)}
                  onIncrement={() => changeSeatCount(seatCount + 1)}
                  onDecrement={() => changeSeatCount(seatCount - 1)}
                />
                <Body2 color="secondary" margin="0.5rem 0 0">
                  {formatMessage(appMessages.reservationUpTo, { count: Math.max(1, getMaxSeats(slot)) })}
                </Body2>
              </ChoiceSection>
              {PROMOTIONS && diningCredits.hasAny && (
                <ChoiceSection title={formatMessage(appMessages.precruiseUseComplimentaryDining)}>
                  {diningCredits.eligible.length > 0 && (
                    <Field
                      name="useComplimentaryDining"
                      component={CheckboxField}
                      label={formatMessage(appMessages.precruiseSelectGuestCredits)}
                      onChange={(isUsed: unknown) => applyCreditsForSeats(isUsed ? seatCount : 0)}
                    />
                  )}
                  {diningCredits.isVenueExcluded && (
                    <Body2>{formatMessage(appMessages.precruiseNoComplimentaryDining)}</Body2>
                  )}
                  {useComplimentaryDining && (
                    <GuestButtons
                      guests={diningCredits.eligible.map(({ guest }) => guest)}
                      party={party}
                      isSelected={({ userID }) => selectedPromos.includes(userID)}
                      isDisabled={({ userID }) =>
                        selectedPromos.length >= seatCount && !selectedPromos.includes(userID)
                      }
                      onSelect={({ userID }) => toggleGuestCredit(userID)}
                    />
                  )}
                </ChoiceSection>
              )}
              <DayAndTimeChoice
                options={options}
                day={day}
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

interface ReservationOrder {
  slot: TimedSlot;
  buyer: PartyMember;
  promos: { guest: PartyMember; promoCode: string }[];
  chosen: Values;
}

/** Each restaurant says by which ways its tables are had; more than one may apply, in this order. */
function useSubmitDiningReservation(
  restaurant: Restaurant,
  {
    usingXDining,
    alaCarte,
    restaurantId,
    restaurantCode,
  }: NonNullable<ReturnType<typeof selectRestaurantWithAvailability>["availability"]>,
  party: PartyMember[],
) {
  const navigate = useNavigate();
  const dispatch = useDispatch();
  const { PROMOTIONS } = useSelector(selectFeatureFlags);
  const trackReservation = useTrackReservationConfirm();
  const table = useDispatchWithRetry(WAITING_FOR.DINING_RESERVATION);
  const cart = useDispatchWithRetry(cartActions.addItemToCart.type);
  const purchase = useDispatchWithRetry(aLaCartePurchaseAction.type);

  const submit = ({ slot, buyer, promos, chosen }: ReservationOrder) => {
    const { seatCount: quantity, wheelchairs } = chosen;
    const { restaurantKey, name } = restaurant;
    const { mealPeriod = "", itemId, diningBlockId, price } = slot;
    const time = slot.diningTime.toISO() ?? "";
    const prospectiveRestaurant = { serviceDate: time, serviceTime: time };
    trackReservation({
      productName: name,
      restaurantCode: restaurantCode ?? restaurantKey,
      restaurantKey,
      mealPeriod,
      serviceDateTime: slot.diningTime,
      numberOfGuests: quantity,
      price: getDinnerTotal(price, quantity),
    });

    if (usingXDining) {
      dispatch(formActions.stopSubmit(FORM));
      table.send(
        startDiningReservation({
          date: time,
          time,
          form: FORM,
          mealPeriod,
          restaurantCode,
          restaurantKey,
          wheelchairs,
          selectedGuests: party.map(({ userID }) => userID),
          selectedParty: party,
        }),
      );
    }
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
    if (PROMOTIONS) {
      const appliedPromos = promos.map(({ guest, promoCode }) => ({ guestId: guest.userID, promoCode }));
      const items = [{ ...item, valid: true, promos: appliedPromos }];
      cart.send(cartActions.addItemToCart(items, FORM, "/diningAndDrinks"));
    }
    if (alaCarte) {
      const items = [{ ...item, id: diningBlockId, serviceDate: time }];
      purchase.send(aLaCartePurchaseAction([buyer], items, restaurant, prospectiveRestaurant));
    }
    if (!PROMOTIONS && !alaCarte && !usingXDining) {
      const image = { src: anchorImageByKey(restaurant, "food") };
      const payload = { user: buyer, restaurant, prospectiveRestaurant, quantity, image, wheelchairs };
      saveChoiceToHistory(chosen);
      navigate("/purchase", {
        state: { type: itemTypeDining, payload: { ...payload, slot: { ...slot, diningTime: time } } },
      });
    }
  };
  return { submit, isHeldBack: [table, cart, purchase].some(({ isHeldBack }) => isHeldBack) };
}

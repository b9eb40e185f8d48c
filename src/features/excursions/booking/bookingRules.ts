import type { Dispatch } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { sumMoney } from "#core/money";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { type ExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import { selectPrincipal } from "#state/selectors/account";
import type { PartyMember, ScheduleItem } from "#state/types/account";
import type { Excursion, PricingImpactors, ShorexPendingReservation } from "#state/types/excursions";
import type { PurchaseOrder } from "#state/types/purchases";
import { startShorexReservation } from "../actions";

/** What the form has for a member of the party, at the same position. */
export interface GuestSelection {
  userID?: string;
  checked?: boolean;
  /** Pounds, as typed. */
  weight?: string;
}
export interface GuestOption {
  label: string;
  /** The guest can't go: booked already, or busy. */
  disabled?: boolean;
}
export interface BookingValues {
  departure: string | number | null;
  guests: GuestSelection[];
  termsAndConditions?: boolean;
}

export const isUserBookedOnDeparture = (
  departureId: string | number,
  userId: string,
  bookedExcursions: readonly ScheduleItem[],
) =>
  bookedExcursions.some(
    ({ idTourDprt, bookedUsers }) => String(idTourDprt) === String(departureId) && bookedUsers?.includes(userId),
  );

/** A box that can't be ticked any more counts as not ticked. */
export const isGuestSelected = (check?: GuestSelection, option?: GuestOption) => !!check?.checked && !option?.disabled;

/** What those who go pay for being heavier than the tour's limit. */
const getWeightSurcharge = (
  { surchargeAmount = 0, surchargeWeightLimit = 0 }: PricingImpactors,
  guestChecks: readonly GuestSelection[],
  options: readonly GuestOption[],
) =>
  guestChecks
    .filter((check, index) => isGuestSelected(check, options[index]))
    .filter(({ weight = "" }) => Number.parseInt(weight, 10) > surchargeWeightLimit)
    .reduce((sum) => sumMoney(sum, surchargeAmount), 0);

export function excursionTotalPrice(
  party: readonly PartyMember[],
  guestChecks: readonly GuestSelection[],
  pricing: ExcursionPricing,
  checkboxOptions: readonly GuestOption[],
  pricingImpactors: PricingImpactors = {},
) {
  const surcharge = pricingImpactors.priceIsWeightDependent
    ? getWeightSurcharge(pricingImpactors, guestChecks, checkboxOptions)
    : 0;
  const guestsGoing = party.filter((_, index) => isGuestSelected(guestChecks[index], checkboxOptions[index]));
  return sumMoney(surcharge, ...guestsGoing.map((guest) => guestExcursionPrice(guest, pricing)));
}

interface SubmitProps {
  partyCheckboxValues: readonly GuestOption[];
  totalPrice: number;
}

/** The form's submit: before the voyage it leads to the card's page, on board it books. */
export const submitExcursionBooking =
  (excursion: Excursion, party: readonly PartyMember[], isPreCruise: boolean) =>
  ({ departure, guests }: BookingValues, dispatch: Dispatch, { partyCheckboxValues, totalPrice }: SubmitProps) => {
    const guestsGoing = party.flatMap(({ userID }, index) => {
      const option = partyCheckboxValues[index];
      if (!isGuestSelected(guests[index], option)) return [];
      return { userId: Number(userID), weight: guests[index]?.weight || null, label: option?.label ?? "" };
    });
    const selectedGuests = guestsGoing.map(({ userId, weight }) => ({ userId, weight }));
    const surchargeAmount = getWeightSurcharge(excursion.pricingImpactors ?? {}, guests, partyCheckboxValues);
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

/** That of the same request if nobody has answered it: the ship may have it, and must not book it twice. */
export function getTransactionId(state: RootState, request: ReservationRequest) {
  const previousRequest = state.app.shorex.reservations.unanswered?.[request.departureID ?? 0];
  const isRetry = !!previousRequest && getRequestKey(previousRequest) === getRequestKey(request);
  return (isRetry && previousRequest.transactionId) || `${Date.now()}${selectPrincipal(state)}`;
}

interface ValidationProps {
  excursion?: Pick<Excursion, "maxWeightAllowed">;
  partyCheckboxValues?: readonly GuestOption[];
}

function getWeightError(weight: string | undefined, limit: number): MessageDescriptor | undefined {
  if (!weight) return appMessages.guestWeightRequired;
  if (Number.isNaN(Number(weight))) return appMessages.mustEnterNumber;
  return Number(weight) > limit ? appMessages.excursionWeightLimitExceeded : undefined;
}

/** An error of the terms doesn't count before the voyage, when the form doesn't ask for them. */
export function validateExcursionBooking(
  { guests, termsAndConditions }: Partial<BookingValues>,
  { excursion, partyCheckboxValues = [] }: ValidationProps,
) {
  const areGuestsGoing = guests?.map((check, index) => isGuestSelected(check, partyCheckboxValues[index]));
  const isAnyGuestAvailable = guests?.some((_, index) => !partyCheckboxValues[index]?.disabled);
  if (isAnyGuestAvailable && !areGuestsGoing?.includes(true)) return { guests: appMessages.selectAtLeastOneGuest };
  const limit = excursion?.maxWeightAllowed ?? 0;
  const weights = guests?.map(({ weight }, index) => {
    const error = limit && areGuestsGoing?.[index] ? getWeightError(weight, limit) : undefined;
    return error && { weight: error };
  });
  return {
    ...(!termsAndConditions && { termsAndConditions: appMessages.termsOfUseValidation }),
    ...(weights?.some(Boolean) && { guests: weights }),
  };
}

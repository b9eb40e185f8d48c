import type { Dispatch } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { sumMoney } from "#core/money";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { type ExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import { selectPrincipal } from "#state/selectors/account";
import type { PartyMember, ScheduleItem } from "#state/shapes/account";
import type { Excursion, PricingImpactors, ShorexPendingReservation } from "#state/shapes/excursions";
import type { PurchaseOrder } from "#state/shapes/purchases";
import { startShorexReservation } from "./actions";

/** What the form has for a member of the party, at the same position. */
export interface GuestCheck {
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
  guests: GuestCheck[];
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
export const isGoing = (check?: GuestCheck, option?: GuestOption) => !!check?.checked && !option?.disabled;

/** What those who go pay for being heavier than the tour's limit. */
const surchargeOf = (
  { surchargeAmount = 0, surchargeWeightLimit = 0 }: PricingImpactors,
  guestChecks: readonly GuestCheck[],
  options: readonly GuestOption[],
) =>
  guestChecks
    .filter((check, index) => isGoing(check, options[index]))
    .filter(({ weight = "" }) => Number.parseInt(weight, 10) > surchargeWeightLimit)
    .reduce((sum) => sumMoney(sum, surchargeAmount), 0);

export function excursionTotalPrice(
  party: readonly PartyMember[],
  guestChecks: readonly GuestCheck[],
  pricing: ExcursionPricing,
  checkboxOptions: readonly GuestOption[],
  pricingImpactors: PricingImpactors = {},
) {
  const surcharge = pricingImpactors.priceIsWeightDependent
    ? surchargeOf(pricingImpactors, guestChecks, checkboxOptions)
    : 0;
  const going = party.filter((_, index) => isGoing(guestChecks[index], checkboxOptions[index]));
  return sumMoney(surcharge, ...going.map((guest) => guestExcursionPrice(guest, pricing)));
}

interface SubmitProps {
  partyCheckboxValues: readonly GuestOption[];
  totalPrice: number;
}

/** The form's submit: before the voyage it leads to the card's page, on board it books. */
export const submitExcursionBooking =
  (excursion: Excursion, party: readonly PartyMember[], isPreCruise: boolean) =>
  ({ departure, guests }: BookingValues, dispatch: Dispatch, { partyCheckboxValues, totalPrice }: SubmitProps) => {
    const going = party.flatMap(({ userID }, index) => {
      const option = partyCheckboxValues[index];
      if (!isGoing(guests[index], option)) return [];
      return { userId: Number(userID), weight: guests[index]?.weight || null, label: option?.label ?? "" };
    });
    const selectedGuests = going.map(({ userId, weight }) => ({ userId, weight }));
    const surchargeAmount = surchargeOf(excursion.pricingImpactors ?? {}, guests, partyCheckboxValues);
    const chosen = excursion.excursionDepartures.find(({ idTourDprt }) => Number(idTourDprt) === Number(departure));
    const dep = chosen?.timeDprt && !chosen.atYourLeisure ? `${chosen.dateDprt}T${chosen.timeDprt}` : undefined;
    if (isPreCruise) {
      const payload = { selectedGuests, excursion, party: [...party], totalPrice, surchargeAmount, dep };
      dispatch(routerPush("/purchase", { type: "shorex", payload } satisfies PurchaseOrder));
      return;
    }
    const time = chosen?.uiTextTime;
    dispatch(
      startShorexReservation({
        selectedGuests,
        departureID: Number(departure),
        dep,
        totalPrice,
        guestNames: going.map(({ label }) => label),
        departureTime: typeof time === "string" ? time : time?.defaultMessage,
        surchargeAmount,
      }),
    );
  };

type Request = Pick<ShorexPendingReservation, "departureID" | "selectedGuests">;

const nameOf = ({ departureID, selectedGuests = [] }: Request) =>
  [departureID, ...selectedGuests.map(({ userId }) => userId)].join();

/** That of the same request if nobody has answered it: the ship may have it, and must not book it twice. */
export function transactionIdFor(state: RootState, request: Request) {
  const former = state.app.shorex.reservations.unanswered?.[request.departureID ?? 0];
  const isSentAgain = !!former && nameOf(former) === nameOf(request);
  return (isSentAgain && former.transactionId) || `${Date.now()}${selectPrincipal(state)}`;
}

interface ValidationProps {
  excursion?: Pick<Excursion, "maxWeightAllowed">;
  partyCheckboxValues?: readonly GuestOption[];
}

function weightError(weight: string | undefined, limit: number): MessageDescriptor | undefined {
  if (!weight) return appMessages.guestWeightRequired;
  if (Number.isNaN(Number(weight))) return appMessages.mustEnterNumber;
  return Number(weight) > limit ? appMessages.excursionWeightLimitExceeded : undefined;
}

/** An error of the terms doesn't count before the voyage, when the form doesn't ask for them. */
export function validateExcursionBooking(
  { guests, termsAndConditions }: Partial<BookingValues>,
  { excursion, partyCheckboxValues = [] }: ValidationProps,
) {
  const going = guests?.map((check, index) => isGoing(check, partyCheckboxValues[index]));
  const isAnyFree = guests?.some((_, index) => !partyCheckboxValues[index]?.disabled);
  if (isAnyFree && !going?.includes(true)) return { guests: appMessages.selectAtLeastOneGuest };
  const limit = excursion?.maxWeightAllowed ?? 0;
  const weights = guests?.map(({ weight }, index) => {
    const error = limit && going?.[index] ? weightError(weight, limit) : undefined;
    return error && { weight: error };
  });
  return {
    ...(!termsAndConditions && { termsAndConditions: appMessages.termsOfUseValidation }),
    ...(weights?.some(Boolean) && { guests: weights }),
  };
}

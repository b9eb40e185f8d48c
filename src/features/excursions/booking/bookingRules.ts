import { appMessages } from "#brand/messages/appMessages";
import type { MessageDescriptor } from "#brand/messages/types";
import { multiplyMoney, sumMoney } from "#core/money";
import { type ExcursionPricing, guestExcursionPrice } from "#state/rules/excursionPricing";
import type { ExcursionItem, PartyMember } from "#state/types/account";
import type { Excursion, PricingImpactors } from "#state/types/excursions";

/** Form values for one member of the party. The form lists the guests in the same order as the party. */
export interface GuestSelection {
  userID?: string;
  checked?: boolean;
  /** Weight as entered by the guest, in pounds or, for the brand LKQ, in kilograms. */
  weight?: string;
}
/** Checkbox option for one guest. The options are in the same order as the party. */
export interface GuestOption {
  label: string;
  /** Whether the guest can't go, e.g. because of another excursion at the same time. */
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
  bookedExcursions: readonly Pick<ExcursionItem, "idTourDprt" | "bookedUsers">[],
) =>
  bookedExcursions.some(
    ({ idTourDprt, bookedUsers }) => String(idTourDprt) === String(departureId) && bookedUsers?.includes(userId),
  );

interface InitialGuestsInput {
  party: readonly PartyMember[];
  guestOptions: readonly GuestOption[];
  currentUserId?: string;
  isPricePerEquipment: boolean;
}

/**
 * Returns the form's initial values for the guests. All guests who can go are selected. If the price covers the whole
 * party, only one guest is selected.
 */
export function getInitialGuests({ party, guestOptions, currentUserId, isPricePerEquipment }: InitialGuestsInput) {
  const availableGuests = party.filter((_, index) => !guestOptions[index]?.disabled);
  const buyer = availableGuests.find(({ userID }) => userID === currentUserId) ?? availableGuests[0];
  // A price per piece of equipment, e.g. per boat, covers the whole party. If several guests were selected, the party
  // would be charged several times.
  const selectedGuests = isPricePerEquipment ? [buyer] : availableGuests;
  return party.map(
    (member): GuestSelection => ({
      userID: member.userID,
      checked: selectedGuests.includes(member),
      weight: "",
    }),
  );
}

/** Whether the guest's checkbox is selected. A disabled checkbox counts as not selected. */
const isGuestSelected = (guest?: GuestSelection, option?: GuestOption) => !!guest?.checked && !option?.disabled;

/** Returns the members of the party who are selected in the form, each with their weight and the checkbox label. */
export const getSelectedGuests = (
  party: readonly PartyMember[],
  guests: readonly GuestSelection[],
  options: readonly GuestOption[],
) =>
  party.flatMap((member, index) => {
    if (!isGuestSelected(guests[index], options[index])) return [];
    return { member, weight: guests[index]?.weight || null, label: options[index]?.label ?? "" };
  });

/** Returns the total surcharge for the selected guests who exceed the excursion's weight limit. */
export function getWeightSurcharge(
  { surchargeAmount, surchargeWeightLimit = 0 }: PricingImpactors,
  selectedGuests: readonly { weight: string | null }[],
) {
  const heavyGuests = selectedGuests.filter(({ weight }) => Number.parseInt(weight ?? "", 10) > surchargeWeightLimit);
  return multiplyMoney(surchargeAmount, heavyGuests.length);
}

interface TotalPriceInput {
  party: readonly PartyMember[];
  guests: readonly GuestSelection[];
  guestOptions: readonly GuestOption[];
  pricing: ExcursionPricing;
  pricingImpactors?: PricingImpactors;
}

/** Returns the total price for the selected guests, including weight surcharges. */
export function excursionTotalPrice(input: TotalPriceInput) {
  const { party, guests, guestOptions, pricing, pricingImpactors = {} } = input;
  const selectedGuests = getSelectedGuests(party, guests, guestOptions);
  const surcharge = pricingImpactors.priceIsWeightDependent ? getWeightSurcharge(pricingImpactors, selectedGuests) : 0;
  return sumMoney(surcharge, ...selectedGuests.map(({ member }) => guestExcursionPrice(member, pricing)));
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

/**
 * Returns the form's errors. Before the voyage, the form has no checkbox for the terms and conditions. An error for
 * them doesn't prevent the booking then, because errors of fields that aren't on the page don't count.
 */
export function validateExcursionBooking(
  { guests, termsAndConditions }: Partial<BookingValues>,
  { excursion, partyCheckboxValues: guestOptions = [] }: ValidationProps,
) {
  const guestSelections = guests?.map((check, index) => isGuestSelected(check, guestOptions[index]));
  const isAnyGuestAvailable = guests?.some((_, index) => !guestOptions[index]?.disabled);
  if (isAnyGuestAvailable && !guestSelections?.includes(true)) return { guests: appMessages.selectAtLeastOneGuest };
  const limit = excursion?.maxWeightAllowed ?? 0;
  const weights = guests?.map(({ weight }, index) => {
    const error = limit && guestSelections?.[index] ? getWeightError(weight, limit) : undefined;
    return error && { weight: error };
  });
  return {
    ...(!termsAndConditions && { termsAndConditions: appMessages.termsOfUseValidation }),
    ...(weights?.some(Boolean) && { guests: weights }),
  };
}

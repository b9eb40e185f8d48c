import { PRICE_TYPES, type PriceType } from "#core/kinds";
import { sumMoney } from "#core/money";
import { getExcursionPrice } from "#core/prices";
import { ageCategory } from "#core/text";
import type { PartyMember } from "../types/account";
import type { Excursion, ExcursionDeparture } from "../types/excursions";

export interface ExcursionPriceEntry {
  finalPrice: number;
  /** Price before promotions and discounts. */
  originalPrice: number;
  uiType: PriceType;
  isComplimentary: boolean;
}

export interface ExcursionPricing {
  /** Whether the price is for the whole party, not per guest. */
  isPartyPrice: boolean;
  /** Price for adults, followed by the price for children if it is different. */
  pricingInfoArray: ExcursionPriceEntry[];
}

const priceEntry = (finalPrice: number, uiType: PriceType, originalPrice: number): ExcursionPriceEntry => ({
  finalPrice,
  originalPrice,
  uiType,
  isComplimentary: uiType === PRICE_TYPES.COMPLIMENTARY || uiType === PRICE_TYPES.CHILD_COMPLIMENTARY,
});

interface ExcursionPricingInput {
  excursion: Pick<Excursion, "pricingImpactors"> & { departure: Omit<ExcursionDeparture, "dateDprt" | "timeDprt"> };
  /** Guest whose discount applies. */
  user?: Partial<PartyMember>;
}

/** Calculates an excursion's prices for adults and children. */
export function getExcursionPricing({ excursion, user }: ExcursionPricingInput): ExcursionPricing {
  const { eligibleForDiscount, priceIsPerEquipment, unescoDonationAmount = 0 } = excursion.pricingImpactors ?? {};
  const { adultPrice, childPrice } = excursion.departure;
  const discountPercentage = eligibleForDiscount ? (user?.shorexDiscountPercentage ?? 0) : 0;

  const getPriceEntry = (uiType: PriceType, ageCode: "A" | "C") => {
    const { price, isPromoted, finalPrice } = getExcursionPrice(ageCode, excursion.departure);
    // The discount and the donation only apply to departures without promotion data.
    if (isPromoted !== undefined) return priceEntry(finalPrice, uiType, price);
    const discountedPrice = sumMoney(price * (1 - discountPercentage / 100), unescoDonationAmount);
    return priceEntry(discountedPrice, uiType, sumMoney(price, unescoDonationAmount));
  };

  const getPricingInfoArray = () => {
    if (adultPrice === 0) return [priceEntry(0, PRICE_TYPES.COMPLIMENTARY, 0)];
    if (priceIsPerEquipment) return [getPriceEntry(PRICE_TYPES.PARTY, "A")];
    const childPriceType = childPrice ? PRICE_TYPES.CHILD : PRICE_TYPES.CHILD_COMPLIMENTARY;
    const adult = getPriceEntry(PRICE_TYPES.ADULT, "A");
    const child = getPriceEntry(childPriceType, "C");
    // A promotion may apply only to adults, so also compare the final prices.
    const isSamePrice = adultPrice === childPrice && adult.finalPrice === child.finalPrice;
    return isSamePrice ? [{ ...adult, uiType: PRICE_TYPES.PERSON }] : [adult, child];
  };
  return { isPartyPrice: !!priceIsPerEquipment, pricingInfoArray: getPricingInfoArray() };
}

/** Returns the price that applies to a guest with this age code. */
export function getGuestPriceEntry(ageCode: string | undefined, { pricingInfoArray }: ExcursionPricing) {
  const [first, second = first] = pricingInfoArray;
  return ageCategory(ageCode?.toUpperCase()) === "A" ? first : second;
}

export const guestExcursionPrice = ({ ageCode }: Pick<PartyMember, "ageCode">, pricing: ExcursionPricing) =>
  getGuestPriceEntry(ageCode, pricing)?.finalPrice ?? 0;

import { multiplyMoney } from "./money";
import { ageCategory } from "./text";

interface PricesByAge {
  adultPrice?: number;
  adultPromoPrice?: number;
  adultPromoPriceAvailable?: boolean;
  childPrice?: number;
  childPromoPrice?: number;
  childPromoPriceAvailable?: boolean;
}

/** Returns an excursion's prices for a guest of this age. `finalPrice` is the promotional price, if there is one. */
export function getExcursionPrice(ageCode: string | undefined, prices: PricesByAge) {
  const isAdult = ageCategory(ageCode) === "A";
  const price = (isAdult ? prices.adultPrice : prices.childPrice) ?? 0;
  const promoPrice = (isAdult ? prices.adultPromoPrice : prices.childPromoPrice) ?? price;
  const isPromoted = isAdult ? prices.adultPromoPriceAvailable : prices.childPromoPriceAvailable;
  return { price, isPromoted, finalPrice: isPromoted ? promoPrice : price };
}

/**
 * Returns the total price of a dinner for `covers` guests. `freeCovers` is the number of meals included in the guests'
 * packages.
 */
export const getDinnerTotal = (price: number | null | undefined, covers: number, freeCovers = 0) =>
  multiplyMoney(price, covers - freeCovers);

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

/** What an excursion costs a guest of this age: the promotional price counts where there is one to be had. */
export function getExcursionPrice(ageCode: string | undefined, prices: PricesByAge) {
  const isAdult = ageCategory(ageCode) === "A";
  const price = (isAdult ? prices.adultPrice : prices.childPrice) ?? 0;
  const promoPrice = (isAdult ? prices.adultPromoPrice : prices.childPromoPrice) ?? price;
  const isPromoted = isAdult ? prices.adultPromoPriceAvailable : prices.childPromoPriceAvailable;
  return { price, isPromoted, finalPrice: isPromoted ? promoPrice : price };
}

/** What a dinner costs: each cover but those that credits of packages pay for. */
export const getDinnerTotal = (price: number | null | undefined, covers: number, freeCovers = 0) =>
  multiplyMoney(price, covers - freeCovers);

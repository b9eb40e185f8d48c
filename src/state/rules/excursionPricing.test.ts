import { expect, test } from "vitest";
import type { Excursion, PricingImpactors } from "../types/excursions";
import { getExcursionPricing, guestExcursionPrice } from "./excursionPricing";

const cost = (departure: Partial<Excursion["departure"]>, pricingImpactors: PricingImpactors = {}) => {
  const pricing = getExcursionPricing({
    excursion: { departure: departure as Excursion["departure"], pricingImpactors },
    user: { shorexDiscountPercentage: 10 },
  });
  return [guestExcursionPrice({ ageCode: "ad" }, pricing), guestExcursionPrice({ ageCode: "C" }, pricing)];
};

test.each<[string, number[], number[]]>([
  ["adults and children", cost({ adultPrice: 219, childPrice: 139 }), [219, 139]],
  ["one price for all", cost({ adultPrice: 95, childPrice: 95 }), [95, 95]],
  ["a price for the party", cost({ adultPrice: 980, childPrice: 1 }, { priceIsPerEquipment: true }), [980, 980]],
  ["nothing, whatever children cost", cost({ adultPrice: 0, childPrice: 5 }), [0, 0]],
  [
    "a member's discount and a donation",
    cost({ adultPrice: 179.95, childPrice: 119 }, { eligibleForDiscount: true, unescoDonationAmount: 5 }),
    [166.96, 112.1],
  ],
  [
    "a promotion, which knows neither",
    cost(
      {
        adultPrice: 219,
        childPrice: 139,
        adultPromoPrice: 189,
        adultPromoPriceAvailable: true,
        childPromoPriceAvailable: false,
      },
      { eligibleForDiscount: true, unescoDonationAmount: 5 },
    ),
    [189, 139],
  ],
])("an excursion costs %s", (_what, prices, expected) => {
  expect(prices).toEqual(expected);
});

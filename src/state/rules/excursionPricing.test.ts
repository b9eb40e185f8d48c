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
  ["different prices for adults and children", cost({ adultPrice: 219, childPrice: 139 }), [219, 139]],
  ["the same price for all guests", cost({ adultPrice: 95, childPrice: 95 }), [95, 95]],
  [
    "one price for the whole party",
    cost({ adultPrice: 980, childPrice: 1 }, { priceIsPerEquipment: true }),
    [980, 980],
  ],
  ["free for children if it is free for adults", cost({ adultPrice: 0, childPrice: 5 }), [0, 0]],
  [
    "a member's discount and a donation",
    cost({ adultPrice: 179.95, childPrice: 119 }, { eligibleForDiscount: true, unescoDonationAmount: 5 }),
    [166.96, 112.1],
  ],
  [
    "a promotional price, which excludes discount and donation",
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
  [
    "a promotional price for adults only, although the regular prices are the same",
    cost({
      adultPrice: 189,
      childPrice: 189,
      adultPromoPrice: 159,
      adultPromoPriceAvailable: true,
      childPromoPriceAvailable: false,
    }),
    [159, 189],
  ],
])("calculates an excursion's price for an adult and a child: %s", (_what, prices, expected) => {
  expect(prices).toEqual(expected);
});

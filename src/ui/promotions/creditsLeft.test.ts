import { expect, test } from "vitest";
import type { ExcursionCartItem } from "#state/shapes/cart";
import { creditsLeft } from "./creditsLeft";

const guest = { userID: "1", firstName: "Ann", lastName: "Lee", diningCount: 2, totalShxDollarAmountLeft: 100 };
const dinner = (guestId: number) => ({
  type: "DINING",
  id: "d",
  guestId,
  valid: true,
  promos: [{ guestId, promoCode: "D" }],
});
const tour = (price: number, promoPrice: number, id = 1) =>
  ({
    guestInfo: { id },
    priceCode: "AD",
    adultPrice: price,
    adultPromoPrice: promoPrice,
    adultPromoPriceAvailable: true,
  }) as Partial<ExcursionCartItem> as ExcursionCartItem;

test("what a package still gives, less what lies in the cart", () => {
  expect(creditsLeft(guest, [])).toEqual({ dining: 2, shorex: 100 });
  expect(creditsLeft(guest, [dinner(1), dinner(2)], [tour(52.3, 0), tour(80, 0, 2)])).toEqual({
    dining: 1,
    shorex: 47.7,
  });
  expect(creditsLeft(guest, [], [tour(219, 69)]).shorex).toBe(0);
});

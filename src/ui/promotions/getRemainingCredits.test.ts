import { expect, test } from "vitest";
import type { CartDetails, CartItemRef, DiningCartItem, ExcursionCartItem } from "#state/types/cart";
import { getRemainingCredits } from "./getRemainingCredits";

const guest = { userID: "1", firstName: "Ann", lastName: "Lee", diningCount: 2, totalShxDollarAmountLeft: 100 };
const spouse = { userID: "2", firstName: "Bob", lastName: "Lee", diningCount: 1 };
const party = [guest, spouse].map((member) => ({
  ...member,
  ssvPromoCodes: [
    { promoCode: "D", ssvItemType: "DINING" as const, amountLeft: 1, dollarAmountLeft: 0, restaurantIds: ["6"] },
  ],
}));
const createDinner = (guestId: number) => ({ type: "DINING", id: "d", guestId, valid: true });
const createDinnerWithCredit = (guestId: number) => ({
  ...createDinner(guestId),
  promos: [{ guestId, promoCode: "D" }],
});
const createComplimentaryDinner = (complimentaryQuantity: number) =>
  ({ cartItemId: "d", restaurantId: 6, complimentaryQuantity }) as Partial<DiningCartItem> as DiningCartItem;
const createTour = (price: number, promoPrice: number, id = 1) =>
  ({
    guestInfo: { id },
    priceCode: "AD",
    adultPrice: price,
    adultPromoPrice: promoPrice,
    adultPromoPriceAvailable: true,
  }) as Partial<ExcursionCartItem> as ExcursionCartItem;

test("subtracts the credits used in the cart from the guest's remaining credits", () => {
  const getRemaining = (itemList: CartItemRef[], details: CartDetails = {}) =>
    getRemainingCredits(guest, { details, itemList }, party);
  expect(getRemaining([])).toEqual({ dining: 2, shorex: 100 });
  const tours = { guestExcursionItems: [createTour(52.3, 0), createTour(80, 0, 2)] };
  expect(getRemaining([createDinnerWithCredit(1), createDinnerWithCredit(2)], tours)).toEqual({
    dining: 1,
    shorex: 47.7,
  });
  expect(getRemaining([], { guestExcursionItems: [createTour(219, 69)] }).shorex).toBe(0);
  expect(getRemaining([1, 1, 1].map(createDinnerWithCredit)).dining).toBe(0);
  // After the user signs in again, the cart has only the number of used credits, not the guests who use them.
  expect(getRemaining([createDinner(2)], { guestDiningItems: [createComplimentaryDinner(2)] }).dining).toBe(1);
  expect(getRemaining([createDinner(2)], { guestDiningItems: [createComplimentaryDinner(0)] }).dining).toBe(2);
});

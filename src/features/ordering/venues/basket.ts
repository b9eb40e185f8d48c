import { multiplyMoney, sumMoney } from "#core/money";
import { toFiniteNumber } from "#core/numbers";
import type { BasketItem, MenuAddOnCategory, MenuItem, VenueMenu } from "#state/types/venues";

/** Order that a guest is putting together at a venue. The keys are item ids. */
export type Basket = Record<string, BasketItem>;

export const MAX_ITEM_QUANTITY = 9;
export const MAX_NOTES_LENGTH = 140;

/**
 * Returns the basket entry for an item that the guest hasn't opened yet. Its quantity is 0, so it isn't part of the
 * order. When the guest opens the item, an entry from `toBasketItemWithDefaults` replaces it.
 */
const toBasketItem = (item: MenuItem) => ({
  id: item.id,
  name: item.name,
  basePrice: item.price,
  addOns: {},
  notes: "",
  quantity: 0,
  healthAdvisory: item.healthAdvisory,
  serviceChargeAdvisory: item.serviceChargeAdvisory,
  toGoCupAdvisory: item.toGoCupAdvisory,
});

/** Adds all menu items to the basket. Items that are already in the basket stay unchanged. */
export function buildBasket({ initialState, products = [] }: { initialState: Basket; products?: VenueMenu[] }): Basket {
  const basket = { ...initialState };
  for (const item of products.flatMap(({ items }) => items)) basket[item.id] ??= toBasketItem(item);
  return basket;
}

/**
 * Returns the basket entry for an item that the guest opens. The quantity is 1, and the default add-ons are selected if
 * they are in stock.
 */
export const toBasketItemWithDefaults = ({ addOnCategory = [], ...item }: MenuItem): BasketItem => ({
  ...item,
  addOnTotal: 0,
  addedToOrder: false,
  quantity: 1,
  notes: "",
  totalPrice: item.price,
  addOnCategory: addOnCategory.map(({ addons, ...category }) => ({
    ...category,
    addons: addons?.map((addOn) => {
      const isInStock = category.active !== false && addOn.active !== false;
      return { ...addOn, selected: addOn.default === true && isInStock };
    }),
  })),
});

export const updateTotalPrice = (item: BasketItem): BasketItem => ({
  ...item,
  totalPrice: multiplyMoney(sumMoney(item.price, item.addOnTotal), item.quantity),
});

/**
 * Raises or lowers the quantity by one, depending on the sign of `step`, and keeps it between 1 and 9. A `step` of 0
 * sets the quantity to 0.
 */
export function changeQuantity(item: BasketItem, step: number): BasketItem {
  if (step === 0) return updateTotalPrice({ ...item, quantity: 0 });
  const quantity = item.quantity + Math.sign(step);
  return quantity < 1 || quantity > MAX_ITEM_QUANTITY ? item : updateTotalPrice({ ...item, quantity });
}

const filterSelectedAddOns = (categories: MenuAddOnCategory[] = []) =>
  categories.flatMap(({ addons = [] }) => addons.filter(({ selected }) => selected));

/**
 * Truncates a price to whole cents. `toFixed` corrects floating-point errors first: 1.15 * 100 is 114.99999999999999.
 */
const truncateToCents = (price: unknown) => Math.trunc(Number((toFiniteNumber(price) * 100).toFixed(4))) / 100;

/** Selects or deselects an add-on. The indexes also count add-ons that are out of stock. */
export function toggleAddOn(item: BasketItem, categoryIndex: number, addOnIndex: number): BasketItem {
  const addOnCategory = item.addOnCategory?.map((category, index) => {
    const toggledAddOn = category.addons?.[addOnIndex];
    if (index !== categoryIndex || !toggledAddOn) return category;
    const isSingleChoice = !!category.selectableAddOns;
    return {
      ...category,
      addons: category.addons?.map((addOn) => {
        if (addOn === toggledAddOn) return { ...addOn, selected: !addOn.selected };
        return isSingleChoice && addOn.id !== toggledAddOn.id ? { ...addOn, selected: false } : addOn;
      }),
    };
  });
  const addOnTotal = sumMoney(...filterSelectedAddOns(addOnCategory).map(({ price }) => truncateToCents(price)));
  return updateTotalPrice({ ...item, addOnCategory, addOnTotal });
}

export interface SelectedAddOn {
  itemAddOnId: string;
  itemAddOnName: string;
  itemAddOnPrice?: string | number;
}
export const selectedAddOns = ({ addOnCategory }: Pick<BasketItem, "addOnCategory">): SelectedAddOn[] =>
  filterSelectedAddOns(addOnCategory).map(({ id, name, price }) => ({
    itemAddOnId: id,
    itemAddOnName: name,
    itemAddOnPrice: price,
  }));

export const orderTotal = (items: readonly { totalPrice?: string | number }[] = []) =>
  sumMoney(...items.map(({ totalPrice }) => toFiniteNumber(totalPrice)));

/** Returns the items that the guest has added to the order. The basket also contains the menu's other items. */
export const getOrderLines = (basket: Basket = {}) =>
  Object.values(basket).filter(({ addedToOrder, quantity }) => addedToOrder && quantity > 0);

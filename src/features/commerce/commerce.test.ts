import type { Action } from "@reduxjs/toolkit";
import type { replace } from "redux-first-history";
import { delay, NEVER, type Observable, of, Subject, throwError } from "rxjs";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { NETWORK_STATES } from "#core/states";
import { parseIsoUtc } from "#core/time";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { appResume, voyageChangeReset } from "#state/actions/app";
import { cartActions } from "#state/actions/cart";
import { populatePreCruiseSchedule } from "#state/actions/events";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { offersActions } from "#state/actions/offers";
import {
  aLaCartePurchaseAction,
  fetchPurchasesAction,
  getGatewayInfo,
  purchaseOutcomeKnown,
} from "#state/actions/purchases";
import { openErrorToastMessage, openInfoToastMessage } from "#state/actions/toasts";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { app as appSlices } from "#state/slices/app";
import type { CartDetails, CartItemRef, DiningCartItem, ExcursionCartItem, SpaCartItem } from "#state/types/cart";
import type { Excursion } from "#state/types/excursions";
import type { Restaurant } from "#state/types/venues";
import {
  paymentPageOpened,
  paymentTimeExpired,
  purchasePreCruiseCartItem,
  purchasePreCruiseCartItemSuccess,
  purchasePreCruiseDiningCart,
  shorexBookingCancellationSuccess,
} from "./actions";
import { getCartEntries, getCartEntryAmounts, getCartSubtotals } from "./cart/cartTotals";
import { formatServiceTime } from "./cart/formatServiceTime";
import { getCheckoutAction } from "./cart/getCheckoutAction";
import { reconcileCartItemList } from "./cart/reconcileCartItemList";
import { getCartSuggestions } from "./cart/suggestions";
import { epics } from "./epics";
import {
  formatPackageTitle,
  formatPackageTotal,
  formatPriceLabel,
  getPackageDeadline,
  isPackageOfferExpired,
} from "./packageOffer/offerRules";
import { buildPurchaseAction } from "./purchases/buildPurchaseAction";
import { buildCheckoutCardInfo, buildPurchaseCardInfo } from "./purchases/cardPayment";
import { haveItemsBeenPurchased } from "./purchases/haveItemsBeenPurchased";
import { validatePurchase } from "./purchases/validatePurchase";
import { reducers } from "./reducers";
import { trackCheckoutFailure } from "./trackFailure";

vi.mock("./trackFailure");

const guest = (id: number, ageCode: string) => ({ id, ageCode, firstName: "Ann", lastName: "Lee" }) as never;

const excursion = (cartItemId: string, ageCode: string, prices: Partial<ExcursionCartItem> = {}) =>
  ({
    cartItemId,
    guestInfo: guest(1, ageCode),
    priceCode: ageCode,
    adultPrice: 219.1,
    childPrice: 139.2,
    valid: true,
    ...prices,
  }) as ExcursionCartItem;
const dinner = (quantity: number, complimentaryQuantity?: number) =>
  ({
    cartItemId: "d",
    guestInfo: guest(1, "A"),
    price: 49.9,
    quantity,
    complimentaryQuantity,
    valid: true,
  }) as Partial<DiningCartItem> as DiningCartItem;
const massage = {
  cartItemId: "s",
  name: "Massage",
  serviceDate: "2026-06-02T10:15:00",
  guestInfo: guest(2, "A"),
  price: 149.35,
  valid: true,
} as Partial<SpaCartItem> as SpaCartItem;

const party = [
  {
    userID: "1",
    firstName: "Ann",
    lastName: "Lee",
    ssvPromoCodes: [{ promoCode: "S", ssvItemType: "SHOREX" as const, amountLeft: 1, dollarAmountLeft: 100 }],
  },
  {
    userID: "2",
    firstName: "Bo",
    lastName: "Lee",
    ssvPromoCodes: [{ promoCode: "S", ssvItemType: "SHOREX" as const, amountLeft: 0, dollarAmountLeft: 100 }],
  },
];
const promo = (promoCode: string, amountOff: number) => [
  { promoCode, promoName: "", amountOff, totalPossibleAmountOff: amountOff },
];

const CARTS: [what: string, cart: CartDetails, lines: object, cards: [amount: number, discount: number][]][] = [
  [
    "two adults with different price codes, and a child",
    {
      guestExcursionItems: [excursion("a", "A"), excursion("b", "AD")],
      guestExcursionCutoffItems: [excursion("c", "C")],
    },
    { shorex: 577.4 },
    [
      [219.1, 0],
      [219.1, 0],
      [139.2, 0],
    ],
  ],
  [
    "a table for three, with one free dinner",
    { guestDiningItems: [dinner(3, 1)], diningPromosUsed: promo("D", 49.9) },
    { dining: 149.7, diningPromo: -49.9 },
    [[99.8, 49.9]],
  ],
  [
    "a package credit that is higher than the price",
    {
      guestExcursionItems: [
        excursion("a", "A", { adultPrice: 52, adultPromoPrice: 0, adultPromoPriceAvailable: true }),
        excursion("b", "C", { childPrice: 0 }),
      ],
      shxPromosUsed: promo("S", 100),
    },
    { shorex: 52, shorexPromo: -52 },
    [
      [0, 52],
      [0, 0],
    ],
  ],
  [
    "a guest who has used up the package credit",
    {
      guestExcursionItems: [
        excursion("a", "A", { guestInfo: guest(2, "A"), adultPromoPrice: 0, adultPromoPriceAvailable: true }),
      ],
    },
    { shorex: 219.1 },
    [[219.1, 0]],
  ],
  [
    "items without a price",
    {
      guestExcursionItems: [excursion("a", "A", { adultPrice: undefined })],
      guestSpaItems: [{ ...massage, price: undefined as never }],
    },
    {},
    [
      [0, 0],
      [0, 0],
    ],
  ],
  [
    "an excursion, a table and a treatment",
    { guestExcursionItems: [excursion("a", "C")], guestDiningItems: [dinner(2)], guestSpaItems: [massage] },
    { shorex: 139.2, spa: 149.35, dining: 99.8 },
    [
      [139.2, 0],
      [99.8, 0],
      [149.35, 0],
    ],
  ],
];
test.each(CARTS)("calculates the amounts for a cart with %s", (_what, cart, lines, cards) => {
  expect(Object.fromEntries(getCartSubtotals(cart).map(({ kind, amount }) => [kind, amount]))).toEqual(lines);
  const amounts = getCartEntries(cart, party).map(getCartEntryAmounts);
  expect(amounts.map(({ amount, discount }) => [amount, discount])).toEqual(cards);
});

test.each(["guestExcursionItems", "guestExcursionCutoffItems"])(
  "doesn't suggest a second excursion for the same day (cart list: %s)",
  (list) => {
    const tours = ["01", "02", "03", "04"].map((day) => ({
      nbrTour: day,
      departure: { okToBook: true, dateDprt: `2026-06-${day}` },
    })) as Excursion[];
    const details = { [list]: [excursion("a", "A", { serviceDate: "2026-06-03T10:00:00" })] };
    const itemList = [{ type: "EXCURSION", id: "a" }] as CartItemRef[];
    const offered = { restaurants: [], availability: [], excursions: tours, services: [] };
    expect(getCartSuggestions({ details, itemList }, offered)).toEqual([{ type: "shorex", excursion: tours[3] }]);
  },
);

test("after a new sign-in, doesn't suggest a restaurant whose table is already in the cart", () => {
  const restaurants = [7, 8].map((secondaryFlowId) => ({
    restaurantKey: `R${secondaryFlowId}`,
    secondaryFlowId,
    bookable: true,
  })) as Restaurant[];
  const diningDays = { "2026-06-03": { diningAvailabilityList: [{ mealPeriod: "DINNER", availablePlaces: 2 }] } };
  const availability = [7, 8].map((restaurantId) => ({ restaurantId, diningDays })) as never[];
  const details = { guestDiningItems: [{ ...dinner(2), restaurantId: 7 }] };
  const itemList = reconcileCartItemList([], details);
  const offered = { restaurants, availability, excursions: [], services: [] };
  expect(getCartSuggestions({ details, itemList }, offered)).toEqual([{ type: "dining", restaurant: restaurants[1] }]);
});

test.each([
  ["2026-05-03T13:30:00", "1:30 PM"],
  ["2026-05-03T00:07:00", "At your leisure"],
])("shows the cart item's time %s as %s", (serviceDate, shown) => {
  expect(formatServiceTime(serviceDate, intl)).toBe(shown);
});

test("updates the cart's item list after a change on another device", () => {
  const known: CartItemRef[] = ["gone", "d", "a"].map((id) => ({ type: "OLD", id, guestId: 1, valid: true }));
  const details = {
    guestExcursionItems: [excursion("a", "A")],
    guestDiningItems: [dinner(1)],
    guestSpaItems: [massage],
  };
  expect(reconcileCartItemList(known, details).map(({ id, type, guestId }) => [id, type, guestId])).toEqual([
    ["d", "OLD", 1],
    ["a", "OLD", 1],
    ["s", "SPA", 2],
  ]);
  expect(reconcileCartItemList(known, { id: "no lists" })).toBe(known);
  const updated = reducers.cruise.cart({ details: {}, itemList: known }, cartActions.addItemToCartSuccess({}));
  expect(updated.itemList).toBe(known);
});

test("formats the card data for single purchases and cart checkouts", () => {
  const card = {
    number: "512345xxxxxx0008",
    brand: "DINERSCLUB",
    fundingMethod: "CREDIT",
    expiry: { month: "5", year: "29" },
  };
  const session = { merchant: "M", version: "82", session: { id: "S" }, sourceOfFunds: { provided: { card } } };
  const billing = { fName: "Ann", addressLine1: "1 Main St" };
  expect(buildPurchaseCardInfo(session, billing)).toMatchObject({
    streetName: "1 Main St",
    masterCard: { masterCardSessionId: "S" },
  });
  expect(buildPurchaseCardInfo(session, { ...billing, addressLine2: "Apt 2" }).streetName).toBe("1 Main St Apt 2");
  expect(buildCheckoutCardInfo(session, billing)).toMatchObject({
    cardType: "DC",
    streetName: "1 Main St",
    streetName2: null,
  });
});

test("reports missing and invalid fields in the payment form", () => {
  const complete = {
    fName: "Ann",
    lName: "Lee",
    addressLine1: "1 Main St",
    city: "Sitka",
    country: "us",
    state: "AK",
    zip: "99835",
    phoneNumber: "9075550123",
    email: "ann@example.com",
  };
  expect(validatePurchase(complete)).toEqual({ termsOfUse: appMessages.termsOfUseValidation });
  expect(validatePurchase({ ...complete, promoFlagEnabled: true })).toEqual({});
  // The home address may contain the state's name, but the select field only accepts codes, e.g. "AK".
  const typedState = { ...complete, termsOfUse: true, state: "Alaska" };
  expect(validatePurchase(typedState)).toEqual({ state: appMessages.requiredField });
  expect(validatePurchase({ ...typedState, country: "gb" })).toEqual({});
  const errors = validatePurchase({ ...complete, termsOfUse: true, city: "", email: "ann", zip: " " });
  expect(errors).toEqual({
    city: appMessages.cityValidation,
    email: appMessages.invalidEmail,
    zip: appMessages.requiredField,
  });
});

test("the package offer expires right after its deadline", () => {
  expect([
    formatPackageTitle("B", 1),
    formatPackageTitle("B", 7),
    formatPackageTotal(39, 7),
    formatPackageTotal(39, 7, 2),
  ]).toEqual(["B – 1 Day", "B – 7 Days", "$273.00", "$546.00"]);
  expect(formatPriceLabel("<p>From {amount} a day</p>", "$39.00")).toBe("From $39.00 a day");
  expect(formatPriceLabel("From $39 a day", "$39.00")).toBeNull();

  const content = { expirationTime: "21:00", daysFromActive: 2 };
  const deadline = getPackageDeadline(parseIsoUtc("2024-01-05"), content, { shipTimeZoneOffset: -300 * 60_000 });
  const at = (isoText: string) => ({ shipTimeMillis: Date.parse(isoText) });
  expect(isPackageOfferExpired(deadline, at("2024-01-08T02:00:00Z"))).toBe(false);
  expect(isPackageOfferExpired(deadline, at("2024-01-08T02:00:00.001Z"))).toBe(true);
  expect(isPackageOfferExpired(undefined, at("2024-01-08T02:00:00Z"))).toBe(false);
});

test("a loaded gift offer replaces the error from an earlier attempt", () => {
  const offer = { offerId: "G", offerTitle: "Gift" };
  const failure = offersActions.fetchOfferFailure({ offerId: "G", error: { message: "", data: { message: "Gone" } } });
  const failed = reducers.account.offers([], failure);
  expect(failed).toEqual([{ offerId: "G", error: "Gone" }]);
  const found = reducers.account.offers(failed, offersActions.fetchOfferSuccess(offer));
  expect(reducers.account.offers(found, offersActions.fetchOfferSuccess({ ...offer, offerTitle: "Other" }))).toEqual([
    offer,
  ]);
});

// Epics

beforeEach(() => void vi.useFakeTimers({ now: Date.parse("2026-05-01T12:00:00Z") }));
afterEach(() => void vi.useRealTimers());

const item = { type: "SPA", id: "s", guestId: 2, valid: true };

/** Returns the state of a guest who is signed in ashore, has a voyage in June, and is on the page at `path`. */
const createStateAshore = (path = "/purchase"): RootState => ({
  ...initialState,
  account: {
    ...initialState.account,
    cruiseBookings: [{ bookingNumber: "QPC402", shipCode: "QP", sailDate: "20260601", disembarkationDate: "20260608" }],
    user: { ...initialState.account.user, token: "t" },
  },
  app: { ...initialState.app, network: NETWORK_STATES.CLOUD },
  cruise: { ...initialState.cruise, cart: { details: { nonMorrickTotal: 149.35 }, itemList: [item] } },
  device: { ...initialState.device, dayStart: Date.parse("2026-05-01") },
  router: { location: { pathname: path, search: "", hash: "" } },
});

const withPromotions = (): RootState => {
  const state = createStateAshore();
  return { ...state, app: { ...state.app, featureFlags: { PROMOTIONS: true } } };
};

/** Updates the slices that track a pending purchase. */
const reduce = (state: RootState, action: Action): RootState => ({
  ...state,
  app: {
    ...state.app,
    purchasing: appSlices.purchasing(state.app.purchasing, action),
    waiting: appSlices.waiting(state.app.waiting, action),
  },
});

function run(dependencies: Parameters<typeof createEpicTestStore>[1], state = createStateAshore()) {
  const driven = createEpicTestStore(epics, dependencies, reduce);
  driven.setState(() => state);
  const emitted = () => driven.emitted.map(([, action]) => action).filter(({ type }) => !/WAITING_FOR/.test(type));
  return { ...driven, actions: emitted };
}

const getRouterTargets = (actions: Action[]) =>
  (actions.filter(({ type }) => type.includes("CALL_HISTORY_METHOD")) as ReturnType<typeof replace>[]).map(
    ({ payload }) => payload.args?.[0],
  );

const checkOut = (cartItemId = "s") => {
  const cartDetails = { guestSpaItems: [{ ...massage, cartItemId }] };
  return cartActions.purchaseCartItems(
    { itemIds: [cartItemId] },
    { pathname: "/purchase/confirm", state: { type: "cart", payload: { cartDetails } } },
    FORM_NAMES.MASTERCARD_PAYMENT,
  );
};

test("includes all cart items in the checkout request", () => {
  const { payload } = buildPurchaseAction({ type: "cart" }, {}, {}, createStateAshore()) as ReturnType<typeof checkOut>;
  expect(payload.data).toMatchObject({ bookingNumber: "QPC402", itemIds: ["s"], creditCardInfo: {} });
  expect(payload.confirmReturn).toMatchObject({ state: { payload: { cartDetails: { nonMorrickTotal: 149.35 } } } });
});

test.each([
  ["opens the payment page", [item], "@@router/CALL_HISTORY_METHOD"],
  ["loads the cart again if a new item isn't shown yet", [item, { ...item, id: "new" }], cartActions.getCart.type],
  ["loads the cart again if a removed item is still shown", [], cartActions.getCart.type],
  [
    "skips the payment page in the last 72 hours before the voyage",
    [item],
    cartActions.purchaseCartItems.type,
    "2026-05-30T12:00:00Z",
  ],
])("the cart's pay button %s", (_what, itemList, next, now = "2026-05-01T12:00:00Z") => {
  const state = createStateAshore();
  state.app = { ...state.app, featureFlags: { SHOREX_72_HOURS: true } };
  state.ship = { ...state.ship, time: { shipTimeMillis: Date.parse(now), shipTimeZoneOffset: 0 } };
  const details = { guestSpaItems: [massage], nonMorrickTotal: 149.35 };
  expect(getCheckoutAction({ ...state, cruise: { ...state.cruise, cart: { details, itemList } } }).type).toBe(next);
});

const dinnerForTwo = { type: "DINING" as const, restaurantId: 7, start: "2026-06-02T18:30", guestIds: ["1", "2"] };
const treatment = { type: "SPA" as const, name: "Massage", start: "2026-06-02T10:15", guestIds: ["1"] };
test.each([
  ["the table for both guests", {}, [dinnerForTwo], true],
  ["the table for one of two guests", { passengers: ["1"] }, [dinnerForTwo], false],
  ["a table later that evening", { time: "20:00" }, [dinnerForTwo], false],
  ["the table, but not the treatment", {}, [dinnerForTwo, treatment], false],
  ["only the seats from before the purchase", { totalGuests: 2 }, [dinnerForTwo], false, 2],
  ["more seats than before the purchase", { totalGuests: 5 }, [dinnerForTwo], true, 2],
])("checks whether a purchase went through: the schedule contains %s", (_, entry, wanted, isPaid, seatsBefore = 0) => {
  const table = { secondaryFlowId: 7, date: "2026-06-02", time: "18:30", passengers: ["1", "2"], ...entry };
  // The server may send null instead of an empty list, and the API client removes nulls.
  const days = [{}, { schedule: [{ type: "DINING" }, { type: "XDINING", data: [table] }] }] as never;
  expect(haveItemsBeenPurchased(days, wanted, ({ secondaryFlowId }) => secondaryFlowId ?? undefined, seatsBefore)).toBe(
    isPaid,
  );
});

const lost = { message: "Failed to fetch" };
const rejection = { message: "", status: 400, data: { secondaryStatusCode: "CM-3001" } };
const createTreatment = (serviceTime: string) => ({
  name: "Massage",
  serviceDate: "2026-06-02",
  serviceTime,
  // In the cart, the same guest's id is the number 2, without the leading zero.
  bookedUsers: ["02"],
});
const createSpaPurchases = (...data: object[]) => ({ userSchedule: [{ schedule: [{ type: "SPA", data }] }] });
const withoutItem = createSpaPurchases(createTreatment("14:00"));
const withItem = createSpaPurchases(createTreatment("14:00"), createTreatment("10:15"));

test.each([
  ["fails if the server rejects the payment", rejection, withoutItem, rejection],
  ["fails if the response is lost and nothing was bought", lost, withoutItem, appMessages.purchaseFailed],
  ["succeeds if the response is lost but the items were bought", lost, withItem, undefined],
  [
    "is reported as possibly successful if the purchases can't be checked",
    lost,
    undefined,
    appMessages.purchaseMayHaveArrived,
  ],
])("a cart checkout %s", (_what, error, purchasesResponse, message) => {
  const postJson = vi.fn(() => throwError(() => error));
  const getJson = vi.fn(() => (purchasesResponse ? of(purchasesResponse) : throwError(() => lost)));
  const { dispatch, actions } = run({ postJson, getJson });
  dispatch(checkOut());
  vi.advanceTimersByTime(20_000);
  const submitErrors = actions().filter(({ type }) => type === "form/stopSubmit");
  expect(submitErrors).toMatchObject(message ? [{ payload: { _error: message } }] : []);
  if (!message) expect(actions().map(({ type }) => type)).toContain(cartActions.purchaseCartItemsSuccess.type);
  expect(postJson).toHaveBeenCalledOnce();
});

test.each([50, 500])("a double tap on the pay button charges the guest once (response after %i ms)", (responseMs) => {
  const postJson = vi.fn(() => of({}).pipe(delay(responseMs)));
  const { dispatch } = run({ postJson, getJson: () => of({}) });
  dispatch(checkOut());
  vi.advanceTimersByTime(100);
  dispatch(checkOut());
  vi.advanceTimersByTime(20_000);
  expect(postJson).toHaveBeenCalledOnce();
});

test.each([
  ["has failed if the server rejected it", rejection, appMessages.purchaseFailed],
  ["may have succeeded if the app can't find out", { status: 504 }, appMessages.purchaseMayHaveArrived],
])("tells a guest who has left the payment page that the purchase %s", (_what, error, message) => {
  const response = new Subject<object>();
  const { dispatch, actions, setState } = run({ postJson: () => response, getJson: () => throwError(() => lost) });
  dispatch(checkOut());
  setState((state) => ({ ...state, router: createStateAshore("/spa").router }));
  response.error(error);
  vi.advanceTimersByTime(20_000);
  expect(actions().find(openErrorToastMessage.match)?.message).toBe(message.defaultMessage);
  // Analytics needs the request's error, not the message for the guest.
  expect(trackCheckoutFailure).toHaveBeenLastCalledWith(error, expect.anything(), expect.anything());
});

test("says that a purchase may have succeeded if the guest retries it offline and leaves the page", () => {
  const getJson = () => throwError(() => new TypeError("No Network"));
  const { dispatch, actions, setState } = run({ getJson }, createInterruptedState());
  dispatch(checkOut());
  setState((state) => ({ ...state, router: createStateAshore("/spa").router }));
  vi.advanceTimersByTime(20_000);
  expect(actions().find(openErrorToastMessage.match)?.message).toBe(appMessages.purchaseMayHaveArrived.defaultMessage);
});

test("after a lost response, checks twice whether the checkout went through", () => {
  const getJson = vi.fn(() => of(withItem)).mockReturnValueOnce(of(withoutItem));
  const { dispatch, actions } = run({ postJson: () => throwError(() => lost), getJson });
  dispatch(checkOut());
  vi.advanceTimersByTime(20_000);
  const types = actions().map(({ type }) => type);
  expect(types).toContain(cartActions.purchaseCartItemsSuccess.type);
  expect(types).not.toContain("form/stopSubmit");
});

/** Returns the state after a restart that interrupted a checkout. */
function createInterruptedState() {
  const { dispatch, getState } = run({ postJson: () => NEVER, getJson: () => NEVER });
  dispatch(checkOut());
  const state = createStateAshore();
  return { ...state, app: { ...state.app, purchasing: getState().app.purchasing } };
}

test.each([
  ["that succeeded is confirmed when the payment page opens again", paymentPageOpened, withItem],
  ["that failed isn't confirmed when the payment page opens again", paymentPageOpened, withoutItem],
  ["that succeeded is confirmed when the time limit expires", paymentTimeExpired, withItem],
  ["that failed isn't confirmed when the time limit expires", paymentTimeExpired, withoutItem],
])("an interrupted checkout %s", (_what, createEvent, purchasesResponse) => {
  const expected =
    purchasesResponse === withItem ? [purchaseOutcomeKnown.type, cartActions.purchaseCartItemsSuccess.type] : [];
  const { dispatch, actions } = run({ getJson: () => of(purchasesResponse) }, createInterruptedState());
  dispatch(createEvent(checkOut()));
  vi.advanceTimersByTime(20_000);
  expect(
    actions()
      .map(({ type }) => type)
      .slice(0, 2),
  ).toEqual(expected);
});

test.each([
  ["isn't sent again if the first attempt succeeded", withItem, 0],
  ["is sent again if the first attempt failed", withoutItem, 1],
])("a checkout that the guest retries after a lost response %s", (_what, purchasesResponse, expectedRequestCount) => {
  const postJson = vi.fn(() => of({}));
  const getJson = vi.fn(() => throwError(() => lost) as Observable<object>);
  const { dispatch, actions } = run({ postJson, getJson }, createInterruptedState());
  const isConfirmed = () => actions().some(cartActions.purchaseCartItemsSuccess.match);
  dispatch(checkOut());
  vi.advanceTimersByTime(20_000);
  // The check has failed as well. The checkout must not be sent again, because the guest could pay twice.
  expect([postJson.mock.calls.length, isConfirmed()]).toEqual([0, false]);

  getJson.mockReturnValue(of(purchasesResponse));
  dispatch(checkOut());
  expect([postJson.mock.calls.length, isConfirmed()]).toEqual([expectedRequestCount, true]);
});

test("stops waiting for both purchases if the guest retries a second one during the check of the first", () => {
  const response = new Subject<object>();
  const getJson = vi.fn(() => throwError(() => lost) as Observable<object>);
  const { dispatch, getState } = run({ postJson: () => throwError(() => lost), getJson });
  const refund = startShorexBookingCancellation({ guestItemIds: ["1"] } as never);
  for (const purchase of [checkOut(), refund]) {
    dispatch(purchase);
    vi.advanceTimersByTime(60_000);
  }
  getJson.mockReturnValue(response);
  dispatch(checkOut());
  dispatch(refund);
  expect(getState().app.waiting).toHaveLength(2);
  response.error(lost);
  vi.advanceTimersByTime(60_000);
  expect(getState().app.waiting).toEqual([]);
});

test("sends a new checkout request if the guest adds the same treatment to the cart again", () => {
  const postJson = vi.fn(() => of({}));
  const { dispatch } = run({ postJson, getJson: () => of(withItem) }, createInterruptedState());
  dispatch(checkOut("added since"));
  expect(postJson).toHaveBeenCalledOnce();
});

test.each([
  ["is found by the restaurant's id in the shop", "DINING", { secondaryFlowId: 31, passengers: ["1"] }, true],
  ["is found by the restaurant's key", "DINING", { restaurantKey: "GRILL", guestItemId: ["1:77"] }, true],
  ["is found by the restaurant's code in the table system", "XDINING", { restaurantKey: "G2", users: ["1"] }, true],
  ["isn't found in another restaurant", "DINING", { restaurantKey: "MAIN", passengers: ["1"] }, false],
  ["isn't found for another guest", "DINING", { restaurantKey: "GRILL", passengers: ["2"] }, false],
])("after a lost response, the reserved table %s", (_how, type, entry, found) => {
  const grill = { restaurantKey: "GRILL", display: true, secondaryFlowId: "31", additionalLocationCodes: ["G2"] };
  const main = { restaurantKey: "MAIN", display: true, secondaryFlowId: "6", additionalLocationCodes: [] };
  const state = createStateAshore("/dining/GRILL");
  const restaurants = { GRILL: grill, MAIN: main } as never;
  const data = [{ date: "2026-06-02T00:00:00", time: "19:00", ...entry }];
  const getJson = () => of({ userSchedule: [{ schedule: [{ type, data }] }] });
  const { dispatch, actions } = run(
    { postJson: () => throwError(() => lost), getJson },
    { ...state, cruise: { ...state.cruise, restaurants } },
  );
  const time = { serviceDate: "2026-06-02T19:00:00.000Z" };
  dispatch(aLaCartePurchaseAction([{ userID: "1" } as never], [], grill as never, time));
  vi.advanceTimersByTime(20_000);
  expect(actions().some(({ type }) => type === "form/stopSubmit")).toBe(!found);
});

test.each([
  ["fails if the number of seats is unchanged", 2, false],
  ["succeeds if the number of seats has grown", 5, true],
])("after a lost response, booking more seats at the same table %s", (_what, totalGuests, isPaid) => {
  const table = (seats: number) => ({
    secondaryFlowId: 7,
    date: "2026-06-02",
    time: "18:30",
    passengers: ["1"],
    totalGuests: seats,
  });
  const withTable = (state: RootState, seats: number): RootState => ({
    ...state,
    account: { ...state.account, schedule: { ...state.account.schedule, DINING: [table(seats)] } },
  });
  const response = new Subject<object>();
  const getJson = () => of({ userSchedule: [{ schedule: [{ type: "DINING", data: [table(totalGuests)] }] }] });
  const { dispatch, actions, setState } = run({ postJson: () => response, getJson }, withTable(createStateAshore(), 2));
  const time = { serviceDate: "2026-06-02T18:30:00.000Z" };
  dispatch(
    purchasePreCruiseDiningCart({}, [{ userID: "1" } as never], [], { secondaryFlowId: 7 } as never, time, 1, {}),
  );
  // While the booking request is pending, the planner loads the purchases.
  setState((state) => withTable(state, totalGuests));
  response.error(lost);
  vi.advanceTimersByTime(20_000);
  expect(actions().some(purchasePreCruiseCartItemSuccess.match)).toBe(isPaid);
  expect(actions().some(({ type }) => type === "form/stopSubmit")).toBe(!isPaid);
});

test("confirms the original booking when the guest retries with more seats", () => {
  const table = { secondaryFlowId: 7, date: "2026-06-02", time: "18:30", passengers: ["1"], totalGuests: 2 };
  const getJson = vi.fn(() => throwError(() => lost) as Observable<object>);
  const { dispatch, actions } = run({ postJson: () => throwError(() => lost), getJson });
  const createOrder = (quantity: number) => {
    const slot = { price: 49.9, diningBlockId: 1, itemId: 1 } as never;
    const prospectiveRestaurant = { serviceDate: "2026-06-02T18:30:00.000Z" };
    const restaurant = { secondaryFlowId: 7 } as never;
    const payload = { user: { userID: "1" } as never, restaurant, prospectiveRestaurant, slot, quantity };
    return buildPurchaseAction({ type: "dining", payload }, {}, {}, createStateAshore());
  };
  dispatch(createOrder(2));
  vi.advanceTimersByTime(20_000);
  getJson.mockReturnValue(of({ userSchedule: [{ schedule: [{ type: "DINING", data: [table] }] }] }));
  dispatch(createOrder(3));
  const [confirmation] = actions().filter(({ type }) => type.includes("CALL_HISTORY_METHOD"));
  expect(confirmation).toMatchObject({
    payload: { args: ["/purchase/confirm", { payload: { quantity: 2, totalPrice: 99.8 } }] },
  });
});

test.each([
  ["sends the payment", "/purchase", 1],
  ["is ignored while the confirmation page opens", "/purchase/confirm", 0],
])("a tap on the pay button %s", (_what, page, times) => {
  const postJson = vi.fn(() => of({}));
  const { dispatch } = run({ postJson }, createStateAshore(page));
  const slot = { serviceDate: "2026-06-02", serviceTime: "10:15" };
  dispatch(purchasePreCruiseCartItem({}, [], [], { id: "t", name: "Massage" } as never, slot, 1, {}));
  expect(postJson).toHaveBeenCalledTimes(times);
});

test("briefly sets a waiting flag after an item is added to the cart", () => {
  const getJson = vi.fn(() => of({}));
  const { dispatch, emitted } = run({ postJson: () => of({ itemList: [item] }), getJson });
  dispatch(cartActions.addItemToCart([], FORM_NAMES.BOOK_TREATMENT, "/spa"));
  const waitingFlag = { name: cartActions.addItemToCartSuccess.type };
  expect(emitted.map(([, action]) => action)).toContainEqual({ type: "START_WAITING_FOR", ...waitingFlag });
  expect(emitted.map(([, action]) => action)).not.toContainEqual({ type: "DONE_WAITING_FOR", ...waitingFlag });
  vi.advanceTimersByTime(1);
  expect(emitted.map(([, action]) => action)).toContainEqual({ type: "DONE_WAITING_FOR", ...waitingFlag });
  expect(getJson).toHaveBeenCalledWith("/shopping/v1.0.0/companyCode/QMR/cart/bookingNumber/QPC402", expect.anything());
});

test.each([
  ["an item couldn't be added", cartActions.addItemToCart([{}], FORM_NAMES.BOOK_TREATMENT, "/spa")],
  ["the guest switches to another voyage", voyageChangeReset()],
  ["the guest returns to the app", appResume()],
])("reloads the cart when %s", (_what, action) => {
  const getJson = vi.fn(() => of({ guestSpaItems: [massage] }));
  const { dispatch, actions } = run({ postJson: () => throwError(() => lost), getJson }, withPromotions());
  dispatch(action);
  expect(actions().map(({ type }) => type)).toContain(cartActions.getCartSuccess.type);
});

test("reloads the cart after a removal, even if the cart has only just been loaded", async () => {
  const getJson = vi.fn(() => of({}));
  const { dispatch } = run({ postJson: () => of(204), getJson });
  dispatch(cartActions.getCart());
  await vi.advanceTimersByTimeAsync(200);
  dispatch(cartActions.removeItemFromCart("s"));
  expect(getJson).toHaveBeenCalledTimes(2);
});

test("ignores an outdated cart that arrives after an item was removed", () => {
  const [removal, older, newer] = [new Subject<object>(), new Subject<object>(), new Subject<object>()];
  const carts = [older, newer];
  const getJson = (path: string) => (path.includes("/cart/") && carts.shift()) || NEVER;
  const { dispatch, actions } = run({ postJson: () => removal, getJson }, withPromotions());
  dispatch(cartActions.removeItemFromCart("s"));
  dispatch(appResume());
  removal.next({});
  newer.next({ id: "newer" });
  older.next({ id: "older" });
  expect(actions().filter(cartActions.getCartSuccess.match)).toEqual([cartActions.getCartSuccess({ id: "newer" })]);
});

test("ignores an outdated list of purchases that arrives after a newer one", () => {
  const responses: Subject<object>[] = [];
  const getJson = (path: string) => {
    if (!path.includes("/purchases/")) return NEVER;
    const response = new Subject<object>();
    responses.push(response);
    return response;
  };
  const { dispatch, actions } = run({ getJson });
  const getLoadedPurchases = () =>
    actions().flatMap((action) => (populatePreCruiseSchedule.match(action) ? [action.payload] : []));
  dispatch(appResume());
  responses[0]?.next({ guests: ["others'"] });
  responses[0]?.complete();
  expect(getLoadedPurchases()).toEqual([{ guests: ["others'"] }]);

  vi.advanceTimersByTime(10_000);
  dispatch(appResume());
  dispatch(fetchPurchasesAction({ force: true }));
  responses[2]?.next({ guests: ["newer"] });
  responses[1]?.next({ guests: ["older"] });
  expect(getLoadedPurchases()).toEqual([{ guests: ["others'"] }, { guests: ["newer"] }]);
});

test("doesn't reload the cart while a payment is unconfirmed", () => {
  const { dispatch, actions, getState } = run({ postJson: () => NEVER, getJson: () => of({}) }, withPromotions());
  dispatch(buildPurchaseAction({ type: "cart" }, {}, {}, getState()));
  dispatch(appResume());
  expect(actions().some(cartActions.getCartSuccess.match)).toBe(false);
});

const spaItem = { guestId: "2", treatmentId: "8101", serviceDate: "2026-06-02T10:15" };
const tableItem = { guestId: "1", blockId: "31" };
const tableOf = (quantity: number) => ({ guestDiningItems: [{ ...dinner(quantity), diningBlockId: 31 }] });
test.each<[what: string, requestedItems: object[], shouldSucceed: boolean, before?: CartDetails]>([
  ["succeeds if the cart contains all items", [spaItem, tableItem], true],
  ["fails if the cart has the treatment for only one of two guests", [spaItem, { ...spaItem, guestId: "1" }], false],
  ["fails if the cart has the treatment at another time", [{ ...spaItem, serviceDate: "2026-06-02T11:15" }], false],
  ["fails if the seats were already in the cart", [tableItem], false, tableOf(3)],
  ["succeeds if the cart has more seats than before", [tableItem], true, tableOf(1)],
])("after a lost response, adding items to the cart %s", (_what, requestedItems, shouldSucceed, details = {}) => {
  const cart = { guestSpaItems: [{ ...massage, treatmentId: 8101 }], ...tableOf(3) };
  const response = new Subject<object>();
  const state = createStateAshore();
  const withCart = (now: CartDetails) => ({
    ...state,
    cruise: { ...state.cruise, cart: { details: now, itemList: [] } },
  });
  const { dispatch, actions, setState } = run({ postJson: () => response, getJson: () => of(cart) }, withCart(details));
  dispatch(cartActions.addItemToCart(requestedItems, FORM_NAMES.BOOK_TREATMENT, "/spa"));
  // While the request is pending, the app loads the cart for another reason.
  setState(() => withCart(cart));
  response.error(lost);
  expect(actions().some(cartActions.addItemToCartSuccess.match)).toBe(shouldSucceed);
  expect(actions().some(({ type }) => type === "form/stopSubmit")).toBe(!shouldSucceed);
});

const refund = startShorexBookingCancellation({
  cancelledGuests: [],
  excursion: {},
  guestItemIds: ["7"],
  totalRefund: 1,
});
const addition = cartActions.addItemToCart([], FORM_NAMES.BOOK_TREATMENT, "/spa");

test.each([
  ["closes if the cart has been paid for", [], withItem, ["/itinerary"], "This cart has already been paid."],
  [
    "closes if the cart has been emptied",
    [],
    withoutItem,
    ["/itinerary"],
    "There is nothing left to pay in this cart.",
  ],
  [
    "closes if the guest returns to it after emptying the cart",
    [],
    withoutItem,
    ["/itinerary"],
    "There is nothing left to pay in this cart.",
    paymentPageOpened(checkOut()),
  ],
  ["stays open if the cart still contains an item", [item], withoutItem, [], undefined],
])("the payment page %s", (_what, itemList, purchasesResponse, expectedPaths, expectedMessage, event?: Action) => {
  const state = createStateAshore();
  const location = { pathname: "/purchase", search: "", hash: "", state: { type: "cart" } };
  const withCart = (cart: RootState["cruise"]["cart"]) => ({
    ...state,
    cruise: { ...state.cruise, cart },
    router: { location },
  });
  const filled = withCart({ details: { guestSpaItems: [massage] }, itemList: [item] });
  const { dispatch, actions, setState } = run({ getJson: () => of(purchasesResponse), getIntl: () => intl }, filled);
  setState(() => withCart({ details: {}, itemList }));
  // An earlier response may already have emptied the cart.
  setState(() => withCart({ details: {}, itemList }));
  dispatch(event ?? cartActions.getCartSuccess({}));
  expect(getRouterTargets(actions())).toEqual(expectedPaths);
  expect(actions().find(openInfoToastMessage.match)?.message).toBe(expectedMessage);
});

const createPurchases = (...guestItemId: string[]) => ({
  // The server may send null instead of an empty list, and the API client removes nulls.
  userSchedule: [{}, { schedule: [{ type: "SPA" }, { type: "SHOREX", data: [{ guestItemId }] }] }],
});
test.each([
  ["succeeds if the excursion is no longer among the guest's purchases", createPurchases("2:8"), undefined],
  ["fails if the excursion is still among the guest's purchases", createPurchases("1:7"), appMessages.tryAgainLater],
])("after a lost response, a refund %s", (_what, laterPurchases, message) => {
  const getJson = vi.fn(() => of(laterPurchases)).mockReturnValueOnce(of(createPurchases("1:7", "2:8")));
  const { dispatch, actions } = run({ postJson: () => throwError(() => lost), getJson });
  dispatch({ ...refund });
  const submitErrors = () => actions().filter(({ type }) => type === "form/stopSubmit");
  expect(submitErrors()).toEqual([]);
  vi.advanceTimersByTime(20_000);
  expect(submitErrors()).toMatchObject(message ? [{ payload: { _error: message } }] : []);
  expect(actions().some(shorexBookingCancellationSuccess.match)).toBe(!message);
});

test.each([
  ["a refund", "/shorex/5", refund, ["/shorex/5/confirmation"]],
  ["a refund", "/itinerary", refund, []],
  ["adding an item to the cart", "/shorex/5", addition, ["/spa"]],
  ["adding an item to the cart", "/itinerary", addition, []],
])(
  "after %s, redirects the guest only if the original page is still open (current page: %s)",
  (_what, page, action, expected) => {
    const response = new Subject<object>();
    const { dispatch, setState, actions } = run(
      { postJson: () => response, getJson: () => NEVER },
      createStateAshore("/shorex/5"),
    );
    dispatch(action);
    setState(() => createStateAshore(page));
    response.next({});
    expect(getRouterTargets(actions())).toEqual(expected);
  },
);

test("doesn't request a payment session on the ship's network", () => {
  const getJson = vi.fn(() => of({ sessionId: "S" }));
  const state = createStateAshore();
  const { dispatch, setState } = run({ getJson }, { ...state, app: { ...state.app, network: NETWORK_STATES.SHIP } });
  dispatch(getGatewayInfo());
  expect(getJson).not.toHaveBeenCalled();
  setState(() => createStateAshore());
  vi.advanceTimersByTime(5000);
  dispatch(getGatewayInfo());
  expect(getJson).toHaveBeenCalledOnce();
});

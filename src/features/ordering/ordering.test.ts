import { defer, delay, mergeMap, NEVER, of, throwError } from "rxjs";
import { afterEach, beforeEach, describe, expect, it, test, vi } from "vitest";
import { intl } from "#brand/intl";
import type { AnchorSearchQuery } from "#net/anchorSearch";
import { createEpicTestStore } from "#net/createEpicTestStore";
import { fetchOrderingStatus } from "#state/actions/dining";
import { updateActiveShip } from "#state/actions/ship";
import type { RootState } from "#state/RootState";
import { reducers as slices } from "#state/slices/reducers";
import type { Restaurant } from "#state/types/venues";
import { venueCreateOrder, venueCreateOrderSuccess } from "./actions";
import { epics } from "./epics";
import { amenityOrderSummary } from "./inRoom/amenityOrderSummary";
import { keepOfferedAmenities } from "./inRoom/getSelectedAmenities";
import { getOrderEntries, isCurrentOrder, parseServiceRequest } from "./orders/getOrderEntries";
import { guestOrderActions, orderErrorActions, reducers, venuesActions } from "./reducers";
import {
  buildBasket,
  changeQuantity,
  orderTotal,
  selectedAddOns,
  toBasketItemWithDefaults,
  toggleAddOn,
} from "./venues/basket";
import { addMissingItemIds, type VenueRecord } from "./venues/venueRules";

const { guestOrder, orders, unanswered, venues } = reducers.app.ordering;

const addOn = (id: string, price: string | number, isDefault = false) => ({ id, name: id, price, default: isDefault });
const latte = {
  id: "latte",
  name: "Latte",
  price: 4,
  addOnCategory: [
    { id: "milk", name: "Milk", selectableAddOns: 1, addons: [addOn("whole", 0, true), addOn("oat", 0.5)] },
    {
      id: "extras",
      name: "Extras",
      selectableAddOns: 0,
      addons: [addOn("shot", "1.15"), addOn("gold", 0.999), addOn("tin", 2)],
    },
  ],
};

describe("basket", () => {
  const open = toBasketItemWithDefaults(latte);

  test.each<[string, steps: number[], quantity: number, totalPrice: number]>([
    ["gives a new item a quantity of one", [], 1, 4],
    ["doesn't reduce the quantity below one", [-1], 1, 4],
    ["doesn't raise the quantity above nine", Array(12).fill(1), 9, 36],
    ["sets the quantity and price of a removed item to zero", [1, 1, 0], 0, 0],
  ])("%s", (_, steps, quantity, totalPrice) => {
    expect(steps.reduce(changeQuantity, open)).toMatchObject({ quantity, totalPrice });
  });

  test.each<[string, taps: [category: number, addOn: number][], addOnTotal: number, selected: string[]]>([
    ["selects the default add-on of a new item", [], 0, ["whole"]],
    ["allows only one add-on in a single-choice category", [[0, 1]], 0.5, ["oat"]],
    ["lets the guest deselect the default add-on", [[0, 0]], 0, []],
    ["calculates exact add-on prices despite rounding errors", [[1, 0]], 1.15, ["whole", "shot"]],
    [
      "truncates add-on prices to whole cents",
      [
        [1, 1],
        [1, 2],
      ],
      2.99,
      ["whole", "gold", "tin"],
    ],
  ])("%s", (_, taps, addOnTotal, selected) => {
    const item = taps.reduce(
      (entry, [category, index]) => toggleAddOn(entry, category, index),
      changeQuantity(open, 1),
    );
    const chosen = item.addOnCategory?.flatMap(({ addons }) => addons?.filter((one) => one.selected) ?? []);
    expect(chosen?.map(({ id }) => id)).toEqual(selected);
    expect(item).toMatchObject({ addOnTotal, totalPrice: 2 * (4 + addOnTotal) });
  });

  it("doesn't select a default add-on that is out of stock", () => {
    const [milk] = latte.addOnCategory.map((category) => ({
      ...category,
      addons: category.addons.map((one) => ({ ...one, active: one.id !== "whole" })),
    }));
    expect(selectedAddOns(toBasketItemWithDefaults({ ...latte, addOnCategory: milk ? [milk] : [] }))).toEqual([]);
  });

  it("ignores order notes that are longer than 140 characters", () => {
    const start = guestOrder(undefined, guestOrderActions.setInitialGuestOrder({ venueId: "V", item: latte }));
    const write = (state: typeof start, value?: string) =>
      guestOrder(state, guestOrderActions.updateNotes({ venueId: "V", itemId: "latte", value }));
    const written = write(start, "x".repeat(140));
    expect(written.V?.latte?.notes).toHaveLength(140);
    expect(write(written, "x".repeat(141))).toBe(written);
    expect(write(written)).toBe(written);
  });

  it("adds an item that is on several menus to the basket only once", () => {
    const menus = [{ items: [latte] }, { items: [latte, { ...latte, id: "tea" }] }];
    const basket = buildBasket({ initialState: { latte: open }, products: menus });
    expect(Object.keys(basket)).toEqual(["latte", "tea"]);
    expect(basket.latte).toBe(open);
    expect(basket.tea).toMatchObject({ quantity: 0, basePrice: 4 });
  });

  it("keeps items that the guest adds to the basket while an order is being sent", () => {
    const entry = (id: string, steps: number) =>
      Array(steps)
        .fill(1)
        .reduce(changeQuantity, { ...open, id });
    const basket = { V: { latte: entry("latte", 0), tea: entry("tea", 0), bun: entry("bun", 2) } };
    const items = [entry("latte", 0), entry("bun", 0)];
    const after = guestOrder(basket, guestOrderActions.resetGuestOrder({ venueId: "V", items }));
    expect(after.V).toEqual({ tea: entry("tea", 0), bun: entry("bun", 1) });
  });

  it("calculates the order total from prices that are numbers or strings", () => {
    expect(orderTotal([{ totalPrice: 10 }, { totalPrice: "2.5" }])).toBe(12.5);
    expect(orderTotal()).toBe(0);
  });
});

describe("venues", () => {
  const records = [
    {
      id: "CAFE",
      name: "Café",
      path: "",
      root: "",
      type: "venues",
      data: {
        menus: [
          {
            id: "day",
            startTime: "08:00",
            endTime: "11:00",
            items: [
              { ...latte, price: "4" },
              { id: "tea", name: "Tea" },
            ],
          },
        ],
      },
    },
  ] as unknown as VenueRecord[];
  const load = (state?: ReturnType<typeof venues>) =>
    venues(state, venuesActions.fetchOrderingVenueSuccess(structuredClone(records)));
  const toggles = [
    { type: "venue", deptId: "CAFE", active: true },
    { type: "item", id: "latte", active: true },
    { type: "addOn", id: "oat", active: true },
    { type: "service", id: "inRoomOrdering", active: true },
  ];
  const opened = venues(load(), venuesActions.fetchOpenStatusSuccess(toggles));

  it("only offers menu items that the server has made available", () => {
    const [served, tea] = opened.CAFE?.menus[0]?.items ?? [];
    expect([opened.CAFE?.active, served?.active, served?.price, tea?.active, tea?.price]).toEqual([
      true,
      true,
      4,
      false,
      0,
    ]);
    expect(served?.addOnCategory?.[0]).toMatchObject({ active: false, addons: [{ active: false }, { active: true }] });
    expect(opened.inRoomOrdering).toMatchObject({ active: true });
  });

  it("doesn't close open venues when a response contains no changes", () => {
    expect(load(opened)).toBe(opened);
    expect(venues(opened, venuesActions.fetchOpenStatusSuccess(toggles))).toBe(opened);
    const none = venues(undefined, { type: "" });
    expect(venues(none, venuesActions.fetchOrderingVenueSuccess([]))).toBe(none);
  });

  it("doesn't close open venues because a menu item has no id", () => {
    let count = 0;
    const incomplete = structuredClone(records);
    incomplete[0]?.data.menus?.[0]?.items?.push({ name: "New tea" });
    const loadIncomplete = (state?: ReturnType<typeof venues>) =>
      venues(
        state,
        venuesActions.fetchOrderingVenueSuccess(addMissingItemIds(incomplete, () => `generated-${count++}`)),
      );
    const stored = venues(loadIncomplete(), venuesActions.fetchOpenStatusSuccess(toggles));
    expect(loadIncomplete(stored)).toBe(stored);
  });

  it("loads a ship's services again when the guest returns from another ship", () => {
    vi.useFakeTimers();
    const getContentJson = vi.fn((_path: string) => of({ results: [] }));
    const anchorSearch = ({ type, query }: AnchorSearchQuery) => `${type} ${query?.split(",")[0]}`;
    const { dispatch, setState } = createEpicTestStore(epics, { anchorSearch, getContentJson });
    for (const code of ["QP", "QS", "QP"]) {
      setState((state) => ({ ...state, ship: { ...state.ship, code } }));
      dispatch(updateActiveShip({ code }));
      vi.advanceTimersByTime(1000);
    }
    vi.useRealTimers();
    const searches = getContentJson.mock.calls.map(([path]) => path).filter((path) => path.startsWith("atYourService"));
    expect(searches).toEqual(["qp", "qs", "qp"].map((code) => `atYourService id:${code}`));
  });

  it("keeps waiting for the open status after the amenities have loaded", () => {
    const { dispatch, getState, setState } = createEpicTestStore(
      epics,
      { anchorSearch: () => "", getContentJson: () => of({ results: [] }), getJson: () => NEVER },
      (state, action) => ({ ...state, app: { ...state.app, waiting: slices.app.waiting(state.app.waiting, action) } }),
    );
    setState((state) => ({ ...state, app: { ...state.app, network: "SHIP" } }));
    dispatch(venuesActions.fetchOpenStatus());
    dispatch(updateActiveShip({ code: "QP" }));
    expect(getState().app.waiting).toEqual([venuesActions.fetchOpenStatus.type]);
  });

  it("retries the request that checks which venues are open", async () => {
    vi.useFakeTimers();
    const responses = [throwError(() => new Error("lost")), of(toggles)];
    const getJson = vi.fn(() => defer(() => responses.shift() ?? NEVER));
    const { dispatch, emitted, setState } = createEpicTestStore(epics, {
      anchorSearch: () => "",
      getContentJson: () => NEVER,
      getJson,
    });
    setState((state) => ({ ...state, app: { ...state.app, network: "SHIP" } }));
    dispatch(fetchOrderingStatus());
    await vi.advanceTimersByTimeAsync(6000);
    expect(emitted.map(([, action]) => action)).toContainEqual(venuesActions.fetchOpenStatusSuccess(toggles));
    setState((state) => ({ ...state, app: { ...state.app, ordering: { ...state.app.ordering, venues: opened } } }));
    dispatch(fetchOrderingStatus());
    await vi.advanceTimersByTimeAsync(6000);
    vi.useRealTimers();
    expect(getJson).toHaveBeenCalledTimes(2);
  });
});

test.each<[string, values: [delivery?: object, pickup?: object, service?: object], request: string, items: object[]]>([
  [
    "delivered",
    [{ Towels: true, Robe: true, Ice: false, Towelsquantity: "2", Dr: { Pepper: true, Pepperquantity: "3" } }],
    "Delivery:\nTowels: 2, Robe: 1, Dr.Pepper: 3\n\n",
    [
      { name: "Towels", quantity: "2" },
      { name: "Robe", quantity: "1" },
      { name: "Dr.Pepper", quantity: "3" },
    ],
  ],
  [
    "picked up",
    [undefined, { Laundry: true, Shoes: true }],
    "Pick up:\nLaundry, Shoes",
    [
      { name: "Laundry", quantity: 1 },
      { name: "Shoes", quantity: 1 },
    ],
  ],
  [
    "completed",
    [undefined, undefined, { "Fix a lamp": true }],
    "Service Request:\nFix a lamp",
    [{ name: "Fix a lamp", quantity: 1 }],
  ],
])(
  "formats an in-room order so that it can be parsed again (order type: %s)",
  (orderType, [delivery, pickup, service], request, items) => {
    expect(amenityOrderSummary(delivery as never, pickup as never, service as never, intl)).toBe(request);
    expect(parseServiceRequest(request)).toEqual({ orderType, items });
  },
);

test("leaves out selected amenities that are no longer offered", () => {
  const values = { Towels: true, Towelsquantity: "2", Robe: true, Ice: false, Dr: { Pepper: true } };
  const offered = ["Towels", "Ice", "Dr.Pepper"].map((name) => ({ name }));
  expect(keepOfferedAmenities(values, offered)).toEqual({
    Towels: true,
    Towelsquantity: 2,
    "Dr.Pepper": true,
    "Dr.Pepperquantity": 1,
  });
});

test("lists venue orders and in-room orders together, newest first", () => {
  const cafe = { name: "marrivel CAFÉ", location: "Deck 5", images: { venue: "cafe.svg" } } as Restaurant;
  const order = (id: string, deptId: string, created: string, statusDesc: string, modified = created) => ({
    id,
    deptId,
    created,
    modified,
    statusDesc,
    items: [],
  });
  const request = (serviceOrderId: string, serviceRequest: string, statusDescription: string, dateCreated: string) => ({
    serviceOrderId,
    serviceRequest,
    statusDescription,
    statusCode: "",
    dateCreated,
    dateModified: dateCreated,
  });
  const entries = getOrderEntries(
    {
      restaurants: { CAFE: cafe },
      venueOrders: [
        order("1", "cafe", "2026-03-10T10:00:00Z", "READY"),
        order("2", "gone", "2026-03-10T10:01:00Z", "READY"),
        order("3", "CAFE", "2026-03-10T08:00:00Z", "COMPLETE", "2026-03-10T09:00:00Z"),
      ],
      serviceOrders: [
        // The ship may leave out all fields except the id.
        { serviceOrderId: 6 },
        request("4", "Delivery:\nRobe: 1\n\n", "Closed", "2026-03-10T11:00:00Z"),
        request("5", "Service Request:\nFix a lamp", "Closed", "2026-03-10T07:00:00Z"),
      ],
      config: { content: [{ name: "In Room Amenities", items: [{ image: { src: "suite.svg" } }] }] },
    },
    intl,
  );
  expect(entries.map(({ id, deptName, image, statusInfo }) => [id, deptName, image.src, statusInfo.text])).toEqual([
    ["4", "In Room Ordering", "suite.svg", "This order has been delivered."],
    ["1", "Marrivel Café", "cafe.svg", expect.stringContaining("toward marrivel CAFÉ on Deck 5")],
    ["3", "Marrivel Café", "cafe.svg", "This order has been picked up."],
    ["5", "In Room Ordering", "suite.svg", "This order has been completed."],
    ["6", "In Room Ordering", "suite.svg", "Thank you for your order."],
  ]);
  const currentAt = (time: string) =>
    entries.filter((entry) => isCurrentOrder(entry, Date.parse(time))).map(({ id }) => id);
  expect(currentAt("2026-03-10T09:59:00Z")).toEqual(["1", "3", "6"]);
  expect(currentAt("2026-03-10T10:01:00Z")).toEqual(["1", "6"]);
});

describe("orders", () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  const lost = { message: "Failed to fetch" };
  const rejection = { message: "Closed", status: 409, data: { secondaryStatusCode: "CM-7008" } };
  const createOrder = (id: number) => ({ id, deptId: "Cafe", items: [{ name: "Latte", quantity: 2 }] });
  const latteFromBefore = createOrder(1);

  /**
   * Sends the same order several times. After each attempt, the guest navigates to `pathname`. When a list of responses
   * runs out, its last response is repeated.
   */
  async function sendOrders(times: number, responses: { create: unknown[]; orders?: unknown[] }, pathname = "/order") {
    const requestCounts = { create: 0, orders: 0 };
    const respondTo = (what: "create" | "orders") => () => {
      const list = responses[what] ?? [[latteFromBefore]];
      const response = list[Math.min(requestCounts[what]++, list.length - 1)];
      const response$ = of(response).pipe(delay(100));
      return response === lost || response === rejection
        ? response$.pipe(mergeMap(() => throwError(() => response)))
        : response$;
    };
    const { dispatch, emitted, setState } = createEpicTestStore(
      epics,
      { postJson: respondTo("create"), getJson: respondTo("orders") },
      (state, action) => ({
        ...state,
        app: {
          ...state.app,
          ordering: {
            ...state.app.ordering,
            orders: orders(state.app.ordering.orders, action),
            unanswered: unanswered(state.app.ordering.unanswered, action),
          },
        },
      }),
    );
    setState(
      (state) =>
        ({
          ...state,
          account: { ...state.account, user: { ...state.account.user, principal: "7", party: [{ userID: "7" }] } },
          app: { ...state.app, ordering: { ...state.app.ordering, orders: [latteFromBefore] } },
        }) as unknown as RootState,
    );
    const goTo = (page: string) =>
      setState((state) => ({ ...state, router: { location: { pathname: page } } }) as unknown as RootState);
    const order = { items: [{ id: "latte", name: "Latte", quantity: 2 }], totalPrice: 8 };
    for (let count = 0; count < times; count++) {
      goTo("/order");
      dispatch(venueCreateOrder({ deptId: "CAFE" }, order, "/order/confirmation"));
      goTo(pathname);
      await vi.advanceTimersByTimeAsync(30_000);
    }
    const outcomes = emitted.flatMap<unknown>(([, action]) => {
      if (venueCreateOrderSuccess.match(action)) return [(action.payload.response as { id: number }).id];
      return orderErrorActions.saveError.match(action) ? ["failed"] : [];
    });
    return { outcomes, sent: requestCounts.create, types: emitted.map(([, { type }]) => type) };
  }

  test.each<[string, taps: number, responses: Parameters<typeof sendOrders>[1], outcomes: unknown[], sent: number]>([
    ["is confirmed by the ship's response", 1, { create: [createOrder(2)] }, [2], 1],
    [
      "is confirmed if the response is lost but the ship has the order",
      1,
      { create: [lost], orders: [[latteFromBefore, createOrder(2)]] },
      [2],
      1,
    ],
    [
      "is sent again on a second tap if the ship doesn't have the order",
      2,
      { create: [lost, createOrder(2)] },
      ["failed", 2],
      2,
    ],
    [
      "isn't sent again on a second tap if the ship has the order",
      2,
      { create: [lost], orders: [...Array(6).fill(lost), [latteFromBefore, createOrder(2)]] },
      ["failed", 2],
      1,
    ],
    [
      "is sent again after the guest has picked up the first one",
      2,
      {
        create: [lost, createOrder(3)],
        orders: [...Array(6).fill(lost), [latteFromBefore, { ...createOrder(2), statusDesc: "COMPLETE" }]],
      },
      ["failed", 3],
      2,
    ],
    [
      "isn't sent again if the app can't load the guest's orders",
      2,
      { create: [lost], orders: [lost] },
      ["failed", "failed"],
      1,
    ],
    [
      "is sent again on a second tap if the guest has no orders yet",
      2,
      { create: [lost, createOrder(2)], orders: [204] },
      ["failed", 2],
      2,
    ],
    [
      "fails if its response is lost and the ship only has earlier orders",
      2,
      { create: [createOrder(2), lost], orders: [[latteFromBefore, createOrder(2)]] },
      [2, "failed"],
      2,
    ],
    [
      "is sent again on a second tap if the ship rejected the first attempt",
      2,
      { create: [rejection, createOrder(2)], orders: [lost] },
      ["failed", 2],
      2,
    ],
  ])("an order %s", async (_, taps, responses, outcomes, sent) => {
    expect(await sendOrders(taps, responses)).toMatchObject({ outcomes, sent });
  });

  test.each([
    ["opens the confirmation page", createOrder(2), "/order", "@@router/CALL_HISTORY_METHOD"],
    ["shows a toast if the guest has left the page", createOrder(2), "/spa", "OPEN_SUCCESS_TOAST_MESSAGE"],
    [
      "shows an error toast if the ship rejects it after the guest has left the page",
      rejection,
      "/spa",
      "OPEN_ERROR_TOAST_MESSAGE",
    ],
  ])("an order %s", async (_, response, pathname, expected) => {
    const { types } = await sendOrders(1, { create: [response] }, pathname);
    expect(types.filter((type) => /router|TOAST/.test(type))).toEqual([expected]);
  });
});

import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { keepPreviousIfEqual } from "#core/keepPreviousIfEqual";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import { type TilePageRecord, toTilePage } from "#state/rules/content";
import type { SliceReducers } from "#state/SliceReducers";
import type { HomepageConfig } from "#state/types/content";
import type { Amenity, BasketItem, MenuItem, VenueOrder } from "#state/types/venues";
import { fetchAtYourServiceConfigSuccess, updateOrderStatus, venueCreateOrderSuccess } from "./actions";
import {
  type Basket,
  changeQuantity,
  MAX_NOTES_LENGTH,
  toBasketItemWithDefaults,
  toggleAddOn,
  updateTotalPrice,
} from "./venues/basket";
import {
  type AvailabilityToggle,
  applyAvailabilityToggles,
  haveSameVenueContent,
  toVenue,
  type VenueRecord,
} from "./venues/venueRules";

const initial = initialState.app.ordering;

// `AtYourServicePage` loads the data again whenever this object changes. If the response contains no changes, keep the
// stored object. Otherwise, the page would send requests in an endless loop.
const atYourServiceConfigReducer = createReducerForAction(
  fetchAtYourServiceConfigSuccess,
  initialState.app.atYourServiceConfig,
  (stored, { payload }) => {
    const page = (payload as TilePageRecord[]).filter(({ data }) => data.active).at(-1);
    return keepPreviousIfEqual<HomepageConfig>(stored, page ? toTilePage(page) : {});
  },
);

const venues = createSlice({
  name: "venues",
  initialState: initial.venues,
  reducers: {
    fetchOrderingVenueSuccess: (stored, { payload }: PayloadAction<VenueRecord[]>) => {
      const fetchedVenues = Object.fromEntries(payload.map((record) => [record.id, toVenue(record)]));
      return haveSameVenueContent(stored, fetchedVenues) ? stored : fetchedVenues;
    },
    fetchOpenStatusSuccess: (stored, { payload }: PayloadAction<AvailabilityToggle[]>) =>
      keepPreviousIfEqual(stored, applyAvailabilityToggles(stored, payload)),
  },
});
export const venuesActions = {
  ...venues.actions,
  /** Dispatched to load the open status of the venues and their items. */
  fetchOpenStatus: createAction("venues/fetchOpenStatus"),
};

const ordersSlice = createSlice({
  name: "fetchOrders",
  initialState: initial.orders,
  reducers: { fetchOrdersSuccess: (_, { payload }: PayloadAction<VenueOrder[]>) => payload },
  extraReducers: (builder) =>
    // Store the new order, even if the list of orders can't be loaded again. If the response to a later order is lost,
    // the app looks for an order that isn't stored yet. Otherwise, it would find this one and confirm the later order.
    builder.addCase(venueCreateOrderSuccess, (orders, { payload: { response } }) => {
      orders.push({ id: response.id });
    }),
});
export const { fetchOrdersSuccess } = ordersSlice.actions;
/** Dispatched to load the guest's orders from the venues. */
export const fetchOrdersAction = createAction("FETCH_ORDERS");

type OrderLine = Pick<BasketItem, "id" | "quantity">;
interface BasketItemRef {
  venueId: string;
  itemId: string;
}
/**
 * The guest's baskets, by venue. In the names below, "cart" and "guest order" also mean a basket. An item in a basket
 * belongs to the order only if `addedToOrder` is true.
 */
const guestOrder = createSlice({
  name: "guestOrder",
  initialState: initial.guestOrder,
  reducers: {
    /** Replaces the basket of a venue. */
    setCart: (state, { payload }: PayloadAction<{ venueId: string; basket: Basket }>) => {
      state[payload.venueId] = payload.basket;
    },
    /**
     * Removes the ordered items from the basket. Items that were added while the order was being sent stay for the next
     * order.
     */
    resetGuestOrder: (state, { payload }: PayloadAction<{ venueId: string; items: readonly OrderLine[] }>) => {
      const basket = state[payload.venueId] ?? {};
      for (const ordered of payload.items) {
        const entry = basket[ordered.id];
        const quantity = (entry?.quantity ?? 0) - ordered.quantity;
        if (entry && quantity > 0) basket[entry.id] = updateTotalPrice({ ...entry, quantity });
        else delete basket[ordered.id];
      }
    },
    /** Puts an item into the basket when the guest opens its page. The item isn't part of the order yet. */
    setInitialGuestOrder: (state, { payload }: PayloadAction<{ venueId: string; item: MenuItem }>) => {
      const { venueId, item } = payload;
      state[venueId] = { ...state[venueId], [item.id]: toBasketItemWithDefaults(item) };
    },
    /** Sets the quantity to 0 for an item that the guest has viewed, but not added to the order. */
    resetInitialGuestOrderQuantity: (state, { payload }: PayloadAction<BasketItemRef>) => {
      const entry = state[payload.venueId]?.[payload.itemId];
      if (entry) entry.quantity = 0;
    },
    /** Raises or lowers an item's quantity by one if `quantity` is 1 or -1. Sets it to 0 if `quantity` is 0. */
    addRemoveItem: (state, { payload }: PayloadAction<{ venueId: string; quantity: number; item: { id: string } }>) => {
      const basket = state[payload.venueId];
      const entry = basket?.[payload.item.id];
      if (basket && entry) basket[entry.id] = changeQuantity(entry, payload.quantity);
    },
    addRemoveAddon: (
      state,
      { payload }: PayloadAction<BasketItemRef & { categoryIndex: number; addOnIndex: number }>,
    ) => {
      const basket = state[payload.venueId];
      const entry = basket?.[payload.itemId];
      if (basket && entry) basket[entry.id] = toggleAddOn(entry, payload.categoryIndex, payload.addOnIndex);
    },
    updateNotes: (state, { payload }: PayloadAction<BasketItemRef & { value?: string }>) => {
      const entry = state[payload.venueId]?.[payload.itemId];
      if (entry && payload.value !== undefined && payload.value.length <= MAX_NOTES_LENGTH) entry.notes = payload.value;
    },
    /** Adds an item in the basket to the order, or removes it from the order. */
    addRemoveToOrder: (state, { payload }: PayloadAction<BasketItemRef>) => {
      const entry = state[payload.venueId]?.[payload.itemId];
      if (entry) entry.addedToOrder = !entry.addedToOrder;
    },
  },
});
export const guestOrderActions = guestOrder.actions;

const orderError = createSlice({
  name: "orderError",
  initialState: initial.orderError,
  reducers: {
    saveError: (_, { payload }: PayloadAction<unknown>) => ({ error: payload }),
    clearError: () => ({ error: {} }),
  },
});
export const orderErrorActions = orderError.actions;

const amenities = createSlice({
  name: "amenities",
  initialState: initial.amenities,
  reducers: {
    updateAmenitiesServiceRequest: (state, { payload }: PayloadAction<Amenity[]>) => ({ ...state, service: payload }),
    updateAmenitiesPickup: (state, { payload }: PayloadAction<Amenity[]>) => ({ ...state, pickup: payload }),
    updateAmenitiesDelivery: (state, { payload }: PayloadAction<Amenity[]>) => ({ ...state, delivery: payload }),
  },
});
export const amenitiesActions = amenities.actions;

const unansweredOrdersSlice = createSlice({
  name: "unansweredOrders",
  initialState: initial.unanswered,
  reducers: {
    orderSent: (state, { payload }: PayloadAction<{ order: string; known: (string | number)[]; since: number }>) => {
      const { order: content, ...mark } = payload;
      state[content] = mark;
    },
    orderAnswered: (state, { payload: content }: PayloadAction<string>) => {
      delete state[content];
    },
  },
});
export const unansweredOrdersActions = unansweredOrdersSlice.actions;

/** Orders for the guest's suite, newest first. The server sends the oldest first. */
const serviceOrdersReducer = createReducerForAction(
  updateOrderStatus,
  initialState.account.ordering,
  (_, { amenities }) => [...amenities].reverse(),
);

export const reducers = {
  account: { ordering: serviceOrdersReducer },
  app: {
    atYourServiceConfig: atYourServiceConfigReducer,
    ordering: {
      amenities: amenities.reducer,
      guestOrder: guestOrder.reducer,
      orderError: orderError.reducer,
      orders: ordersSlice.reducer,
      unanswered: unansweredOrdersSlice.reducer,
      venues: venues.reducer,
    },
  },
} satisfies SliceReducers;

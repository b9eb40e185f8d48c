import { createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { SCHEDULE_FILTERS } from "#core/kinds";
import { getShipNames } from "#core/shipNames";
import { appStart } from "#state/actions/app";
import {
  diningReservationFailure,
  diningReservationSuccessOffship,
  diningReservationSuccessOnship,
} from "#state/actions/dining";
import type { ForceOption } from "#state/actions/ForceOption";
import { makeReservationPending } from "#state/actions/tickets";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { DiningSubmission } from "#state/RootState";
import { diningErrorMessage } from "#state/rules/bookingErrorMessages";
import { type TilePageRecord, toTilePage } from "#state/rules/content";
import type { SliceReducers } from "#state/SliceReducers";
import type { ContentRecord, WineItem } from "#state/types/content";
import type { RestaurantAvailability } from "#state/types/venues";
import {
  getXDiningAvailabilitySuccess,
  populateShipsForRestaurant,
  startDiningReservation,
  updateRestaurantAvailability,
  updateRestaurantAvailabilityPreCruiseSuccess,
} from "./actions";
import {
  parsePreCruiseAvailability,
  parseSeatAvailability,
  parseXDiningAvailability,
} from "./reservation/availability";
import { restaurantsReducer } from "./restaurants/reducers";
import { waitlistReducer } from "./waitlist/reducers";

/** Keeps the tables from the previous response if the new response contains no restaurants. */
const keepPreviousIfEmpty = (previous: RestaurantAvailability[], fetched: RestaurantAvailability[]) =>
  fetched.length ? fetched : previous;

const restaurantAvailability = createReducer(initialState.cruise.restaurantAvailability, (builder) =>
  builder
    .addCase(updateRestaurantAvailability, (previous, { availability }) =>
      keepPreviousIfEmpty(previous, parseSeatAvailability(availability)),
    )
    .addCase(getXDiningAvailabilitySuccess, (previous, { payload }) =>
      keepPreviousIfEmpty(previous, parseXDiningAvailability(payload)),
    )
    .addCase(updateRestaurantAvailabilityPreCruiseSuccess, (previous, { payload: { availability } }) =>
      keepPreviousIfEmpty(previous, Array.isArray(availability) ? parsePreCruiseAvailability(availability) : []),
    ),
);

const shipsForRestaurant = createReducerForAction(
  populateShipsForRestaurant,
  initialState.cruise.shipsForRestaurant,
  (state, { restaurant, data }) => {
    if (!Array.isArray(data)) return;
    state[restaurant] = getShipNames(data);
  },
);

type Dining = typeof initialState.app.dining;
const updateLastReservation = (state: Dining, changes: DiningSubmission) => {
  state.lastReservationSubmission = { ...state.lastReservationSubmission, ...changes };
};
/** The guest's latest table reservation, for analytics, and the error messages for failed reservations. */
const dining = createReducer(initialState.app.dining, (builder) =>
  builder
    .addCase(appStart, () => initialState.app.dining)
    .addCase(startDiningReservation, (state, { type: _, ...submission }) => {
      state.lastReservationSubmission = submission;
    })
    .addCase(diningReservationSuccessOnship, (state, { mealPeriod }) =>
      updateLastReservation(state, { succeeded: true, pending: false, mealPeriod }),
    )
    .addCase(diningReservationSuccessOffship, (state, { mealPeriod, restaurantCode }) =>
      updateLastReservation(state, { pending: false, mealPeriod, restaurantCode }),
    )
    .addCase(makeReservationPending, (state, { reservationTicket }) => {
      if (reservationTicket.type === SCHEDULE_FILTERS.DINING) updateLastReservation(state, { pending: true });
    })
    .addCase(diningReservationFailure, (state, { error }) => {
      updateLastReservation(state, { succeeded: false, pending: false });
      state.errors.push(diningErrorMessage(error));
    }),
);

const diningAndDrinks = createSlice({
  name: "diningAndDrinks",
  initialState: initialState.app.diningAndDrinks,
  reducers: {
    fetchDiningAndDrinksSuccess(_, { payload }: PayloadAction<TilePageRecord[]>) {
      const page = payload.filter(({ data }) => data.active !== false).at(-1);
      return page ? toTilePage(page) : {};
    },
  },
});
export const diningAndDrinksActions = {
  ...diningAndDrinks.actions,
  fetchDiningAndDrinks: createAction<ForceOption>("diningAndDrinks/fetchDiningAndDrinks"),
};

type WineRecord = ContentRecord<Omit<WineItem, "id" | "name" | "image"> & { image?: FileRef; imageAltText?: string }>;
function toWineItem({ id, name, data, files }: WineRecord): WineItem {
  const { category, description, maxQuantity, price, wineType, wineFamily, wineLocation, imageAltText } = data;
  const file = resolveFileRef(data, "image", files);
  return {
    category,
    description,
    id,
    maxQuantity,
    name,
    price,
    wineType,
    wineFamily,
    wineLocation,
    ...(file && { image: { alt: imageAltText, src: file.path } }),
  };
}
const winelist = createSlice({
  name: "winelist",
  initialState: initialState.app.winelist,
  reducers: { updateWineList: (_, { payload }: PayloadAction<WineRecord[]>) => payload.map(toWineItem) },
});
export const wineListActions = winelist.actions;

export const reducers = {
  account: { waitlist: waitlistReducer },
  app: { dining, diningAndDrinks: diningAndDrinks.reducer, winelist: winelist.reducer },
  cruise: { restaurants: restaurantsReducer, restaurantAvailability, shipsForRestaurant },
} satisfies SliceReducers;

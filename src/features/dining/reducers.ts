import { createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { type FileRef, resolveFileRef } from "#core/contentFiles";
import { SCHEDULE_FILTERS } from "#core/kinds";
import { shipNamesOf } from "#core/shipNames";
import { appStart } from "#state/actions/app";
import {
  diningReservationFailure,
  diningReservationSuccessOffship,
  diningReservationSuccessOnship,
} from "#state/actions/dining";
import type { Force } from "#state/actions/Force";
import { makeReservationPending } from "#state/actions/tickets";
import { initialState } from "#state/initialState";
import type { DiningSubmission } from "#state/RootState";
import { reduceOn } from "#state/reduceOn";
import { diningErrorMessage } from "#state/rules/bookingRefusals";
import { type TilePageRecord, toTilePage } from "#state/rules/content";
import type { Slices } from "#state/Slices";
import type { ContentRecord, WineItem } from "#state/shapes/content";
import type { RestaurantAvailability } from "#state/shapes/venues";
import {
  getXDiningAvailabilitySuccess,
  populateShipsForRestaurant,
  startDiningReservation,
  updateRestaurantAvailability,
  updateRestaurantAvailabilityPreCruiseSuccess,
} from "./actions";
import { fromCatalog, fromShop, fromXDining } from "./model/availability";
import { restaurantsReducer } from "./restaurants";
import { waitlistReducer } from "./waitlist/waitlistSlice";

/** An answer without restaurants says nothing of the tables. */
const orFormer = (former: RestaurantAvailability[], answered: RestaurantAvailability[]) =>
  answered.length ? answered : former;

const restaurantAvailability = createReducer(initialState.cruise.restaurantAvailability, (builder) =>
  builder
    .addCase(updateRestaurantAvailability, (former, { availability }) => orFormer(former, fromCatalog(availability)))
    .addCase(getXDiningAvailabilitySuccess, (former, { payload }) => orFormer(former, fromXDining(payload)))
    .addCase(updateRestaurantAvailabilityPreCruiseSuccess, (former, { payload: { availability } }) =>
      orFormer(former, Array.isArray(availability) ? fromShop(availability) : []),
    ),
);

const shipsForRestaurant = reduceOn(
  populateShipsForRestaurant,
  initialState.cruise.shipsForRestaurant,
  (state, { restaurant, data }) => {
    if (!Array.isArray(data)) return;
    state[restaurant] = shipNamesOf(data);
  },
);

type Dining = typeof initialState.app.dining;
const decide = (state: Dining, decision: DiningSubmission) => {
  state.lastReservationSubmission = { ...state.lastReservationSubmission, ...decision };
};
/** What has become of the last reservation. */
const dining = createReducer(initialState.app.dining, (builder) =>
  builder
    .addCase(appStart, () => initialState.app.dining)
    .addCase(startDiningReservation, (state, { type: _, ...submission }) => {
      state.lastReservationSubmission = submission;
    })
    .addCase(diningReservationSuccessOnship, (state, { mealPeriod }) =>
      decide(state, { succeeded: true, pending: false, mealPeriod }),
    )
    .addCase(diningReservationSuccessOffship, (state, { mealPeriod, restaurantCode }) =>
      decide(state, { pending: false, mealPeriod, restaurantCode }),
    )
    .addCase(makeReservationPending, (state, { reservationTicket }) => {
      if (reservationTicket.type === SCHEDULE_FILTERS.DINING) decide(state, { pending: true });
    })
    .addCase(diningReservationFailure, (state, { error }) => {
      decide(state, { succeeded: false, pending: false });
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
  fetchDiningAndDrinks: createAction<Force>("diningAndDrinks/fetchDiningAndDrinks"),
};

type WineRecord = ContentRecord<Omit<WineItem, "id" | "name" | "image"> & { image?: FileRef; imageAltText?: string }>;
function toWine({ id, name, data, files }: WineRecord): WineItem {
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
  reducers: { updateWineList: (_, { payload }: PayloadAction<WineRecord[]>) => payload.map(toWine) },
});
export const wineListActions = winelist.actions;

export const reducers = {
  account: { waitlist: waitlistReducer },
  app: { dining, diningAndDrinks: diningAndDrinks.reducer, winelist: winelist.reducer },
  cruise: { restaurants: restaurantsReducer, restaurantAvailability, shipsForRestaurant },
} satisfies Slices;

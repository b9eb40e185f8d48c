import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { shipNameForCode } from "#core/shipNames";
import { populateShipsForRestaurant } from "../actions/dining";
import { refreshAllEventsSuccess } from "../actions/events";
import { initialState } from "../initialState";
import { reduceOn } from "../reduceOn";
import type { Slices } from "../Slices";
import type { CruiseEvent } from "../shapes/ship";

const initial = initialState.cruise;

const allCruiseEvents = reduceOn(refreshAllEventsSuccess, initial.allCruiseEvents, (_, { events }) => events);

const eventActivities = createSlice({
  name: "eventActivities",
  initialState: initial.eventActivities,
  reducers: {
    refreshEventsSuccess: (_, { payload }: PayloadAction<CruiseEvent[]>) => payload,
    reset: () => [],
  },
});
export const eventActivitiesActions = eventActivities.actions;

const shipsForRestaurant = reduceOn(
  populateShipsForRestaurant,
  initial.shipsForRestaurant,
  (state, { restaurant, data }) => {
    if (!Array.isArray(data)) return;
    const names = data.map(({ name }) => shipNameForCode(name)).filter((name) => name !== undefined);
    state[restaurant] = [...new Set(names)].sort();
  },
);

export const cruise = {
  allCruiseEvents,
  eventActivities: eventActivities.reducer,
  shipsForRestaurant,
} satisfies Slices["cruise"];

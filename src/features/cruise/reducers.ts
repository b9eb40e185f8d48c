import { createAction, createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { ForceOption } from "#state/actions/ForceOption";
import {
  setSelectedDate,
  shipTimeActions,
  toggleItinerary,
  toggleItineraryView,
  updateAppItinerary,
} from "#state/actions/ship";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import { getShipLocalMillis } from "#state/rules/sailing";
import type { SliceReducers } from "#state/SliceReducers";
import type { BookingVoyageGuest } from "#state/types/account";
import type { ContentRecord, ContentResults, GuestAction } from "#state/types/content";
import type { BookingItinerarySummary, PortEntry } from "#state/types/ship";
import { fetchDresscodeSuccess, fetchHomepageConfigSuccess, updateCruiseItinerary, updateHomeTiles } from "./actions";
import {
  type ClassicHomeRecord,
  type HomeTileRecord,
  mapClassicHomepageConfigs,
  mapHomeTiles,
} from "./home/homeContent";
import { homepageReducer } from "./home/reducers";

const { account, app, cruise } = initialState;

const bookingVoyage = createSlice({
  name: "bookingVoyage",
  initialState: account.bookingVoyage,
  reducers: {
    fetchBookingVoyageActionSuccess: (state, { payload }: PayloadAction<BookingVoyageGuest[]>) =>
      Array.isArray(payload) ? payload : state,
  },
});

export const { fetchBookingVoyageActionSuccess } = bookingVoyage.actions;

const itinerary = createReducerForAction(updateCruiseItinerary, cruise.itinerary, (_, action) => action.itinerary);

const bookingItineraries = createSlice({
  name: "bookingItineraries",
  initialState: cruise.bookingItineraries,
  reducers: {
    fetchBookingItinerarySuccess(state, action: PayloadAction<BookingItinerarySummary & { bookingNumber: string }>) {
      const { bookingNumber, ...summary } = action.payload;
      state[bookingNumber] = summary;
    },
    reset: () => cruise.bookingItineraries,
  },
});
export const bookingItinerariesActions = bookingItineraries.actions;

const ports = createSlice({
  name: "ports",
  initialState: cruise.ports,
  reducers: {
    portsDataSuccess(state, { payload: { results, query = "" } }: PayloadAction<ContentResults>) {
      const found = results[0] as PortEntry | undefined;
      // If the service doesn't know the port, store it without data so that it isn't requested again.
      const port = found?.data ? found : { id: query.slice(query.indexOf(":") + 1), data: {} };
      const knownIndex = state.findIndex(({ id }) => id === port.id);
      if (knownIndex < 0) state.push(port);
      else if (found?.data) state[knownIndex] = port;
    },
    reset: () => cruise.ports,
  },
});
export const portsActions = ports.actions;

/** The guest's selections on the itinerary pages. */
const itineraryViewReducer = createReducer(app.itinerary, (builder) =>
  builder
    .addCase(shipTimeActions.updateShipTime, (state, { payload }) => {
      const now = getShipLocalMillis(payload);
      if (now !== undefined) state.selectedDate ??= new Date(now).toISOString().slice(0, 10);
    })
    .addCase(toggleItinerary, (state, { toggleIndex }) => {
      state.activeToggle = toggleIndex;
    })
    .addCase(setSelectedDate, (state, { date }) => {
      state.selectedDate = date;
    })
    .addCase(updateAppItinerary, (state, { payload }) => {
      state.options = payload;
    })
    .addCase(toggleItineraryView, (state) => {
      state.isDefaultView = !state.isDefaultView;
    }),
);

/** Dispatched when the ship changes, because each ship has its own dress codes. */
export const clearDresscodes = createAction("dresscode/forget");

const dresscode = createReducer(app.dresscode, (builder) =>
  builder
    .addCase(fetchDresscodeSuccess, (state, action) => {
      for (const { data } of action.dresscode) {
        if (data.active) state[data.date] = { dresscode: data.dresscodeType, manual: data.manual };
        else delete state[data.date];
      }
    })
    .addCase(clearDresscodes, () => ({})),
);

const homepageConfig = createReducerForAction(fetchHomepageConfigSuccess, app.homepageConfig, (state, { config }) =>
  mapClassicHomepageConfigs(state, config as ClassicHomeRecord[]),
);

const homeTiles = createReducerForAction(updateHomeTiles, app.homeTiles, (_, { tiles }) =>
  mapHomeTiles(tiles as HomeTileRecord[]),
);

export type GuestActionRecord = ContentRecord<{ state: string; actions?: GuestAction[] }>;

const guestAction = createSlice({
  name: "guestAction",
  initialState: app.guestActionConfig.guestAction,
  reducers: {
    fetchGuestActionsSuccess(state, { payload }: PayloadAction<GuestActionRecord[]>) {
      for (const { id, data } of payload) {
        state[data.state] = { ...state[data.state], [id]: data.actions ?? [] };
      }
    },
  },
});
export const guestActionActions = {
  ...guestAction.actions,
  fetchGuestAction: createAction<ForceOption>("guestAction/fetchGuestAction"),
};

export const reducers = {
  account: { bookingVoyage: bookingVoyage.reducer },
  app: {
    dresscode,
    guestActionConfig: { guestAction: guestAction.reducer },
    homepage: homepageReducer,
    homepageConfig,
    homeTiles,
    itinerary: itineraryViewReducer,
  },
  cruise: { bookingItineraries: bookingItineraries.reducer, itinerary, ports: ports.reducer },
} satisfies SliceReducers;

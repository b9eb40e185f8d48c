import { createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { evaluateFeatureFlags } from "#core/featureFlags/evaluateFeatureFlags";
import { updateMissingBookingResults } from "../actions/account";
import {
  appResume,
  appStart,
  locationChanged,
  resetStateOnVersionChange,
  updateAccountPath,
  updateVersion,
} from "../actions/app";
import { mainContentError } from "../actions/errors";
import { setSelectedShorexIndex } from "../actions/excursions";
import { loadFeatureFlagsPathSuccess, loadFeatureFlagsSuccess, updateFeatureFlag } from "../actions/featureFlags";
import { updateNetworkState } from "../actions/network";
import { setIterableConfig } from "../actions/notifications";
import { purchaseOutcomeKnown, purchaseSent, saveGatewayInformation } from "../actions/purchases";
import {
  clearScrollToIndex,
  pullRefreshAddCallback,
  pullRefreshRemoveCallback,
  setPageTitle,
  setScrollToIndex,
} from "../actions/screen";
import { refreshShip, setSelectedDate } from "../actions/ship";
import { doneWaitingFor, startWaitingFor } from "../actions/waiting";
import { createReducerForAction } from "../createReducerForAction";
import { initialState } from "../initialState";
import type { SliceReducers } from "../SliceReducers";
import { guidedFeaturesReducer } from "./guidedFeatures";
import { instantCreditReducers } from "./instantCredit";
import { modalsReducer } from "./modals";

const initial = initialState.app;

const accountPath = createReducerForAction(updateAccountPath, initial.accountPath, (_, { path }) => path);
const rawFeatureFlags = createReducerForAction(
  loadFeatureFlagsSuccess,
  initial.rawFeatureFlags,
  (_, action) => action.featureFlags,
);
const lastVersion = createReducerForAction(updateVersion, initial.lastVersion, (_, { version }) => version);
const network = createReducerForAction(updateNetworkState, initial.network, (_, { payload }) => payload);
const pageTitle = createReducerForAction(setPageTitle, initial.pageTitle, (_, { payload }) => payload ?? "");
const selectedIndex = createReducerForAction(
  setSelectedShorexIndex,
  initial.shorex.selectedIndex,
  (_, { index }) => index,
);

const errors = createReducer(initial.errors, (builder) =>
  builder
    .addCase(mainContentError, () => ({ mainContentError: true }))
    // `appStart` follows only after the first requests. Until then, the header would show the log-out link of the last
    // session's error page instead of the back link.
    .addCase(resetStateOnVersionChange, () => initial.errors)
    .addCase(appStart, () => initial.errors)
    .addCase(locationChanged, () => initial.errors)
    .addCase(refreshShip, () => initial.errors),
);

const purchasing = createReducer(initial.purchasing, (builder) =>
  builder
    .addCase(saveGatewayInformation, (state, { info }) => ({ ...state, info }))
    .addCase(purchaseSent, ({ inDoubt }, { payload: { name, ...purchase } }) => {
      inDoubt[name] = purchase;
    })
    .addCase(purchaseOutcomeKnown, ({ inDoubt }, { payload }) => {
      delete inDoubt[payload];
    }),
);

const featureFlags = createReducer(initial.featureFlags, (builder) =>
  builder
    .addCase(loadFeatureFlagsSuccess, (_, action) => evaluateFeatureFlags(action))
    .addCase(updateFeatureFlag, (state, { featureFlag, value }) => ({ ...state, [featureFlag]: value })),
);

const flagFilePath = createReducerForAction(loadFeatureFlagsPathSuccess, initial.flagFilePath, (state, action) => {
  const [file] = Object.values(action.featureFlags?.results?.[0]?.files ?? {});
  if (!file?.path) return state;
  return file.path.startsWith("/") ? file.path : `/anchor/api/${file.path}`;
});

const labels = createSlice({
  name: "labels",
  initialState: initial.labels,
  reducers: {
    fetchLabelsSuccess: (state, { payload }: PayloadAction<Record<string, string>>) => ({ ...state, ...payload }),
    reset: () => ({}),
  },
});
export const labelsActions = labels.actions;

const layout = createSlice({
  name: "layout",
  initialState: initial.layout,
  reducers: {
    setHeaderVisibility: (state, { payload }: PayloadAction<boolean>) => {
      state.headerVisible = payload;
    },
    setFooterVisibility: (state, { payload }: PayloadAction<boolean>) => {
      state.footerVisible = payload;
    },
    resetLayout: () => initial.layout,
  },
});
export const layoutActions = layout.actions;

const missingBookings = createReducerForAction(
  updateMissingBookingResults,
  initial.missingBookings,
  (_, { results }) => ({
    results,
  }),
);

const pullRefresh = createReducer(initial.pullRefresh, (builder) =>
  builder
    .addCase(pullRefreshAddCallback, (state, { id, callback }) =>
      typeof callback === "function" ? { ...state, [id]: callback } : state,
    )
    .addCase(pullRefreshRemoveCallback, () => ({})),
);

/** For each list, the index of the row to scroll to when the guest returns to its screen. */
const scrollToIndex = createReducer(initial.scrollToIndex, (builder) =>
  builder
    .addCase(appStart, () => ({}))
    .addCase(appResume, () => ({}))
    // The lists show different rows for each day.
    .addCase(setSelectedDate, () => ({}))
    .addCase(clearScrollToIndex, (state, { key }) => {
      delete state[key];
    })
    .addCase(setScrollToIndex, (state, { key, index }) => {
      if (key) state[key] = Number.isFinite(index) ? Math.max(index, 0) : 0;
    }),
);

const waiting = createReducer(initial.waiting, (builder) =>
  builder
    .addCase(startWaitingFor, (state, { name }) => [...state, name])
    .addCase(doneWaitingFor, (state, { name }) => state.filter((other) => other !== name)),
);

/** Reducer for both `app.iterable` and `iterable`. */
export const iterableConfigReducer = createReducerForAction(setIterableConfig, initial.iterable, (_, { payload }) => ({
  fcmToken: payload.fcmToken,
}));

export const app = {
  accountPath,
  errors,
  featureFlags,
  flagFilePath,
  guidedFeatures: guidedFeaturesReducer,
  iterable: iterableConfigReducer,
  labels: labels.reducer,
  lastVersion,
  layout: layout.reducer,
  missingBookings,
  modals: modalsReducer,
  network,
  pageTitle,
  pullRefresh,
  purchasing,
  rawFeatureFlags,
  scrollToIndex,
  shorex: { selectedIndex },
  vovodivs: instantCreditReducers,
  waiting,
} satisfies SliceReducers["app"];

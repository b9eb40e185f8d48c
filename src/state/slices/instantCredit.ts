import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { initialState } from "../initialState";

const initial = initialState.app.vovodivs;

/** Who came from the card partner's offer goes back to it after signing in, registering or linking a booking. */
const reroute = createSlice({
  name: "app/vovodivs",
  initialState: initial.reroute,
  reducers: {
    setReRouting: (state, { payload }: PayloadAction<boolean>) => ({ ...state, redirect: payload }),
    setOffer: (state, { payload }: PayloadAction<string | null>) => ({ ...state, offer: payload }),
    setRedirect: (_, { payload: { offer, redirect } }: PayloadAction<typeof initial.reroute>) => ({ offer, redirect }),
    reset: () => initial.reroute,
  },
});
export const instantCreditRerouteActions = reroute.actions;

const application = createSlice({
  name: "app/application",
  initialState: initial.application,
  reducers: {
    setError: (state, { payload }: PayloadAction<boolean>) => ({ ...state, error: payload }),
    setRedirectStatus: (state, { payload }: PayloadAction<unknown>) => ({ ...state, redirectStatus: payload }),
    /** The guest's contact data have come, or won't. */
    setFetchedContact: (state, { payload }: PayloadAction<boolean>) => ({ ...state, fetchedContact: payload }),
    reset: () => initial.application,
  },
});
export const instantCreditApplicationActions = application.actions;

const offers = createSlice({
  name: "offers",
  initialState: initial.offers,
  reducers: {
    setOffers: (state, { payload }: PayloadAction<Record<string, unknown>>) => ({ ...state, ...payload }),
    reset: () => initial.offers,
  },
});
export const instantCreditOffersActions = offers.actions;

/** The card partner's offer: `app.vovodivs`. */
export const instantCreditReducers = {
  reroute: reroute.reducer,
  application: application.reducer,
  offers: offers.reducer,
};

import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { initialState } from "../initialState";

const initial = initialState.app.vovodivs;

/**
 * Remembers that the guest came from the card partner's offer. After the guest signs in, registers or links a booking,
 * the app returns to the offer.
 */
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
    /** Dispatched when the request for the guest's contact details has succeeded, failed or been cancelled. */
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

/** Reducers for `app.vovodivs`, the card partner's offer. */
export const instantCreditReducers = {
  reroute: reroute.reducer,
  application: application.reducer,
  offers: offers.reducer,
};

import { createReducer } from "@reduxjs/toolkit";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import { getOlciDataSuccess, olciGuestSelection, resetOlciGuestSelection } from "./actions";
import { securityPhotosReducer } from "./securityPhoto/securityPhotos";

const { account, app } = initialState;

/**
 * Stores the fetched check-in. Saves don't update this state, because the check-in is fetched again after each save. If
 * the booking has no check-in yet, `checkin` is an empty object.
 */
const checkinReducer = createReducerForAction(getOlciDataSuccess, account.olci, (state, { olciData }) => {
  const olci = { ...state, ...olciData };
  return { ...olci, checkin: olci.checkin ?? {} };
});

const guestSelectionReducer = createReducer(app.olci, (builder) =>
  builder
    .addCase(olciGuestSelection, (_, { guestIndex }) => ({ selectedGuest: Number(guestIndex) }))
    .addCase(resetOlciGuestSelection, () => ({ selectedGuest: 0 })),
);

export const reducers = {
  account: { olci: checkinReducer, securityPhotos: securityPhotosReducer },
  app: { olci: guestSelectionReducer },
} satisfies SliceReducers;

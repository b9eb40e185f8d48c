import { createReducer } from "@reduxjs/toolkit";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import { getOlciDataSuccess, olciGuestSelection, resetOlciGuestSelection } from "./actions";
import { securityPhotosReducer } from "./securityPhoto/securityPhotos";

const { account, app } = initialState;

/** Only a fetch changes the record: what was saved comes back with the next one. An answer may have none. */
const checkinReducer = createReducerForAction(getOlciDataSuccess, account.olci, (state, { olciData }) => ({
  checkin: {},
  ...state,
  ...olciData,
}));

const guestSelectionReducer = createReducer(app.olci, (builder) =>
  builder
    .addCase(olciGuestSelection, (_, { guestIndex }) => ({ selectedGuest: Number(guestIndex) }))
    .addCase(resetOlciGuestSelection, () => ({ selectedGuest: 0 })),
);

export const reducers = {
  account: { olci: checkinReducer, securityPhotos: securityPhotosReducer },
  app: { olci: guestSelectionReducer },
} satisfies SliceReducers;

import { createReducer } from "@reduxjs/toolkit";
import { initialState } from "#state/initialState";
import { reduceOn } from "#state/reduceOn";
import type { Slices } from "#state/Slices";
import { getOlciDataSuccess, olciDefaultGuestSelection, olciGuestSelection } from "./actions";
import { securityPhotosReducer } from "./securityPhoto/securityPhotos";

const { account, app } = initialState;

/** Only a fetch changes the record: what was saved comes back with the next one. An answer may have none. */
const record = reduceOn(getOlciDataSuccess, account.olci, (state, { olciData }) => ({
  checkin: {},
  ...state,
  ...olciData,
}));

const selection = createReducer(app.olci, (builder) =>
  builder
    .addCase(olciGuestSelection, (_, { guestIndex }) => ({ selectedGuest: Number(guestIndex) }))
    .addCase(olciDefaultGuestSelection, () => ({ selectedGuest: 0 })),
);

export const reducers = {
  account: { olci: record, securityPhotos: securityPhotosReducer },
  app: { olci: selection },
} satisfies Slices;

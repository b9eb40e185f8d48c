import { createAction, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { Force } from "#state/actions/Force";
import { initialState } from "#state/initialState";
import type { Slices } from "#state/Slices";
import type { BookingVoyageGuest } from "#state/shapes/account";
import { homepageReducer } from "./homepage";

const bookingVoyage = createSlice({
  name: "bookingVoyage",
  initialState: initialState.account.bookingVoyage,
  reducers: {
    fetchBookingVoyageActionSuccess: (_, { payload }: PayloadAction<BookingVoyageGuest[]>) => payload,
  },
});

export const bookingVoyageActions = {
  ...bookingVoyage.actions,
  fetchBookingVoyageAction: createAction<Force>("fetchBookingVoyageAction"),
};

export const reducers = {
  account: { bookingVoyage: bookingVoyage.reducer },
  app: { homepage: homepageReducer },
} satisfies Slices;

import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { initialState } from "#state/initialState";
import type { WaitlistGuest } from "#state/RootState";

/** Guests from other cabins whom the guest has added to the waitlist form. */
const waitlist = createSlice({
  name: "waitlist",
  initialState: initialState.account.waitlist,
  reducers: {
    successGuestValidation(state, { payload }: PayloadAction<WaitlistGuest[] | undefined>) {
      if (!payload) return;
      const known = new Set(state.guests.map(({ userID }) => userID));
      state.guests.push(...payload.filter(({ userID }) => !known.has(userID)));
      state.error = {};
    },
    failedGuestValidation(state, { payload }: PayloadAction<unknown>) {
      state.error = payload;
    },
    cleanError(state) {
      state.error = {};
    },
    removeGuestsByRoom(state, { payload: room }: PayloadAction<string>) {
      state.guests = state.guests.filter(({ cabin }) => (cabin || "Unknown") !== room);
    },
    reset: () => initialState.account.waitlist,
  },
});
export const waitlistActions = waitlist.actions;
export const waitlistReducer = waitlist.reducer;

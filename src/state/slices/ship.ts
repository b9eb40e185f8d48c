import { createReducer, createSlice, type PayloadAction } from "@reduxjs/toolkit";
import { SHIP_NAMES_BY_CODE } from "#core/shipNames";
import { linkBookingSuccess, loginSuccess } from "../actions/account";
import { updateActiveShip } from "../actions/ship";
import { initialState } from "../initialState";
import type { Slices } from "../Slices";
import type { ShipTime } from "../shapes/ship";

const initial = initialState.ship;
/** The cloud's own code: the guest is on no ship. */
const NO_SHIP = "PUBLIC";

const code = createReducer(initial.code, (builder) =>
  builder
    .addCase(updateActiveShip, (state, { shipData }) => (shipData.code === NO_SHIP ? state : shipData.code))
    .addCase(loginSuccess, (state, { user }) => user.shipCode ?? state)
    .addCase(linkBookingSuccess, (state, { response }) => response.shipCode ?? state),
);

const name = createReducer(initial.name, (builder) =>
  builder
    .addCase(updateActiveShip, (state, { shipData }) =>
      shipData.code === NO_SHIP || !shipData.name ? state : shipData.name.replace("/", ""),
    )
    .addCase(loginSuccess, (state, { user }) => (user.shipCode ? (SHIP_NAMES_BY_CODE[user.shipCode] ?? null) : state)),
);

const info = createSlice({
  name: "info",
  initialState: initial.info,
  reducers: {
    updateInfo: (state, { payload }: PayloadAction<Record<string, unknown>>) => ({ ...state, ...payload }),
    reset: () => ({}),
  },
});
export const shipInfoActions = info.actions;

const time = createSlice({
  name: "time",
  initialState: initial.time,
  reducers: {
    updateShipTime: (_, { payload }: PayloadAction<ShipTime>) => payload,
    /** The clock goes on by itself between two answers of the ship. */
    incrementShipTime: (state, { payload }: PayloadAction<number>) => {
      if (state.shipTimeMillis !== undefined) state.shipTimeMillis += payload;
      if (state.deviceTimeMillis !== undefined) state.deviceTimeMillis += payload;
    },
  },
});
export const shipTimeActions = time.actions;

export const ship = { code, name, info: info.reducer, time: time.reducer } satisfies Slices["ship"];

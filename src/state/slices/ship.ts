import { createReducer } from "@reduxjs/toolkit";
import { SHIP_NAMES_BY_CODE } from "#core/shipNames";
import { linkBookingSuccess, loginSuccess } from "../actions/account";
import { shipInfoActions, shipTimeActions, updateActiveShip } from "../actions/ship";
import { initialState } from "../initialState";
import type { Slices } from "../Slices";

const initial = initialState.ship;
/** The cloud's own code: the guest is on no ship. */
const NO_SHIP = "PUBLIC";

const code = createReducer(initial.code, (builder) =>
  builder
    .addCase(updateActiveShip, (state, { shipData }) => (shipData.code === NO_SHIP ? state : shipData.code))
    .addCase(loginSuccess, (state, { user }) => user.shipCode || state)
    .addCase(linkBookingSuccess, (state, { response }) => response.shipCode || state),
);

const name = createReducer(initial.name, (builder) =>
  builder
    .addCase(updateActiveShip, (state, { shipData }) =>
      shipData.code === NO_SHIP || !shipData.name ? state : shipData.name.replace("/", ""),
    )
    .addCase(loginSuccess, (state, { user }) => (user.shipCode ? (SHIP_NAMES_BY_CODE[user.shipCode] ?? null) : state)),
);

const info = createReducer(initial.info, (builder) =>
  builder
    .addCase(shipInfoActions.updateInfo, (state, { payload }) => ({ ...state, ...payload }))
    .addCase(shipInfoActions.reset, () => ({})),
);

const time = createReducer(initial.time, (builder) =>
  builder
    .addCase(shipTimeActions.updateShipTime, (_, { payload }) => payload)
    .addCase(shipTimeActions.incrementShipTime, (state, { payload }) => {
      if (state.shipTimeMillis !== undefined) state.shipTimeMillis += payload;
      if (state.deviceTimeMillis !== undefined) state.deviceTimeMillis += payload;
    }),
);

export const ship = { code, name, info, time } satisfies Slices["ship"];

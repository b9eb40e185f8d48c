import { createReducer } from "@reduxjs/toolkit";
import { SHIP_NAMES_BY_CODE, shipNameForCode } from "#core/shipNames";
import { linkBookingSuccess, loginSuccess } from "../actions/account";
import { shipInfoActions, shipTimeActions, updateActiveShip } from "../actions/ship";
import { initialState } from "../initialState";
import type { SliceReducers } from "../SliceReducers";

const initial = initialState.ship;
/** Whether the code belongs to a ship. The cloud sends the code "PUBLIC" instead. */
const isShipCode = (code?: string | null) => !!code && code !== "PUBLIC";

const code = createReducer(initial.code, (builder) =>
  builder
    .addCase(updateActiveShip, (state, { shipData }) => (isShipCode(shipData.code) ? shipData.code : state))
    .addCase(loginSuccess, (state, { user }) => user.shipCode || state)
    .addCase(linkBookingSuccess, (state, { response }) => response.shipCode || state),
);

const name = createReducer(initial.name, (builder) =>
  builder
    .addCase(updateActiveShip, (state, { shipData }) =>
      isShipCode(shipData.code) && shipData.name ? shipData.name.replace("/", "") : state,
    )
    .addCase(loginSuccess, (state, { user }) => (user.shipCode ? (SHIP_NAMES_BY_CODE[user.shipCode] ?? null) : state))
    .addCase(linkBookingSuccess, (state, { response }) => shipNameForCode(response.shipCode) ?? state),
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

export const ship = { code, name, info, time } satisfies SliceReducers["ship"];

import { createReducer } from "@reduxjs/toolkit";
import { SHIP_NAMES_BY_CODE } from "#core/shipNames";
import { NETWORK_STATES } from "#core/states";
import {
  fetchFccSuccess,
  getUserItinerarySuccess,
  linkBookingSuccess,
  loginSuccess,
  logoutSuccess,
  resetItinerary,
  updateUserData,
} from "../actions/account";
import { updateNetworkState } from "../actions/network";
import { createReducerForAction } from "../createReducerForAction";
import { initialState } from "../initialState";
import type { SliceReducers } from "../SliceReducers";
import { reservationTicketsReducer } from "./reservationTickets";

const initial = initialState.account;

const cruiseBookings = createReducer(initial.cruiseBookings, (builder) =>
  builder
    .addCase(linkBookingSuccess, (_, { response }) =>
      response.details?.bookings?.map((booking) => ({
        ...booking,
        shipName: booking.shipName ?? SHIP_NAMES_BY_CODE[booking.shipCode],
      })),
    )
    .addCase(loginSuccess, (_, { user }) => user.details?.bookings ?? [])
    .addCase(updateUserData, (_, { user }) => user.details?.bookings ?? []),
);

/**
 * For a guest without credits, the response may contain no lists. Add an empty list, which shows that the server has
 * responded.
 */
const futureCruiseCreditDeposit = createReducerForAction(
  fetchFccSuccess,
  initial.futureCruiseCreditDeposit,
  (_, { result }) => ({
    futureCruiseCredits: [],
    ...result,
  }),
);

const hasConnectedToShip = createReducer(initial.hasConnectedToShip, (builder) =>
  builder
    .addCase(updateNetworkState, (state, { payload }) => state || payload === NETWORK_STATES.SHIP)
    .addCase(loginSuccess, (state, { user }) => state || !!user.shipCode),
);

const itinerary = createReducer(initial.itinerary, (builder) =>
  builder
    .addCase(getUserItinerarySuccess, (_, action) => action.itinerary)
    .addCase(logoutSuccess, () => [])
    .addCase(resetItinerary, () => []),
);

export const account = {
  cruiseBookings,
  futureCruiseCreditDeposit,
  hasConnectedToShip,
  itinerary,
  tickets: reservationTicketsReducer,
} satisfies SliceReducers["account"];

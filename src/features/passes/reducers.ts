import { createReducer } from "@reduxjs/toolkit";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import type { SliceReducers } from "#state/SliceReducers";
import {
  clearInvoice,
  fetchDigitalKeycardSuccess,
  getBoardingPassSuccess,
  getShorexTicketSuccess,
  statementError,
  updateInvoice,
} from "./actions";

const { account, app } = initialState;

/** Stores only the boarding passes of guests who have checked in. */
const boardingPass = createReducerForAction(
  getBoardingPassSuccess,
  account.boardingPass,
  (state, { boardingPass: passes = [] }) =>
    Array.isArray(passes) ? passes.filter(({ checkinComplete }) => checkinComplete) : state,
);

const digitalKeycard = createReducerForAction(
  fetchDigitalKeycardSuccess,
  account.digitalKeycard,
  (_, { payload }) => payload,
);

const invoice = createReducer(account.invoice, (builder) =>
  builder
    .addCase(clearInvoice, () => null)
    .addCase(updateInvoice, (_, { statement }) => ({ invoice: statement }))
    .addCase(statementError, () => ({ error: true })),
);

const shorexTicket = createReducerForAction(getShorexTicketSuccess, app.shorex.shorexTicket, (state, { payload }) =>
  Array.isArray(payload) ? payload : state,
);

export const reducers = {
  account: { boardingPass, digitalKeycard, invoice },
  app: { shorex: { shorexTicket } },
} satisfies SliceReducers;

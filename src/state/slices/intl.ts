import { createReducer } from "@reduxjs/toolkit";
import { setLocale } from "../actions/screen";
import { initialState } from "../initialState";

export const intlReducer = createReducer(initialState.intl, (builder) =>
  builder.addCase(setLocale, (state, { payload }) => ({ ...state, ...payload })),
);

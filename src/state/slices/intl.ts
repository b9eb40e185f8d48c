import { setLocale } from "../actions/screen";
import { createReducerForAction } from "../createReducerForAction";
import { initialState } from "../initialState";

export const intlReducer = createReducerForAction(setLocale, initialState.intl, (state, { payload }) => ({
  ...state,
  ...payload,
}));

import { setLocale } from "../actions/screen";
import { initialState } from "../initialState";
import { reduceOn } from "../reduceOn";

export const intlReducer = reduceOn(setLocale, initialState.intl, (state, { payload }) => ({ ...state, ...payload }));

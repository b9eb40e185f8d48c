import { createReducer } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { resetDeviceType, setDeviceToMobile, updateDayStart, updateTimeSetting } from "../actions/screen";
import { createReducerForAction } from "../createReducerForAction";
import { initialState } from "../initialState";
import type { SliceReducers } from "../SliceReducers";

const initial = initialState.device;

const dayStart = createReducerForAction(updateDayStart, initial.dayStart, () =>
  DateTime.utc().startOf("day").toMillis(),
);

const deviceType = createReducer(initial.deviceType, (builder) =>
  builder.addCase(setDeviceToMobile, (_, { isMobile }) => isMobile).addCase(resetDeviceType, () => null),
);

const is24Hour = createReducerForAction(updateTimeSetting, initial.is24Hour, (_, action) => action.is24Hour);

export const device = { dayStart, deviceType, is24Hour } satisfies SliceReducers["device"];

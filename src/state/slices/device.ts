import { createReducer } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { resetDeviceType, setDeviceToMobile, updateDayStart, updateTimeSetting } from "../actions/screen";
import { initialState } from "../initialState";
import type { Slices } from "../Slices";

const initial = initialState.device;

const dayStart = createReducer(initial.dayStart, (builder) =>
  builder.addCase(updateDayStart, () => DateTime.utc().startOf("day").toMillis()),
);

const deviceType = createReducer(initial.deviceType, (builder) =>
  builder.addCase(setDeviceToMobile, (_, { isMobile }) => isMobile).addCase(resetDeviceType, () => null),
);

const is24Hour = createReducer(initial.is24Hour, (builder) =>
  builder.addCase(updateTimeSetting, (_, action) => action.is24Hour),
);

export const device = { dayStart, deviceType, is24Hour } satisfies Slices["device"];

import type { RootState } from "../RootState";

export const selectDevice = (state: RootState) => state.device;
export const selectIs24Hour = (state: RootState) => state.device.is24Hour;
export const selectDayStart = (state: RootState) => state.device.dayStart;

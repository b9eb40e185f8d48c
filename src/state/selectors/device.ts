import { deviceDetect } from "#core/deviceDetect";
import type { RootState } from "../RootState";

export const selectDevice = (state: RootState) => state.device;
export const selectBiometrics = (state: RootState) => state.device.biometrics;
export const selectIs24Hour = (state: RootState) => state.device.is24Hour;
export const selectDayStart = (state: RootState) => state.device.dayStart;
export const selectIsMobileDevice = (state: RootState) => state.device.deviceType ?? deviceDetect().isMobile;

/*
 * Prefers the stored device type; detection runs only without one.
 */
import { deviceDetect } from "#core/deviceDetect";
import type { RootState } from "#state/RootState";

export const selectIsMobileDevice = (state: RootState) => state.device.deviceType ?? deviceDetect().isMobile;

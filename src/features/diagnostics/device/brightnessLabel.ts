/** The screen's brightness from 0 to 10; below 0 the phone decides. */
export const brightnessLabel = (value: number) => (value < 0 ? "System Default" : `${Math.round(value * 10)}%`);

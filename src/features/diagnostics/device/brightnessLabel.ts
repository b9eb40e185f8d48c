/** Formats a screen brightness from 0 to 10 as a percentage. A negative value means the phone's own setting. */
export const brightnessLabel = (value: number) => (value < 0 ? "System Default" : `${Math.round(value * 10)}%`);

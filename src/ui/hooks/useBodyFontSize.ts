import { useTextSize } from "./useTextSize";

/** Returns the text size from the phone's settings as a CSS value, e.g. "18px", or `undefined` if there is none. */
export function useBodyFontSize() {
  const size = useTextSize();
  return size ? `${size}px` : undefined;
}

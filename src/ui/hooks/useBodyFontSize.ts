import { useTextSize } from "./useTextSize";

/** Returns the text size from the iPhone's settings as a CSS value, e.g. "18px", or `undefined` on other devices. */
export function useBodyFontSize() {
  const size = useTextSize();
  return size ? `${size}px` : undefined;
}

import { getDeviceTextSize } from "./getDeviceTextSize";

/** What an iPhone calls its usual size, in pixels. */
const IOS_DEFAULT_TEXT_SIZE = 17;

/** Sizes in rem grow with the phone's own text size, which its web view doesn't apply by itself. */
export function syncRootFontSize() {
  const apply = () => {
    const size = getDeviceTextSize();
    document.documentElement.style.fontSize =
      size && size !== IOS_DEFAULT_TEXT_SIZE ? `${(100 * size) / IOS_DEFAULT_TEXT_SIZE}%` : "";
  };
  apply();
  // The guest may come back from the phone's settings.
  document.addEventListener("visibilitychange", apply);
}

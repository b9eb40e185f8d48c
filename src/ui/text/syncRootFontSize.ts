import { getDeviceTextSize } from "./getDeviceTextSize";

/** Default text size of an iPhone, in pixels. */
const IOS_DEFAULT_TEXT_SIZE = 17;

/**
 * Applies the text size from the phone's settings to all sizes in rem, because an iPhone's web view doesn't do this
 * itself.
 */
export function syncRootFontSize() {
  const applyDeviceTextSize = () => {
    const size = getDeviceTextSize();
    document.documentElement.style.fontSize =
      size && size !== IOS_DEFAULT_TEXT_SIZE ? `${(100 * size) / IOS_DEFAULT_TEXT_SIZE}%` : "";
  };
  applyDeviceTextSize();
  // The guest may have changed the text size in the phone's settings before returning to the app.
  document.addEventListener("visibilitychange", applyDeviceTextSize);
}

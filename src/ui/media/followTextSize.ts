import { deviceTextSize } from "./deviceTextSize";

/** What an iPhone calls its usual size, in pixels. */
const USUAL_SIZE = 17;

/** Sizes in rem grow with the phone's own text size, which its web view doesn't apply by itself. */
export function followTextSize() {
  const apply = () => {
    const size = deviceTextSize();
    document.documentElement.style.fontSize = size && size !== USUAL_SIZE ? `${(100 * size) / USUAL_SIZE}%` : "";
  };
  apply();
  // The guest may come back from the phone's settings.
  document.addEventListener("visibilitychange", apply);
}

import { useEffect, useState } from "react";
import { waitForIdle } from "../loading/lazyChunk";

/**
 * Whether the browser has become idle at least once since the component mounted. Use this hook to delay rendering the
 * less important parts of a page.
 */
export function useHasBrowserBeenIdle() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => {
    waitForIdle().then(() => setIsIdle(true));
  }, []);
  return isIdle;
}

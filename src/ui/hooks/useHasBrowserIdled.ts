import { useEffect, useState } from "react";
import { waitForIdle } from "../loading/lazyChunk";

/**
 * Whether the browser has been idle since the component mounted. Use it to render the less important parts of a page
 * later.
 */
export function useHasBrowserIdled() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => {
    waitForIdle().then(() => setIsIdle(true));
  }, []);
  return isIdle;
}

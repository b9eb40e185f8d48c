import { useEffect, useState } from "react";
import { waitForIdle } from "../loading/lazyScript";

/** Whether the page has been drawn and the browser had time since: for what may come a moment later. */
export function useHasBrowserIdled() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => {
    waitForIdle().then(() => setIsIdle(true));
  }, []);
  return isIdle;
}

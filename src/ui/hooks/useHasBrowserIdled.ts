import { useEffect, useState } from "react";
import { waitForIdle } from "../loading/lazyScript";

/** Whether the browser has been idle since the component was mounted. Used to render less important parts later. */
export function useHasBrowserIdled() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => {
    waitForIdle().then(() => setIsIdle(true));
  }, []);
  return isIdle;
}

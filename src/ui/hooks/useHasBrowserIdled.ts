import { useEffect, useState } from "react";
import { waitForIdle } from "../loading/lazyScript";

/** Whether the browser has been idle since the component mounted. Less important parts of a page can wait for this. */
export function useHasBrowserIdled() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => {
    waitForIdle().then(() => setIsIdle(true));
  }, []);
  return isIdle;
}

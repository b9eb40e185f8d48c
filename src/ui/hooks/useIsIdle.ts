import { useEffect, useState } from "react";
import { whenIdle } from "../navigation/lazyScript";

/** Whether the page has been drawn and the browser had time since: for what may come a moment later. */
export function useIsIdle() {
  const [isIdle, setIsIdle] = useState(false);
  useEffect(() => {
    whenIdle().then(() => setIsIdle(true));
  }, []);
  return isIdle;
}

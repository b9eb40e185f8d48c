import { useEffect, useRef } from "react";

/** Calls the latest `callback` every `delay` milliseconds. A new callback doesn't restart the interval. */
export function useInterval(callback: () => void, delay: number) {
  const latestCallback = useRef(callback);
  useEffect(() => {
    latestCallback.current = callback;
  });
  useEffect(() => {
    const timer = setInterval(() => latestCallback.current(), delay);
    return () => clearInterval(timer);
  }, [delay]);
}

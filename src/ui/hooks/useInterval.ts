import { useEffect, useRef } from "react";

/** Calls what the latest render gave, every `delay` milliseconds. */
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

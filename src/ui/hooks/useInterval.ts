import { useEffect, useRef } from "react";

/** Calls what the latest render gave, every `delay` milliseconds. */
export function useInterval(callback: () => void, delay: number) {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });
  useEffect(() => {
    const timer = setInterval(() => latest.current(), delay);
    return () => clearInterval(timer);
  }, [delay]);
}

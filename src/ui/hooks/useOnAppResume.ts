import { useEffect } from "react";

/** Calls `refresh` when the guest returns from another app. Memoise `refresh`, or each render replaces the listener. */
export function useOnAppResume(refresh: () => void) {
  useEffect(() => {
    document.addEventListener("resume", refresh);
    return () => document.removeEventListener("resume", refresh);
  }, [refresh]);
}

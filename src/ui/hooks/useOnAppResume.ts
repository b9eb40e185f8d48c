import { useEffect } from "react";

/** For what may have changed while the guest was in another app. `refresh` must stay the same from render to render. */
export function useOnAppResume(refresh: () => void) {
  useEffect(() => {
    document.addEventListener("resume", refresh);
    return () => document.removeEventListener("resume", refresh);
  }, [refresh]);
}

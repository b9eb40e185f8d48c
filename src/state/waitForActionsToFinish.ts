import type { Store } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** Resolves when nothing of these names is busy any more, or was at the call. */
export function waitForActionsToFinish(store: Pick<Store<RootState>, "getState" | "subscribe">, names: string[]) {
  const isAnyActionPending = () => store.getState().app.waiting.some((name) => names.includes(name));
  return new Promise<void>((resolve) => {
    if (!isAnyActionPending()) {
      // Without a sign-in no further action may come.
      setTimeout(resolve);
      return;
    }
    const unsubscribe = store.subscribe(() => {
      if (isAnyActionPending()) return;
      unsubscribe();
      resolve();
    });
  });
}

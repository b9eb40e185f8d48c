import type { Store } from "@reduxjs/toolkit";
import type { RootState } from "./RootState";

/** Resolves when none of these names is in `app.waiting` any more. */
export function waitForActionsToFinish(store: Pick<Store<RootState>, "getState" | "subscribe">, names: string[]) {
  const isAnyActionPending = () => store.getState().app.waiting.some((name) => names.includes(name));
  return new Promise<void>((resolve) => {
    if (!isAnyActionPending()) {
      // Don't wait for the next action: if no guest is signed in, there may be none.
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

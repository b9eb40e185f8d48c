import { useLayoutEffect } from "react";

/**
 * Closes a dialog whose state is in the store, both when the page opens and when the guest leaves it. If the OS kills
 * the app while the dialog is open, the stored state would otherwise reopen it.
 */
export function useCloseOnMountAndUnmount(close: () => void) {
  useLayoutEffect(() => {
    close();
    return close;
  }, [close]);
}

import { useLayoutEffect } from "react";

/**
 * Closes a dialog when its page opens and when the guest leaves the page. Otherwise, the stored state would reopen the
 * dialog if the OS killed the app while the dialog was open.
 */
export function useCloseOnMountAndUnmount(close: () => void) {
  useLayoutEffect(() => {
    close();
    return close;
  }, [close]);
}

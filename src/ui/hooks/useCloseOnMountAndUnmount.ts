import { useLayoutEffect } from "react";

/**
 * Closes a dialog when its page opens and when the guest leaves the page. Otherwise, if the OS killed the app while the
 * dialog was open, the stored state would reopen the dialog.
 */
export function useCloseOnMountAndUnmount(close: () => void) {
  useLayoutEffect(() => {
    close();
    return close;
  }, [close]);
}

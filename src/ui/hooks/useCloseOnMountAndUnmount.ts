import { useLayoutEffect } from "react";

/** No page opens with a dialog that the store still takes for open: the guest had left it, or the phone had ended the app. */
export function useCloseOnMountAndUnmount(close: () => void) {
  useLayoutEffect(() => {
    close();
    return close;
  }, [close]);
}

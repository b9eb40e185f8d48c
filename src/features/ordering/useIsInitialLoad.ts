import { useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import type { RootState } from "#state/RootState";

/**
 * Whether a page is loading its data for the first time. Later requests don't count so that the page stays visible
 * while its data is refreshed.
 */
export function useIsInitialLoad(selectIsBusy: (state: RootState) => boolean) {
  const store = useStore<RootState>();
  const isBusy = useSelector(selectIsBusy);
  const [isOpening, setOpening] = useState(true);
  useEffect(() => {
    // Read the store again, because `isBusy` doesn't include the requests that the page has just sent.
    if (!selectIsBusy(store.getState())) setOpening(false);
  });
  return isOpening && isBusy;
}

import { useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import type { RootState } from "#state/RootState";

/**
 * Whether what a page asks for when it opens is still to come. What is asked again while it lies open doesn't take the
 * page from under the guest.
 */
export function useIsInitialLoad(selectIsBusy: (state: RootState) => boolean) {
  const store = useStore<RootState>();
  const isBusy = useSelector(selectIsBusy);
  const [isOpening, setOpening] = useState(true);
  useEffect(() => {
    // What the page has just asked for isn't in `isBusy` yet.
    if (!selectIsBusy(store.getState())) setOpening(false);
  });
  return isOpening && isBusy;
}

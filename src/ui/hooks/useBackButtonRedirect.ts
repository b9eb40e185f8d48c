import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { routerReplace } from "#state/actions/router";
import { closeTopLayer } from "../overlays/backButton";

/**
 * Redirects to `path` when the guest uses the browser's or phone's back button on this page. If a dialog is open,
 * closes the dialog instead.
 */
export function useBackButtonRedirect(path = "/") {
  const dispatch = useDispatch();
  useEffect(() => {
    const handleBackButton = (event: Event) => {
      event.preventDefault();
      event.stopPropagation();
      if (!closeTopLayer()) dispatch(routerReplace(path));
    };
    window.addEventListener("popstate", handleBackButton);
    // Listen for Android's back button in the capture phase on `window`, because a listener on `document` would disable
    // the native shell's own back navigation on all pages.
    window.addEventListener("backbutton", handleBackButton, true);
    return () => {
      // The router's `popstate` listener runs first and may unmount this page. Remove this listener a tick later, so
      // that it still handles the event.
      setTimeout(() => window.removeEventListener("popstate", handleBackButton));
      window.removeEventListener("backbutton", handleBackButton, true);
    };
  }, [dispatch, path]);
}

import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { routerReplace } from "#state/actions/router";
import { closeTopLayer } from "../overlays/backButton";

/**
 * Redirects the guest to `path` when they go back from this page, with the browser's or the phone's back button. An
 * open dialog is closed instead.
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
    // The back button of Android phones. Use the capture phase on `window`: a listener on `document` would turn off the
    // native shell's own back navigation, on all pages.
    window.addEventListener("backbutton", handleBackButton, true);
    return () => {
      // The router's `popstate` listener runs first and may unmount this page. Remove our listener a tick later, so
      // that it still runs.
      setTimeout(() => window.removeEventListener("popstate", handleBackButton));
      window.removeEventListener("backbutton", handleBackButton, true);
    };
  }, [dispatch, path]);
}

import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { routerReplace } from "#state/actions/router";
import { closeTopLayer } from "../overlays/backButton";

/** Going back from this page leads to `path`, the home page unless given. */
export function useBackButtonRedirect(path = "/") {
  const dispatch = useDispatch();
  useEffect(() => {
    const handleBackButton = (event: Event) => {
      event.preventDefault();
      event.stopPropagation();
      if (!closeTopLayer()) dispatch(routerReplace(path));
    };
    window.addEventListener("popstate", handleBackButton);
    // A phone's own button. Heard on its way to the document: after a listener there the shell would no longer go back by
    // itself, on any page.
    window.addEventListener("backbutton", handleBackButton, true);
    return () => {
      // The router hears of it first, and may have taken this page away before it is this one's turn.
      setTimeout(() => window.removeEventListener("popstate", handleBackButton));
      window.removeEventListener("backbutton", handleBackButton, true);
    };
  }, [dispatch, path]);
}

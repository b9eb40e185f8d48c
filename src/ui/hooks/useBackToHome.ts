import { useEffect } from "react";
import { useDispatch } from "react-redux";
import { isNativePlatform } from "#native/bridge";
import { routerReplace } from "#state/actions/router";
import { closeTopLayer } from "../overlays/backButton";

/** Going back from this page leads home. */
export function useBackToHome() {
  const dispatch = useDispatch();
  useEffect(() => {
    const [target, type] = isNativePlatform() ? ([document, "backbutton"] as const) : ([window, "popstate"] as const);
    const goHome = (event: Event) => {
      event.preventDefault();
      event.stopPropagation();
      if (!closeTopLayer()) dispatch(routerReplace("/"));
    };
    target.addEventListener(type, goHome);
    return () => target.removeEventListener(type, goHome);
  }, [dispatch]);
}

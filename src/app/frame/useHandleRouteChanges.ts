import { useLayoutEffect } from "react";
import { deviceDetect } from "#core/deviceDetect";
import { diagnosticPlugin } from "#native/diagnosticPlugin";
import { locationChanged } from "#state/actions/app";
import type { RouterLocation } from "#state/RootState";
import { layoutActions } from "#state/slices/app";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import type { AppHistory } from "../store/router";
import { useAppDispatch } from "../store/useAppDispatch";

/** Scrolls to the top of the new page and makes screen readers read its title. */
function scrollToTopAndFocusTitle() {
  if (deviceDetect().isIOS) {
    diagnosticPlugin.postNotification(diagnosticPlugin.DiagnosticAccessibilityType.SCREEN_CHANGED, "");
  }
  focusPageTitle();
  for (const box of document.querySelectorAll("#scroll-container, #scroll-container [data-scrolls]"))
    box.scrollTo(0, 0);
}

/** After each navigation, dispatches the new location, shows the header and footer again, and scrolls to the top. */
export function useHandleRouteChanges(history: AppHistory) {
  const dispatch = useAppDispatch();
  // Some pages redirect in an effect as soon as they render. Listen in a layout effect, which runs earlier so that the
  // redirect isn't missed.
  useLayoutEffect(() => {
    return history.listen(({ location, action }: { location: RouterLocation; action: string }) => {
      dispatch(locationChanged(location));
      dispatch(layoutActions.setHeaderVisibility(true));
      dispatch(layoutActions.setFooterVisibility(true));
      const { ignoreScrollToTop } = (location.state ?? {}) as { ignoreScrollToTop?: boolean };
      // The browser history keeps this flag, but a guest who comes back to the page should start at the top.
      if (!ignoreScrollToTop || action === "POP") scrollToTopAndFocusTitle();
    });
  }, [history, dispatch]);
}

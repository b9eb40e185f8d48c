import { useLayoutEffect } from "react";
import { deviceDetect } from "#core/deviceDetect";
import { diagnosticPlugin } from "#native/diagnosticPlugin";
import { locationChanged } from "#state/actions/app";
import type { RouterLocation } from "#state/RootState";
import { layoutActions } from "#state/slices/app";
import { focusPageTitle } from "#ui/hooks/focusPageTitle";
import type { AppHistory } from "../store/router";
import { useAppDispatch } from "../store/useAppDispatch";

/** Each page starts at its top, with its name read out. */
function scrollToTopAndFocusTitle() {
  if (deviceDetect().isIOS) {
    diagnosticPlugin.postNotification(diagnosticPlugin.DiagnosticAccessibilityType.SCREEN_CHANGED, "");
  }
  focusPageTitle();
  for (const box of document.querySelectorAll("#scroll-container, #scroll-container [data-scrolls]"))
    box.scrollTo(0, 0);
}

/** Tells the store and the layout of every change of the page. */
export function useHandleRouteChanges(history: AppHistory) {
  const dispatch = useAppDispatch();
  // Before the effects of the pages: some lead on at once.
  useLayoutEffect(() => {
    return history.listen(({ location }: { location: RouterLocation }) => {
      dispatch(locationChanged(location));
      dispatch(layoutActions.setHeaderVisibility(true));
      dispatch(layoutActions.setFooterVisibility(true));
      const { ignoreScrollToTop } = (location.state ?? {}) as { ignoreScrollToTop?: boolean };
      if (!ignoreScrollToTop) scrollToTopAndFocusTitle();
    });
  }, [history, dispatch]);
}

import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { type NativeSettingsOption, openNativeSettings } from "#native/openNativeSettings";
import { routerPush } from "#state/actions/router";
import type { ContentPageLink } from "#state/types/content";

/** Follows the link of an editors' page: to the phone's settings, to the web, or to another page of the app. */
export function useContentLinkHandler() {
  const dispatch = useDispatch();
  const referrer = useLocation();
  return useCallback(
    ({ type, action, url }: ContentPageLink) => {
      if (type === "action") openNativeSettings(action as NativeSettingsOption);
      else if (type === "external" && url) openInAppBrowserUrl(url);
      else if (type === "internal" && url) {
        // After the sign-in the guest comes back here.
        dispatch(routerPush(url, /^\/(login|landing)\b/.test(url) ? { referrer } : undefined));
      }
    },
    [dispatch, referrer],
  );
}

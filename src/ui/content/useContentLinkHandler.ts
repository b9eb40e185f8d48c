import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { useLocation } from "react-router";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { type NativeSettingsOption, openNativeSettings } from "#native/openNativeSettings";
import { routerPush } from "#state/actions/router";
import type { ContentPageLink } from "#state/types/content";

/** Returns a function that opens a content page's link: the phone's settings, an external URL or a page in the app. */
export function useContentLinkHandler() {
  const dispatch = useDispatch();
  const referrer = useLocation();
  return useCallback(
    ({ type, action, url }: ContentPageLink) => {
      if (type === "action") openNativeSettings(action as NativeSettingsOption);
      else if (type === "external" && url) openInAppBrowserUrl(url);
      else if (type === "internal" && url) {
        // Pass the current location so that the guest returns to this page after signing in.
        dispatch(routerPush(url, /^\/(login|landing)\b/.test(url) ? { referrer } : undefined));
      }
    },
    [dispatch, referrer],
  );
}

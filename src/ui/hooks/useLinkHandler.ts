import { useCallback } from "react";
import { useDispatch } from "react-redux";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { routerPush } from "#state/actions/router";

/**
 * Follows a link: a path of the app, or a web address, which opens in the in-app browser. Any other link leads to the
 * fallback; without one the answer is false.
 */
export function useLinkHandler() {
  const dispatch = useDispatch();
  return useCallback(
    function follow(link = "", fallback?: string): unknown {
      if (link.startsWith("/")) return dispatch(routerPush(link));
      if (ABSOLUTE_URL_PATTERN.test(link)) return openInAppBrowserUrl(link);
      return fallback ? follow(fallback) : false;
    },
    [dispatch],
  );
}

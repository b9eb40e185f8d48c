import type { Action, Dispatch } from "@reduxjs/toolkit";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { routerPush } from "#state/actions/router";

/**
 * Opens a link: a path within the app, or a URL, which opens in the in-app browser. If `link` is neither, opens
 * `fallback`, or returns `false` if there is none.
 */
export function followLink(dispatch: Dispatch<Action>, link = "", fallback?: string): unknown {
  if (link.startsWith("/")) return dispatch(routerPush(link));
  if (ABSOLUTE_URL_PATTERN.test(link)) return openInAppBrowserUrl(link);
  return fallback ? followLink(dispatch, fallback) : false;
}

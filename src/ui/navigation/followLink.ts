import type { Action, Dispatch } from "@reduxjs/toolkit";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { routerPush } from "#state/actions/router";

/**
 * Opens a path within the app, or a URL in the in-app browser. If `link` is neither, opens `fallback` instead. Returns
 * `false` if there is nothing to open.
 */
export function followLink(dispatch: Dispatch<Action>, link = "", fallback?: string): unknown {
  if (link.startsWith("/")) return dispatch(routerPush(link));
  if (ABSOLUTE_URL_PATTERN.test(link)) return openInAppBrowserUrl(link);
  return fallback ? followLink(dispatch, fallback) : false;
}

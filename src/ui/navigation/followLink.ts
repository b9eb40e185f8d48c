import type { Action, Dispatch } from "@reduxjs/toolkit";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { openInAppBrowserUrl } from "#native/openInAppBrowserUrl";
import { routerPush } from "#state/actions/router";

/**
 * Follows a link: a path of the app, or a web address, which opens in the in-app browser. Any other link leads to the
 * fallback; without one the answer is false.
 */
export function followLink(dispatch: Dispatch<Action>, link = "", fallback?: string): unknown {
  if (link.startsWith("/")) return dispatch(routerPush(link));
  if (ABSOLUTE_URL_PATTERN.test(link)) return openInAppBrowserUrl(link);
  return fallback ? followLink(dispatch, fallback) : false;
}

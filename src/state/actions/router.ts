import { createAction } from "@reduxjs/toolkit";
import { LOCATION_CHANGE, push, replace } from "redux-first-history";

/** Dispatched by the router after each navigation. Unlike `locationChanged`, it isn't dispatched for the first page. */
export const guestLeftPage = createAction(LOCATION_CHANGE);

/** Path, or an object with the parts of the URL and the state for the new page. */
export type RouteTarget = string | { pathname?: string; search?: string; hash?: string; state?: unknown };

/**
 * Resolves a relative path against the current page, because the router doesn't. The path replaces the last segment of
 * the current path.
 */
function resolvePath(path: string) {
  const { pathname } = window.location;
  if (!path || /^[?#]/.test(path)) return pathname + path;
  if (/^[/\\]/.test(path)) return path;
  return pathname.replace(/[^/]*$/, "") + path.replace(/^\.\//, "");
}

/**
 * Returns the path for the router. Removes line breaks, which e-mail programs insert into long links. Also reduces
 * leading slashes to one, because browsers treat "//host" as another site.
 */
function buildRouterPath(target: RouteTarget) {
  const { pathname = "", search = "", hash = "" } = typeof target === "string" ? { pathname: target } : target;
  return (resolvePath(pathname) + search + hash).replace(/[\t\r\n]|%0[ad]/gi, "").replace(/^[/\\]+/, "/");
}

const getTargetState = (target: RouteTarget, state: unknown) =>
  state ?? (typeof target === "string" ? undefined : target.state);

/** Navigates to a route. If that page is already open, its history entry is replaced, as with a normal link. */
export function routerPush(target: RouteTarget, state?: unknown) {
  const { pathname, search, hash } = window.location;
  const address = buildRouterPath(target);
  const pageState = getTargetState(target, state);
  const isSameState = pageState === undefined || JSON.stringify(pageState) === JSON.stringify(history.state?.usr);
  const isOpen = address === pathname + search + hash && isSameState;
  return (isOpen ? replace : push)(address, pageState);
}
export const routerReplace = (target: RouteTarget, state?: unknown) =>
  replace(buildRouterPath(target), getTargetState(target, state));

import { createAction } from "@reduxjs/toolkit";
import { LOCATION_CHANGE, push, replace } from "redux-first-history";

/** The guest has left a page for another. `locationChanged` also tells of the first page, when the app has started. */
export const guestLeftPage = createAction(LOCATION_CHANGE);

/** A path, or its parts with the state that the page reads. */
export type RouteTarget = string | { pathname?: string; search?: string; hash?: string; state?: unknown };

/** The router doesn't resolve relative paths: those replace the last segment of the current one. */
function resolvePath(path: string) {
  const { pathname } = window.location;
  if (!path || /^[?#]/.test(path)) return pathname + path;
  if (/^[/\\]/.test(path)) return path;
  return pathname.replace(/[^/]*$/, "") + path.replace(/^\.\//, "");
}

/**
 * The address to hand to the router. The browser takes "//host" for another site, tabs and line breaks between left out.
 * Mail programs break long links, and some encode the break.
 */
function buildRouterPath(target: RouteTarget) {
  const { pathname = "", search = "", hash = "" } = typeof target === "string" ? { pathname: target } : target;
  return (resolvePath(pathname) + search + hash).replace(/[\t\r\n]|%0[ad]/gi, "").replace(/^[/\\]+/, "/");
}

const getTargetState = (target: RouteTarget, state: unknown) =>
  state ?? (typeof target === "string" ? undefined : target.state);

/** To the page that is open already it leads without another entry in the history, as a link does. */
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

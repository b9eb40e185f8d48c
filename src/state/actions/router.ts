import { push, replace } from "redux-first-history";

/** A path, or its parts with the state that the page reads. */
export type Target = string | { pathname?: string; search?: string; hash?: string; state?: unknown };

/**
 * The address to hand to the router. It takes "//host" for another site and doesn't resolve relative paths: those
 * replace the last segment of the current one.
 */
function toAddress(target: Target) {
  const { pathname = "", search = "", hash = "" } = typeof target === "string" ? { pathname: target } : target;
  if (!pathname || /^[?#]/.test(pathname)) return window.location.pathname + pathname + search + hash;
  if (/^[/\\]/.test(pathname)) return pathname.replace(/^[/\\]+/, "/") + search + hash;
  const folder = window.location.pathname.replace(/[^/]*$/, "");
  return folder + pathname.replace(/^\.\//, "") + search + hash;
}

const stateOf = (target: Target, state: unknown) => state ?? (typeof target === "string" ? undefined : target.state);

export const routerPush = (target: Target, state?: unknown) => push(toAddress(target), stateOf(target, state));
export const routerReplace = (target: Target, state?: unknown) => replace(toAddress(target), stateOf(target, state));

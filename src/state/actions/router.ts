import { push, replace } from "redux-first-history";

/** A path, or its parts with the state that the page reads. */
export type Target = string | { pathname?: string; search?: string; hash?: string; state?: unknown };

/** The router doesn't resolve relative paths: those replace the last segment of the current one. */
function fromRoot(path: string) {
  const { pathname } = window.location;
  if (!path || /^[?#]/.test(path)) return pathname + path;
  if (/^[/\\]/.test(path)) return path;
  return pathname.replace(/[^/]*$/, "") + path.replace(/^\.\//, "");
}

/** The address to hand to the router. The browser takes "//host" for another site, tabs and line breaks between left out. */
function toAddress(target: Target) {
  const { pathname = "", search = "", hash = "" } = typeof target === "string" ? { pathname: target } : target;
  return (fromRoot(pathname) + search + hash).replace(/[\t\r\n]/g, "").replace(/^[/\\]+/, "/");
}

const stateOf = (target: Target, state: unknown) => state ?? (typeof target === "string" ? undefined : target.state);

export const routerPush = (target: Target, state?: unknown) => push(toAddress(target), stateOf(target, state));
export const routerReplace = (target: Target, state?: unknown) => replace(toAddress(target), stateOf(target, state));

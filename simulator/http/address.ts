/** Which of the operator's servers a request was sent to, and for what. */
export interface RequestTarget {
  /** Missing when the cookie has to tell. */
  worldId?: string;
  root: "ship" | "cloud" | "outside";
  /** A path means different things to the guest API, the content service and the rest. */
  area: "guest" | "content" | "management" | "secondary" | "outside";
  /** Behind the root. */
  path: string;
  query: Record<string, string>;
}

/** A longer prefix stands before the one it begins with. */
const URL_PREFIXES: [prefix: string, root: RequestTarget["root"], area: RequestTarget["area"]][] = [
  ["/ship/vrx-ds-ship/api/", "ship", "guest"],
  ["/ship/", "ship", "content"],
  ["/cloud/ds-public/api/anchor/", "cloud", "content"],
  ["/cloud/ds-public/api/", "cloud", "guest"],
  ["/cloud/secondary/api/", "cloud", "secondary"],
  ["/cloud/api/", "cloud", "management"],
  ["/cloud/", "cloud", "content"],
  ["/outside/", "outside", "outside"],
];

/** Calls may begin with "/w/" and the world's id, since some of them carry no cookie. */
export const splitWorldPrefix = (url: string): [rest: string, worldId?: string] => {
  const [, worldId, rest] = /^\/w\/(\w+)(\/.*)$/.exec(url) ?? [];
  return rest ? [rest, worldId] : [url];
};

export function parseRequestUrl(url: string): RequestTarget | undefined {
  const [rest, worldId] = splitWorldPrefix(url);
  const found = URL_PREFIXES.find(([prefix]) => rest.startsWith(prefix));
  if (!found) return undefined;
  const [prefix, root, area] = found;
  const [path = "", search = ""] = rest.split("?", 2);
  const pathStart = prefix.endsWith("/anchor/") ? "/anchor/" : "/";
  return {
    worldId,
    root,
    area,
    path: pathStart + path.slice(prefix.length),
    query: Object.fromEntries(new URLSearchParams(search)),
  };
}

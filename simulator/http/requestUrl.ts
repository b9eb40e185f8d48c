/** Target of a request: one of the operator's servers, the path and the query. */
export interface RequestTarget {
  /** Missing if the id is only in the cookie, not in the URL. */
  worldId?: string;
  root: "ship" | "cloud" | "outside";
  /** Group of services. The same path can exist in the guest API, the content service and other groups. */
  area: "guest" | "content" | "management" | "secondary" | "outside";
  /** Path after the server's root, e.g. "/shipinfo/v1.0.0/ship". */
  path: string;
  query: Record<string, string>;
}

/** The first matching prefix is used, so longer prefixes must come first. */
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

/**
 * Separates the world's id from the rest of a URL such as "/w/2f9c01/ship/myip". The URLs of the simulated servers
 * contain the id, because some requests carry no cookie.
 */
export function splitWorldPrefix(url: string): { worldId?: string; rest: string } {
  const [, worldId, rest] = /^\/w\/(\w+)(\/.*)$/.exec(url) ?? [];
  return rest ? { worldId, rest } : { rest: url };
}

export function parseRequestUrl(url: string): RequestTarget | undefined {
  const { worldId, rest } = splitWorldPrefix(url);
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

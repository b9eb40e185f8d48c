import type { Plugin } from "vite";

const REQUESTS = / *<(?:script type="module"|link rel="(?:modulepreload|preload|stylesheet)").*\n/g;

/**
 * Puts what the first screen needs to the head's top, so that it's on its way while the page waits for its settings.
 * Behind the content policy the browser would hold the requests back until then.
 */
export const earlyRequests: Plugin = {
  name: "early-requests",
  apply: "build",
  transformIndexHtml: {
    order: "post",
    handler: (page) =>
      page.replace(REQUESTS, "").replace(/<meta charset.*\n/, (charset) => charset + page.match(REQUESTS)?.join("")),
  },
};

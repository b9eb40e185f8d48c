import type { Plugin } from "vite";

const RESOURCE_TAGS = / *<(?:script type="module"|link rel="(?:modulepreload|preload|stylesheet)").*\n/g;

/** Saves what the browser would lose between the page and the first screen. */
export const prioritizeFirstScreen: Plugin = {
  name: "prioritize-first-screen",
  apply: "build",
  // What the first screen needs stands at the head's top, so that it's on its way while the page waits for its settings.
  // Behind the content policy the browser would hold the requests back until then.
  transformIndexHtml: {
    order: "post",
    handler: (page) =>
      page
        .replace(RESOURCE_TAGS, "")
        .replace(/<meta charset.*\n/, (charset) => charset + page.match(RESOURCE_TAGS)?.join("")),
  },
  // Most functions of the first script run at once. Told so, the browser compiles them while the line still brings the
  // rest, not one by one when they're called.
  generateBundle: {
    order: "post",
    handler(_, bundle) {
      const entry = Object.values(bundle).find((file) => file.type === "chunk" && file.isEntry);
      if (entry?.type !== "chunk") return;
      for (const file of [entry.fileName, ...entry.imports]) {
        const chunk = bundle[file];
        if (chunk?.type === "chunk") chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`;
      }
    },
  },
};

import type { Plugin } from "vite";

const RESOURCE_TAGS = / *<(?:script type="module"|link rel="(?:modulepreload|preload|stylesheet)").*\n/g;

/** Loads and compiles the first screen's files as early as possible. */
export const prioritizeFirstScreen: Plugin = {
  name: "prioritize-first-screen",
  apply: "build",
  // Moves the tags for the first screen's files to the top of the head so that the files load while the page waits for
  // its settings. If the tags came after the content security policy, the browser would delay the requests.
  transformIndexHtml: {
    order: "post",
    handler: (page) =>
      page
        .replace(RESOURCE_TAGS, "")
        .replace(/<meta charset.*\n/, (charset) => charset + page.match(RESOURCE_TAGS)?.join("")),
  },
  // Most functions in the first script run immediately. This hint tells the browser to compile them while the script is
  // still loading, instead of one by one when they are called.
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

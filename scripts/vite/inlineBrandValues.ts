import type { Plugin } from "vite";
import { type Node, rewriteModule } from "./rewriteModule.ts";

/** Returns the entries of a call `byBrand({ … })`, or undefined for any other code. */
const getBrandEntries = ({ type, callee, arguments: args }: Node) => {
  if (type !== "CallExpression" || (callee as Node).name !== "byBrand") return;
  return (args as Node[])[0]?.properties as { key: Node; value: Node }[] | undefined;
};

/**
 * Replaces each `byBrand({ … })` with the value for the built brand so that the bundle doesn't contain the other
 * brands' values and imports.
 */
export const inlineBrandValues = (fleetCode: string): Plugin => ({
  name: "inline-brand-values",
  apply: "build",
  transform: {
    filter: { code: "byBrand({" },
    handler(code) {
      const rewritten = rewriteModule(code, this.parse(code), (node, write) => {
        const entries = getBrandEntries(node);
        if (!entries) return;
        const entry = entries.find(({ key }) => key.name === fleetCode);
        return entry ? `(${write(entry.value)})` : "undefined";
      });
      return { code: rewritten, map: null };
    },
  },
});

import type { Plugin } from "vite";

type Node = { type: string; start: number; end: number } & Record<string, unknown>;

const isNode = (value: unknown): value is Node => typeof (value as Node | null)?.type === "string";

/** The entries of a call `byBrand({ … })`, nothing for any other code. */
const brandEntries = ({ type, callee, arguments: args }: Node) => {
  if (type !== "CallExpression" || (callee as Node).name !== "byBrand") return;
  return (args as Node[])[0]?.properties as { key: Node; value: Node }[] | undefined;
};

/** Writes the built brand's value in the place of each `byBrand({ … })`, so that the others, and what they import, never reach the bundle. */
export const builtBrandOnly = (fleetCode: string): Plugin => ({
  name: "built-brand-only",
  apply: "build",
  transform: {
    filter: { code: "byBrand({" },
    handler(code) {
      const write = (node: Node): string => {
        const entries = brandEntries(node);
        if (entries) {
          const entry = entries.find(({ key }) => key.name === fleetCode);
          return entry ? `(${write(entry.value)})` : "undefined";
        }
        const children = Object.values(node).flat().filter(isNode);
        let text = "";
        let written = node.start;
        for (const child of children.sort((a, b) => a.start - b.start)) {
          if (child.start < written) continue; // the two halves of a shorthand `{ name }`
          text += code.slice(written, child.start) + write(child);
          written = child.end;
        }
        return text + code.slice(written, node.end);
      };
      const statements = this.parse(code).body as unknown as Node[];
      const isImport = ({ type }: Node) => type === "ImportDeclaration";
      const rest = statements
        .filter((statement) => !isImport(statement))
        .map(write)
        .join("\n");
      const isUsed = ({ specifiers }: Node) => {
        const names = (specifiers as { local: { name: string } }[]).map(({ local }) => local.name);
        return names.length === 0 || names.some((name) => rest.includes(name));
      };
      const imports = statements.filter(isImport).filter(isUsed).map(write);
      return { code: [...imports, rest].join("\n"), map: null };
    },
  },
});

export type Node = { type: string; start: number; end: number } & Record<string, unknown>;

const isNode = (value: unknown): value is Node => typeof (value as Node | null)?.type === "string";

/** Answers with what stands in the place of an expression, with nothing for one that stays. `write` writes a part of it. */
type Replace = (node: Node, write: (part: Node) => string) => string | undefined;

/** Writes some expressions of a module anew, and leaves out the imports that nothing needs any more. */
export function rewriteModule(code: string, statements: Node[], replace: Replace) {
  const write = (node: Node): string => {
    const replacement = replace(node, write);
    if (replacement !== undefined) return replacement;
    const children = Object.values(node).flat().filter(isNode);
    let text = "";
    let written = node.start;
    for (const child of children.sort((a, b) => a.start - b.start || b.end - a.end)) {
      if (child.start < written) continue; // the two halves of a shorthand `{ name }`
      text += code.slice(written, child.start) + write(child);
      written = child.end;
    }
    return text + code.slice(written, node.end);
  };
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
  return [...imports, rest].join("\n");
}

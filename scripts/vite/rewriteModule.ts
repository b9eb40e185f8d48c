export type Node = { type: string; start: number; end: number } & Record<string, unknown>;

const isNode = (value: unknown): value is Node => typeof (value as Node | null)?.type === "string";

/**
 * Returns the new code for an expression, or undefined to keep the old code. `writeNode` returns the code for a part of
 * the expression.
 */
type ReplaceNode = (node: Node, writeNode: (part: Node) => string) => string | undefined;

/** Replaces expressions in a module, and removes imports that are no longer used. */
export function rewriteModule(code: string, program: { body: object[] }, replace: ReplaceNode) {
  const statements = program.body as Node[];
  const writeNode = (node: Node): string => {
    const replacement = replace(node, writeNode);
    if (replacement !== undefined) return replacement;
    const children = Object.values(node).flat().filter(isNode);
    let text = "";
    let position = node.start;
    for (const child of children.sort((a, b) => a.start - b.start || b.end - a.end)) {
      if (child.start < position) continue; // in a shorthand `{ name }`, key and value are the same code
      text += code.slice(position, child.start) + writeNode(child);
      position = child.end;
    }
    return text + code.slice(position, node.end);
  };
  const isImport = ({ type }: Node) => type === "ImportDeclaration";
  const codeWithoutImports = statements
    .filter((statement) => !isImport(statement))
    .map(writeNode)
    .join("\n");
  const isImportUsed = ({ specifiers }: Node) => {
    const names = (specifiers as { local: { name: string } }[]).map(({ local }) => local.name);
    return names.length === 0 || names.some((name) => codeWithoutImports.includes(name));
  };
  const imports = statements.filter(isImport).filter(isImportUsed).map(writeNode);
  return [...imports, codeWithoutImports].join("\n");
}

import type { Plugin } from "vite";
import { importForBrand } from "./importForBrand.ts";
import { type Node, rewriteModule } from "./rewriteModule.ts";

/** Large tables of constants, with the files that export them. */
const TABLE_FILES = {
  ACTION_TYPES: "/src/core/actionTypes.ts",
  FORM_NAMES: "/src/core/formNames.ts",
  WAITING_FOR: "/src/core/waitingFor.ts",
  appMessages: "/src/brand/messages/appMessages.ts",
};

type ConstantTable = Record<string, unknown>;

async function readTable([name, file]: [string, string], fleetCode: string): Promise<[string, ConstantTable]> {
  const module = await importForBrand<Record<string, ConstantTable>>(file, fleetCode);
  return [name, module[name] ?? {}];
}

/**
 * Replaces e.g. `appMessages.home` with its value so that each chunk contains only the constants that it uses. If a
 * table is used in any other way, the chunk contains the whole table. For `appMessages`, the build fails instead.
 */
export const inlineConstants = (fleetCode: string): Plugin => {
  let tables = new Map<unknown, ConstantTable>();
  return {
    name: "inline-constants",
    apply: "build",
    async buildStart() {
      tables = new Map(await Promise.all(Object.entries(TABLE_FILES).map((table) => readTable(table, fleetCode))));
    },
    transform: {
      filter: { id: "**/src/**", code: new RegExp(`\\b(${Object.keys(TABLE_FILES).join("|")})\\.`) },
      handler(code, id) {
        // Declare each message once per module so that it is the same object in every render.
        const constants = new Map<string, string>();
        const isAppMessage = (node: unknown) => (node as { object?: Node }).object?.name === "appMessages";
        const rewritten = rewriteModule(code, this.parse(code), (node) => {
          // Each chunk has its own copy of a message, so `===` could be false for the same message.
          if (node.type === "BinaryExpression" && (isAppMessage(node.left) || isAppMessage(node.right))) {
            this.error(
              "Compare messages by their id: the same message can be a different object in another chunk",
              node.start,
            );
          }
          if (node.type === "Identifier" && node.name === "appMessages" && !id.endsWith(TABLE_FILES.appMessages)) {
            this.error(
              "Use a single message, e.g. appMessages.home. Otherwise, the chunk contains the whole catalogue, 36 kB",
              node.start,
            );
          }
          if (node.type !== "MemberExpression" || node.computed) return;
          const table = tables.get((node.object as Node).name);
          if (!table) return;
          const name = String((node.property as Node).name);
          const value = JSON.stringify(table[name]) ?? "undefined";
          if (!value.startsWith("{")) return value;
          constants.set(`message_${name}`, value);
          return `message_${name}`;
        });
        const declarations = [...constants].map(([name, value]) => `const ${name} = ${value};`);
        return { code: [...declarations, rewritten].join("\n"), map: null };
      },
    },
  };
};

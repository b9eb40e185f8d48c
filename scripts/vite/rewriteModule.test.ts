import { parseAst } from "vite";
import { expect, test } from "vitest";
import { type Node, rewriteModule } from "./rewriteModule";

const rewrite = (code: string) =>
  rewriteModule(code, parseAst(code), ({ type, object }) =>
    type === "MemberExpression" && (object as Node).name === "texts" ? "value" : undefined,
  );

test.each([
  ["show(texts.home, [texts.spa])", "show(value, [value])"],
  // The parser returns `title` twice here: as the key and as part of the value.
  ["const Row = ({ title = texts.home, icon }) => title;", "const Row = ({ title = value, icon }) => title;"],
  ["const { home } = all, shown = { home };", "const { home } = all, shown = { home };"],
  [
    'import { texts } from "./texts";\nimport { show } from "./show";\nshow(texts.home);',
    'import { show } from "./show";\nshow(value);',
  ],
])("replaces only the constants in: %s", (code, expected) => {
  expect(rewrite(code)).toBe(expected);
});

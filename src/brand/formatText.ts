import type { ReactNode } from "react";

export type MessageValues = Record<string, ReactNode | Date>;

/**
 * Splits a message at its outermost braces: "a {b {c}} d" becomes ["a ", "b {c}", " d"]. The items with an odd index
 * were in braces.
 */
function splitAtBraces(message: string) {
  const pieces = [""];
  let depth = 0;
  for (const part of message.split(/([{}])/)) {
    if (part === "}") depth -= 1;
    const isOuterBrace = depth === 0 && (part === "{" || part === "}");
    if (isOuterBrace) pieces.push("");
    else pieces[pieces.length - 1] += part;
    if (part === "{") depth += 1;
  }
  if (depth !== 0) throw new SyntaxError(`Unbalanced braces in "${message}"`);
  return pieces;
}

const wasInBraces = (index: number) => index % 2 === 1;

/** Parses "one {# Person} other {# People}" into `{ one: "# Person", other: "# People" }`. */
function parseOptions(text: string): Record<string, string | undefined> {
  const pieces = splitAtBraces(text);
  return Object.fromEntries(
    pieces.flatMap((piece, index) => (wasInBraces(index) ? [[pieces[index - 1]?.trim(), piece]] : [])),
  );
}

/** Matches "name" and "name, plural, one {…} other {…}". */
const ARGUMENT_PATTERN = /^\s*([^\s,]+)\s*(?:,\s*(?:plural|select)\s*,(.*))?$/s;
const pluralRules = new Intl.PluralRules("en-US");

function formatArgument(argument: string, values: MessageValues): ReactNode | ReactNode[] {
  const [, name = "", optionsText] = ARGUMENT_PATTERN.exec(argument) ?? [];
  if (!(name in values)) throw new ReferenceError(name);
  const value = values[name] as ReactNode;
  if (optionsText === undefined) return typeof value === "number" ? String(value) : value;

  const options = parseOptions(optionsText);
  const number = Number(value);
  const option =
    options[`=${value}`] ?? options[String(value)] ?? options[pluralRules.select(number)] ?? options.other ?? "";
  return formatParts(Number.isNaN(number) ? option : option.replaceAll("#", number.toLocaleString("en-US")), values);
}

const formatParts = (message: string, values: MessageValues): ReactNode[] =>
  splitAtBraces(message).flatMap((piece, index) => (wasInBraces(index) ? formatArgument(piece, values) : piece || []));

/**
 * Inserts the values into a message. Supports the part of the ICU message syntax that the catalogue uses: plain values,
 * `plural` and `select`. Returns the message unchanged if there are no values or one of them is missing.
 */
export function formatText(text: string, values?: MessageValues): ReactNode[] {
  if (!values || !text.includes("{")) return [text];
  try {
    return formatParts(text, values);
  } catch {
    return [text];
  }
}

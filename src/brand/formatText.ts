import type { ReactNode } from "react";

/** A choice between texts, by a word or by a number. */
interface ChoicePart {
  name: string;
  options: Record<string, MessagePart[]>;
}
/** A text, the name of a value, or a choice. */
type MessagePart = string | { name: string } | ChoicePart;

export type MessageValues = Record<string, ReactNode | Date>;

const NEXT_BRACE_PATTERN = /[{}]|$/g;
const ARGUMENT_PATTERN = /\{\s*([^\s,{}]+)\s*(,\s*(?:plural|select)\s*,)?\s*/y;
const OPTION_PATTERN = /\s*([^\s{}]+)\s*\{/y;

function match(pattern: RegExp, text: string, start: number) {
  pattern.lastIndex = start;
  return pattern.exec(text);
}

/** Reads up to the brace that closes what `start` stands in. */
function parseMessage(text: string, start = 0): { parts: MessagePart[]; end: number } {
  const parts: MessagePart[] = [];
  let end = start;
  for (;;) {
    const next = match(NEXT_BRACE_PATTERN, text, end)?.index ?? text.length;
    if (next > end) parts.push(text.slice(end, next));
    end = next;
    if (text[end] !== "{") return { parts, end };

    const argument = match(ARGUMENT_PATTERN, text, end);
    if (!argument) throw new SyntaxError(`Can't read "${text}"`);
    const [{ length }, name = "", isChoice] = argument;
    end += length;
    if (isChoice) {
      const options: ChoicePart["options"] = {};
      for (let option = match(OPTION_PATTERN, text, end); option; option = match(OPTION_PATTERN, text, end)) {
        const content = parseMessage(text, end + option[0].length);
        options[option[1] ?? ""] = content.parts;
        end = content.end + 1;
      }
      parts.push({ name, options });
      end = text.indexOf("}", end);
    } else parts.push({ name });
    end += 1;
  }
}

const parseCache = new Map<string, MessagePart[]>();

function getParsedMessage(text: string) {
  const parts = parseCache.get(text) ?? parseMessage(text).parts;
  parseCache.set(text, parts);
  return parts;
}

const pluralRules = new Intl.PluralRules("en-US");

function formatParts(parts: MessagePart[], values: MessageValues, count?: number): ReactNode[] {
  return parts.flatMap((part) => {
    if (typeof part === "string")
      return count === undefined ? part : part.replaceAll("#", count.toLocaleString("en-US"));
    if (!(part.name in values)) throw new ReferenceError(part.name);
    const value = values[part.name] as ReactNode;
    if (!("options" in part)) return typeof value === "number" ? String(value) : value;
    const { options } = part;
    const number = Number(value);
    const chosen =
      options[`=${value}`] ?? options[String(value)] ?? options[pluralRules.select(number)] ?? options.other;
    return formatParts(chosen ?? [], values, Number.isNaN(number) ? undefined : number);
  });
}

/**
 * The text with the values in their places. Of the message syntax it knows what the catalogue uses: plain values,
 * `plural` and `select`. Without values, or when one isn't named among them, the text stays as it is.
 */
export function formatText(text: string, values?: MessageValues): ReactNode[] {
  if (!values || !text.includes("{")) return [text];
  try {
    return formatParts(getParsedMessage(text), values);
  } catch {
    return [text];
  }
}

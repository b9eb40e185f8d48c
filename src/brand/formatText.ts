import type { ReactNode } from "react";

/** A choice between texts, by a word or by a number. */
interface Choice {
  name: string;
  options: Record<string, Part[]>;
}
/** A text, the name of a value, or a choice. */
type Part = string | { name: string } | Choice;

export type TextValues = Record<string, ReactNode | Date>;

const END = /[{}]|$/g;
const ARGUMENT = /\{\s*([^\s,{}]+)\s*(,\s*(?:plural|select)\s*,)?\s*/y;
const OPTION = /\s*([^\s{}]+)\s*\{/y;

function match(pattern: RegExp, text: string, start: number) {
  pattern.lastIndex = start;
  return pattern.exec(text);
}

/** Reads up to the brace that closes what `start` stands in. */
function parse(text: string, start = 0): { parts: Part[]; end: number } {
  const parts: Part[] = [];
  let end = start;
  for (;;) {
    const next = match(END, text, end)?.index ?? text.length;
    if (next > end) parts.push(text.slice(end, next));
    end = next;
    if (text[end] !== "{") return { parts, end };

    const argument = match(ARGUMENT, text, end);
    if (!argument) throw new SyntaxError(`Can't read "${text}"`);
    const [{ length }, name = "", isChoice] = argument;
    end += length;
    if (isChoice) {
      const options: Choice["options"] = {};
      for (let option = match(OPTION, text, end); option; option = match(OPTION, text, end)) {
        const content = parse(text, end + option[0].length);
        options[option[1] ?? ""] = content.parts;
        end = content.end + 1;
      }
      parts.push({ name, options });
      end = text.indexOf("}", end);
    } else parts.push({ name });
    end += 1;
  }
}

const parsed = new Map<string, Part[]>();

function partsOf(text: string) {
  const parts = parsed.get(text) ?? parse(text).parts;
  parsed.set(text, parts);
  return parts;
}

const pluralRules = new Intl.PluralRules("en-US");

function fill(parts: Part[], values: TextValues, count?: number): ReactNode[] {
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
    return fill(chosen ?? [], values, Number.isNaN(number) ? undefined : number);
  });
}

/**
 * The text with the values in their places. Of the message syntax it knows what the catalogue uses: plain values,
 * `plural` and `select`. Without values, or when one isn't named among them, the text stays as it is.
 */
export function formatText(text: string, values?: TextValues): ReactNode[] {
  if (!values || !text.includes("{")) return [text];
  try {
    return fill(partsOf(text), values);
  } catch {
    return [text];
  }
}

import { CONTENT_ROOT } from "../world/brand";
import { type ContentRecord, getRecordPath } from "./ContentRecord";

type RecordFilter = (record: ContentRecord) => boolean;

/** Splits a query at its commas, except for commas inside parentheses. */
function splitClauses(text: string) {
  const clauses = [""];
  let depth = 0;
  for (const character of text) {
    if (character === "(") depth += 1;
    if (character === ")") depth -= 1;
    if (character === "," && depth === 0) clauses.push("");
    else clauses[clauses.length - 1] += character;
  }
  return clauses.filter(Boolean);
}

/** Returns a field by its path, e.g. "data.priority". */
const getField = (record: ContentRecord, path: string) =>
  path.split(".").reduce<unknown>((value, key) => (value as Record<string, unknown> | undefined)?.[key], record);

const matchesValue = (value: unknown, wanted: string): boolean =>
  Array.isArray(value)
    ? value.some((entry) => matchesValue(entry, wanted))
    : String(value ?? "").toLowerCase() === wanted.toLowerCase();

/**
 * Parses a clause of a query: `field:value`, `references(path)`, a list of alternatives in parentheses, or a range of
 * days such as `data.date:between(date(2026-05-01),date(2026-05-08))`.
 */
function parseClause(clause: string): RecordFilter {
  const [, group] = /^\((.*)\)$/.exec(clause) ?? [];
  if (group !== undefined) {
    const filters = splitClauses(group).map(parseClause);
    return (record) => filters.some((test) => test(record));
  }
  const [, target] = /^references\((.*)\)$/.exec(clause) ?? [];
  if (target !== undefined) return ({ data }) => JSON.stringify(data).includes(`"${target}"`);
  const [, field = "", wanted = ""] = /^([^:]+):=?(.*)$/.exec(clause) ?? [];
  const [, from, to = from] = /^(?:between\()?date\(([^)]*)\)(?:,date\(([^)]*)\)\))?$/.exec(wanted) ?? [];
  if (from === undefined || to === undefined) return (record) => matchesValue(getField(record, field), wanted);
  return (record) => {
    const day = String(getField(record, field)).slice(0, 10);
    return from.slice(0, 10) <= day && day <= to.slice(0, 10);
  };
}

/**
 * Returns a function that compares records for sorting, e.g. by "data.active DESC". Records without the field come
 * last.
 */
function createComparator(orderby: string) {
  const [field = "name", direction] = orderby.split(" ");
  const sign = direction === "DESC" ? -1 : 1;
  return (a: ContentRecord, b: ContentRecord) => {
    const first = getField(a, field);
    const second = getField(b, field);
    if (first === undefined || second === undefined) return Number(first === undefined) - Number(second === undefined);
    return sign * String(first).localeCompare(String(second), "en", { numeric: true });
  };
}

/**
 * Searches the records as the content service does. The parameters are root, type, query, order, offset and page size.
 */
export function searchRecords(records: ContentRecord[], { r = "", t = "", q = "", orderby = "name", o = "", p = "" }) {
  const roots = r.toLowerCase().split(",");
  const types = t.split(",");
  const filters = splitClauses(q).map(parseClause);
  const found = records
    .filter(({ root = CONTENT_ROOT, type }) => roots.includes(root) && types.includes(type))
    .filter((record) => filters.every((test) => test(record)))
    .sort(createComparator(orderby || "name"));
  const offset = Number(o) || 0;
  const pageSize = Number(p) || 1000;
  return { results: found.slice(offset, offset + pageSize), page: { offset, pageSize, total: found.length } };
}

export const findRecordByPath = (records: ContentRecord[], path: string) =>
  records.find((record) => getRecordPath(record) === path);

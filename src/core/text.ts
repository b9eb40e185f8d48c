const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/**
 * Applies `change` to each word of a string. Words are separated by spaces. If the value isn't a string, returns it
 * unchanged, or throws if `strict` is set.
 */
function mapWords<Value>(text: Value, change: (word: string) => string, { strict = false } = {}) {
  if (typeof text === "string") return text.split(" ").map(change).join(" ");
  if (strict) throw new TypeError(`Expected a string, got ${typeof text}`);
  return text;
}

export const toTitleCase = <Value>(text: Value, options?: { strict?: boolean }) => mapWords(text, capitalize, options);

/** Also capitalizes words in parentheses: "(formerly" becomes "(Formerly". */
export const toTitleCaseKeepParenthesis = <Value>(text: Value, options?: { strict?: boolean }) =>
  mapWords(text, (word) => (/^\(./.test(word) ? `(${capitalize(word.slice(1))}` : capitalize(word)), options);

export const capitalizeAfterParenthesis = <Value>(text: Value) =>
  typeof text === "string" ? text.replace(/\([a-z]/g, (start) => start.toUpperCase()) : text;

const STATES_AND_PROVINCES =
  "AL AK AZ AR CA CO CT DE DC FL GA HI ID IL IN IA KS KY LA ME MD MA MI MN MS MO MT NE NV NH NJ NM NY NC ND OH OK OR PA " +
  "RI SC SD TN TX UT VT VA WA WV WI WY AB BC MB NB NL NS NT NU ON PE QC SK YT";
/** Words that stay uppercase in the names of ports and piers. */
const TITLE_CASE_KEEP_UPPER = new Set(
  `${STATES_AND_PROVINCES} US USA UK UAE I II III IV VI VII VIII IX XI XII`.split(" "),
);
export const toTitleCaseKeepAbbreviations = <Value>(text: Value, options?: { strict?: boolean }) =>
  mapWords(
    text,
    (word) => (TITLE_CASE_KEEP_UPPER.has(word.toUpperCase()) ? word.toUpperCase() : capitalize(word)),
    options,
  );

export function titleAttributes(text: string) {
  const title = toTitleCase(text);
  return { "aria-label": title, title };
}

interface PersonName {
  firstName?: string | null;
  lastName?: string | null;
}
/** Joins a first and last name, e.g. "John Smith", without changing their case. */
export const joinNames = ({ firstName, lastName }: PersonName = {}) => [firstName, lastName].filter(Boolean).join(" ");

/** Returns a name like "Mr. John Smith", in title case. */
export const formatFullName = ({ title, firstName, lastName }: PersonName & { title?: string | null }) =>
  toTitleCase(`${title ? `${title}. ` : ""}${firstName ? `${firstName} ` : ""}${lastName ?? ""}`);

/**
 * Returns the guest's age as a suffix, e.g. " (11)", if someone else in the party has the same name. Otherwise, returns
 * an empty string.
 */
export function formatAgeIfNameShared<Guest extends PersonName & { age?: number }>(
  guest: Guest,
  party: readonly Guest[],
) {
  const getLowercaseName = (named: PersonName) => joinNames(named).toLowerCase();
  const guestsWithSameName = party.filter((other) => getLowercaseName(other) === getLowercaseName(guest));
  return guestsWithSameName.length > 1 && guest.age != null ? ` (${guest.age})` : "";
}

export function truncateWords(text: string, count: number) {
  if (!text || count <= 0) return text;
  const words = text.split(" ");
  return words.slice(0, count).join(" ") + (words.length > count ? "..." : "");
}

/** Converts a loyalty level to the app's spelling: "Four Star Member" becomes "4 Star Tollard". */
export function normalizeLoyaltyText(text: string) {
  const starIndex = ["one", "two", "three", "four", "five"].findIndex((word) =>
    new RegExp(`${word} star`, "i").test(text),
  );
  const levelName = starIndex < 0 ? text : `${starIndex + 1} Star Tollard`;
  // A new member has no level yet, so "New Member" becomes an empty string.
  const level = levelName.replace(/new.*$/is, "");
  return /unknown/i.test(level) ? "" : level;
}

export const formatUsPhone = (text: string) => text.replace(/^(.{3})(.{3})(.{4})$/s, "($1) $2-$3");

/** Returns a hash between 0 and 268435455, e.g. to always choose the same image for the same string. */
export function stringHash(text: string) {
  let hash = 0;
  for (let index = 0; index < text.length; index++) hash = ((hash << 5) - hash + text.charCodeAt(index)) | 0;
  return hash & 0xfffffff;
}

/** Joins the parts of a key, e.g. a content page's root and id. */
export const joinKey = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join("-");

/** Returns the path segment after the prefix, e.g. "b" for the path "/a/b/c" and the prefix "/a". */
export function pathSegmentAfter(path: string, prefix: string) {
  const [, ...rest] = path.split(`${prefix}/`);
  const [segment] = rest.join(`${prefix}/`).split("/");
  if (!segment) throw new Error(`"${path}" has no segment after "${prefix}"`);
  return segment;
}

export const pathDepth = (path: string) => path.split("/").filter(Boolean).length;

/** Returns "A" for adults, who have the code "A" or "AD", and "C" for children. */
export const ageCategory = (ageCode?: string | null) => (ageCode === "A" || ageCode === "AD" ? "A" : "C");

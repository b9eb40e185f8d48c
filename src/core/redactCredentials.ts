import { ACTION_TYPES } from "./actionTypes";
import { isPlainRecord } from "./isPlainRecord";

/**
 * A field contains a credential if its name contains one of these parts or equals one of the names below. The
 * comparison ignores case.
 */
const CREDENTIAL_NAME_PARTS = "password|token";
const CREDENTIAL_NAMES =
  "answer|api-?key|authorization|confirmationresetcode|creditcardinfo|creditcardnumber|mastercardsessionid|owniddata|" +
  "onboardcc|passphrase|resboardcc|resetcode|secret|secretanswer2?|sourceoffunds";
const CREDENTIAL_NAME_PATTERN = new RegExp(`${CREDENTIAL_NAME_PARTS}|^(${CREDENTIAL_NAMES})$`, "i");

/**
 * Matches `password=…` in a body or URL, and `"password":"…"` in JSON that is cut off or nested in another string. The
 * first group is the name. The second group contains the backslashes before a quote in nested JSON. The value ends at
 * the next quote with the same backslashes or, if the JSON is cut off, at the end of the string.
 */
const CREDENTIAL_PAIR_PATTERN = new RegExp(
  `((?:${CREDENTIAL_NAME_PARTS})[^\\s"=&?#\\\\]*|\\b(?:${CREDENTIAL_NAMES}))(?:=[^&#\\s]*|(\\\\*)"\\s*:\\s*\\2"(?:\\\\.|[^\\\\])*?(?:\\2"|$))`,
  "gi",
);

/**
 * Matches URLs that end with a key card's number. With this number, a birth date and a cabin, anyone could sign in as
 * the guest.
 */
const KEY_CARD_URL_PATTERN = /(\/keyCard\/validate\/|\/user\/id\/)[^/?#"\s]+/gi;

/** Whether a field or header with this name holds a password, token, security answer or payment card. */
export const isCredentialName = (name: string) => CREDENTIAL_NAME_PATTERN.test(name);

let readCredentials: () => unknown = () => undefined;

/**
 * Called at startup. `read` returns the guest's tokens and the values typed into forms, because these may also appear
 * in error messages and URLs.
 */
export function setCredentialsReader(read: () => unknown) {
  readCredentials = read;
}

/**
 * Returns the passwords and tokens at any depth. Skips security answers and short strings, because they could match
 * ordinary words.
 */
function findSecrets(value: unknown, seen = new Set<unknown>()): string[] {
  if (typeof value !== "object" || value === null || seen.has(value)) return [];
  seen.add(value);
  return Object.entries(Object(toPlainValue(value))).flatMap(([name, entry]) => {
    if (typeof entry !== "string") return findSecrets(entry, seen);
    return isCredentialName(name) && !/answer/i.test(name) && entry.length > 5 ? [entry] : [];
  });
}

/**
 * Whether an action belongs to a secret form field. The payload of such an action is the typed value, and `meta.field`
 * is the field's name.
 */
const isCredentialFieldAction = ({ meta }: Record<string, unknown>) =>
  isPlainRecord(meta) && typeof meta.field === "string" && (isCredentialName(meta.field) || /code$/i.test(meta.field));

function parseJsonObject(text: string): object | undefined {
  if (!/^\s*[[{]/.test(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Converts a value to a plain object or array so that its fields can be copied. Other values become a string. */
function toPlainValue(value: object): unknown {
  if (Array.isArray(value) || isPlainRecord(value)) return value;
  if (value instanceof Error) {
    const { name, message, stack } = value;
    return { name, message, stack, ...(value as object) };
  }
  if (value instanceof Map) return Object.fromEntries(value);
  if (value instanceof Set) return [...value];
  return "toJSON" in value && typeof value.toJSON === "function" ? value.toJSON() : `${value}`;
}

/**
 * Returns a copy without passwords, tokens, security answers, reset codes and payment cards. Everything that is logged,
 * reported or sent to analytics passes through here. A string is treated as a request's body: if it is neither JSON nor
 * URL-encoded, the result is an empty string. To redact a message, pass it in an array or object.
 */
export function redactCredentials<Value>(value: Value): Value {
  const body = typeof value === "string" ? parseJsonObject(value) : undefined;
  if (typeof value === "string" && !body && !/^[^=&\s]+=\S*$/.test(value)) return "" as Value;

  const secrets = findSecrets([readCredentials(), body ?? value])
    .sort((one, other) => other.length - one.length)
    // `encodeURIComponent` throws if a string contains half of a surrogate pair.
    .flatMap((secret) => [secret, encodeURIComponent(secret.replace(/\p{Surrogate}/gu, ""))]);
  const ancestors = new Set<unknown>();

  const redactText = (text: string) => {
    const record = parseJsonObject(text);
    if (record) return JSON.stringify(redact(record));
    return secrets
      .reduce((redacted, secret) => redacted.replaceAll(secret, ":token"), text)
      .replace(CREDENTIAL_PAIR_PATTERN, "$1=")
      .replace(KEY_CARD_URL_PATTERN, "$1:card");
  };

  const redactFields = (record: Record<string, unknown>) => {
    const isCredentialField = (name: string) =>
      isCredentialName(name) ||
      (name === "payload" && isCredentialFieldAction(record)) ||
      // These two fields contain a key card's number.
      (name === "key" && "secret" in record) ||
      (name === "code" && record.type === ACTION_TYPES.KEYCARD_SCAN);
    // Keep booleans such as `fromPasswordReset`, which reveal no secret.
    const fields = Object.entries(record).filter(
      ([name, entry]) => typeof entry === "boolean" || !isCredentialField(name),
    );
    return Object.fromEntries(fields.map(([name, entry]) => [name, redact(entry)]));
  };

  const redact = (entry: unknown): unknown => {
    if (typeof entry === "string") return redactText(entry);
    if (typeof entry !== "object" || entry === null) return entry;
    if (ancestors.has(entry)) return undefined;
    ancestors.add(entry);
    const copy = redactContent(toPlainValue(entry));
    ancestors.delete(entry);
    return copy;
  };

  const redactContent = (content: unknown) => {
    if (Array.isArray(content)) return content.map(redact);
    return isPlainRecord(content) ? redactFields(content) : redact(content);
  };

  return redact(value) as Value;
}

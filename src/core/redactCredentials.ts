import { ACTION_TYPES } from "./actionTypes";
import { isPlainRecord } from "./isPlainRecord";

/** Parts of a name and whole names, in any letter case. */
const CREDENTIAL_NAME_PARTS = "password|token";
const CREDENTIAL_NAMES =
  "answer|api-?key|authorization|confirmationresetcode|creditcardinfo|creditcardnumber|mastercardsessionid|owniddata|" +
  "onboardcc|passphrase|resboardcc|resetcode|secret|secretanswer2?|sourceoffunds";
const CREDENTIAL_NAME_PATTERN = new RegExp(`${CREDENTIAL_NAME_PARTS}|^(${CREDENTIAL_NAMES})$`, "i");

/** `password=…` in a body or an address, and `"password":"…"` in a JSON text that broke off or stands within another. */
const CREDENTIAL_PAIR_PATTERN = new RegExp(
  `((?:${CREDENTIAL_NAME_PARTS})[^\\s"=&?#\\\\]*|\\b(?:${CREDENTIAL_NAMES}))(?:=[^&#\\s]*|(\\\\*)"\\s*:\\s*\\2"(?:\\\\.|[^\\\\])*?(?:\\2"|$))`,
  "gi",
);

/** With birth date and cabin the number of a key card signs its holder in. These addresses end on one. */
const KEY_CARD_URL_PATTERN = /(\/keyCard\/validate\/|\/user\/id\/)[^/?#"\s]+/gi;

/** Whether a field or header of this name holds a password, a token, an answer or a payment card. */
export const isCredentialName = (name: string) => CREDENTIAL_NAME_PATTERN.test(name);

let readCredentials: () => unknown = () => undefined;

/** Start-up says where the guest's tokens and what is typed into forms stand: errors may repeat them, and addresses. */
export function setCredentialsReader(read: () => unknown) {
  readCredentials = read;
}

/** Passwords and tokens at any depth. Answers and short texts would hit ordinary words. */
function findSecrets(value: unknown, seen = new Set<unknown>()): string[] {
  if (typeof value !== "object" || value === null || seen.has(value)) return [];
  seen.add(value);
  return Object.entries(Object(toPlainValue(value))).flatMap(([name, entry]) => {
    if (typeof entry !== "string") return findSecrets(entry, seen);
    return isCredentialName(name) && !/answer/i.test(name) && entry.length > 5 ? [entry] : [];
  });
}

/** A change or blur of a form carries what was typed as payload and the field's name in `meta`. */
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

/** What can be copied field by field; a text of anything else. */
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
 * A copy without passwords, tokens, answers, reset codes and payment cards, for everything that is logged, reported or sent to
 * analytics. Takes a record, a list or the text of a request's body; a body that can't be read becomes empty.
 */
export function redactCredentials<Value>(value: Value): Value {
  const body = typeof value === "string" ? parseJsonObject(value) : undefined;
  if (typeof value === "string" && !body && !/^[^=&\s]+=\S*$/.test(value)) return "" as Value;

  const secrets = findSecrets([readCredentials(), body ?? value])
    .sort((one, other) => other.length - one.length)
    // A lone half of a character can't be encoded.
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
      // The number of a key card
      (name === "key" && "secret" in record) ||
      (name === "code" && record.type === ACTION_TYPES.KEYCARD_SCAN);
    // Yes and no tell nothing: "fromPasswordReset".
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

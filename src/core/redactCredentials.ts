import { isPlainRecord } from "./isPlainRecord";

const CREDENTIAL_NAMES = new Set([
  "answer",
  "api-key",
  "authorization",
  "confirmationresetcode",
  "owniddata",
  "passphrase",
  "resetcode",
  "secret",
  "secretanswer",
  "secretanswer2",
]);

/** Whether a field or header of this name holds a password, a token or an answer. */
export const isCredentialName = (name: string) =>
  CREDENTIAL_NAMES.has(name.toLowerCase()) || /password|token/i.test(name);

let readCurrentToken: () => string | undefined = () => undefined;

/** Start-up says where the signed-in guest's token stands: it is a segment of some addresses. */
export function provideCurrentToken(read: () => string | undefined) {
  readCurrentToken = read;
}

/** Texts of the fields called "token" or "authToken", at any depth. Short ones would hit ordinary words. */
function tokensIn(value: unknown, seen = new Set<unknown>()): string[] {
  if (typeof value !== "object" || value === null || seen.has(value)) return [];
  seen.add(value);
  return Object.entries(value).flatMap(([name, entry]) =>
    typeof entry === "string" && /^(auth)?token$/i.test(name) && entry.length > 5 ? [entry] : tokensIn(entry, seen),
  );
}

/** A change or blur of a form carries what was typed as payload and the field's name in `meta`. */
const isTypedCredential = ({ meta }: Record<string, unknown>) =>
  isPlainRecord(meta) && typeof meta.field === "string" && (isCredentialName(meta.field) || /code$/i.test(meta.field));

function parseRecord(text: string): object | undefined {
  if (!/^\s*[[{]/.test(text)) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** "login=a&password=b" and the query of an address lose the values of credentials. */
const redactPairs = (text: string) =>
  text.replace(/(^|[?&#])([^=&?#\s]+)=[^&#\s]*/g, (pair, before, name) =>
    isCredentialName(name) ? `${before}${name}=` : pair,
  );

/**
 * A copy without passwords, tokens, answers and reset codes, for everything that is logged, reported or sent to
 * analytics. Takes a record, a list or the text of a request's body; a body that can't be read becomes empty.
 */
export function redactCredentials<Value>(value: Value): Value {
  const body = typeof value === "string" ? parseRecord(value) : undefined;
  if (typeof value === "string" && !body && !/^[^=&\s]+=\S*$/.test(value)) return "" as Value;

  const tokens = [readCurrentToken(), ...tokensIn(body ?? value)]
    .filter((token) => !!token)
    .flatMap((token) => [token as string, encodeURIComponent(token as string)]);
  const parents = new Set<unknown>();

  const redactText = (text: string) => {
    const record = parseRecord(text);
    if (record) return JSON.stringify(redact(record));
    return redactPairs(tokens.reduce((redacted, token) => redacted.replaceAll(token, ":token"), text));
  };

  const redactFields = (record: Record<string, unknown>) => {
    const isTyped = isTypedCredential(record);
    const fields = Object.entries(record).filter(
      ([name]) => !isCredentialName(name) && !(isTyped && name === "payload"),
    );
    return Object.fromEntries(fields.map(([name, entry]) => [name, redact(entry)]));
  };

  const redact = (entry: unknown): unknown => {
    if (typeof entry === "string") return redactText(entry);
    if (entry instanceof Error) {
      const { name, message, stack } = entry;
      return redactFields({ name, message, stack, ...(entry as object) });
    }
    if (!Array.isArray(entry) && !isPlainRecord(entry)) return entry;
    if (parents.has(entry)) return undefined;
    parents.add(entry);
    const copy = Array.isArray(entry) ? entry.map(redact) : redactFields(entry);
    parents.delete(entry);
    return copy;
  };

  return redact(value) as Value;
}

import { DateTime } from "luxon";

type OptionalString = string | null | undefined;
const createPatternCheck = (pattern: RegExp) => (value: OptionalString) => pattern.test(value?.trim() ?? "");

export const hasText = (value: unknown): value is string => typeof value === "string" && value.trim() !== "";
export const hasValue = (value: unknown) => value !== undefined && value !== null && value !== "";

export const isValidEmail = createPatternCheck(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/);
/** Accepts names such as "'s-Hertogenbosch", "100 Mile House", "Dublin 4", "Biel/Bienne" and "Westward Ho!". */
export const isValidCity = createPatternCheck(/^(?=.*\p{L})[\p{L}\p{M}\d\s.,'‘’`´()/&!-]+$/u);
/** Accepts a flight number without the airline's code, e.g. "1204". */
export const isValidFlightNumber = createPatternCheck(/^\d+[a-z]?$/i);
export const isValidDocumentNumber = createPatternCheck(/^[a-z\d][a-z\d -]*$/i);

const hasPhoneNumberFormat = createPatternCheck(/^\+?[\d\s().-]+$/);
export function isValidPhoneNumber(value: OptionalString, minDigits = 7) {
  const digits = value?.replace(/\D/g, "").length ?? 0;
  return hasPhoneNumberFormat(value) && digits >= minDigits && digits <= 15;
}

/** Whether the guest has finished typing the year. As they type "2026", the date's year is 2, then 20, then 202. */
export const isAfter1900 = (date: DateTime) => date.year > 1900;

/** Whether a travel document's date of issue ("yyyy-MM-dd") is invalid or in the future. */
export function isInvalidIssueDate(value: OptionalString, now = DateTime.now()) {
  const date = DateTime.fromFormat(value ?? "", "yyyy-MM-dd");
  return !isAfter1900(date) || date > now;
}
export function isInvalidExpirationDate(value: OptionalString, now = DateTime.now()) {
  const date = DateTime.fromFormat(value ?? "", "yyyy-MM-dd");
  return !date.isValid || date.endOf("day") < now;
}

/**
 * Patterns that a password must match. `spaces` rejects spaces and all characters that aren't printable ASCII, because
 * the sign-in sends the password in an HTTP header.
 */
const PASSWORD_RULES = {
  min: /^.{7,15}$/s,
  digits: /\d/,
  lowercase: /\p{Ll}/u,
  uppercase: /\p{Lu}/u,
  has: /[^\p{L}\d\s]/u,
  spaces: /^[!-~]*$/,
  not: /^(?!.*password)/is,
};
type PasswordRule = keyof typeof PASSWORD_RULES;

/** Returns the rules that the password breaks. */
export const passwordRuleFailures = (password: OptionalString) =>
  (Object.keys(PASSWORD_RULES) as PasswordRule[]).filter((rule) => !PASSWORD_RULES[rule].test(password ?? ""));

import { DateTime } from "luxon";

type OptionalString = string | null | undefined;
const createPatternCheck = (pattern: RegExp) => (value: OptionalString) => pattern.test(value?.trim() ?? "");

export const hasText = (value: unknown): value is string => typeof value === "string" && value.trim() !== "";
export const hasValue = (value: unknown) => value !== undefined && value !== null && value !== "";

export const isValidEmail = createPatternCheck(/^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/);
export const isValidCity = createPatternCheck(/^\p{L}[\p{L}\p{M}\s.,'’()-]*$/u);
/** Without the airline's code. */
export const isValidFlightNumber = createPatternCheck(/^\d+[a-z]?$/i);
export const isValidDocumentNumber = createPatternCheck(/^[a-z\d][a-z\d -]*$/i);

const hasPhoneNumberFormat = createPatternCheck(/^\+?[\d\s().-]+$/);
export function isValidPhoneNumber(value: OptionalString) {
  const digits = value?.replace(/\D/g, "").length ?? 0;
  return hasPhoneNumberFormat(value) && digits >= 7 && digits <= 15;
}

/** On a keyboard "26" gives the year 26. */
export const isAfter1900 = (date: DateTime) => date.year > 1900;

/** Dates of travel documents, "yyyy-MM-dd". */
export function isInvalidIssueDate(value: OptionalString, now = DateTime.now()) {
  const date = DateTime.fromFormat(value ?? "", "yyyy-MM-dd");
  return !isAfter1900(date) || date > now;
}
export function isInvalidExpirationDate(value: OptionalString, now = DateTime.now()) {
  const date = DateTime.fromFormat(value ?? "", "yyyy-MM-dd");
  return !date.isValid || date.endOf("day") < now;
}

/** A sign-in sends the password as a header, which takes nothing but the characters of `spaces`. */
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

/** The rules that the password breaks. */
export const passwordRuleFailures = (password: OptionalString) =>
  (Object.keys(PASSWORD_RULES) as PasswordRule[]).filter((rule) => !PASSWORD_RULES[rule].test(password ?? ""));

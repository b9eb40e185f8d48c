import { DateTime } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import { hasText, isValidEmail, passwordRuleFailures } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import { passwordRequirementMessages } from "#ui/fields/passwordRequirementMessages";
import { validateBirthDate } from "../validateBirthDate";
import type { RegistrationValues } from "./buildRegistrationBody";

const MINIMUM_AGE = 13;

/**
 * Returns errors for the broken password rules. The error under `field` is an array of the rules' names, which the list
 * of requirements uses. The error under each rule's name is its message.
 */
export function validatePasswordRules(field: string, password?: string): ErrorsByField {
  const brokenRules = passwordRuleFailures(password);
  return {
    ...(brokenRules.length > 0 && { [field]: brokenRules }),
    ...Object.fromEntries(brokenRules.map((rule) => [rule, passwordRequirementMessages[rule]])),
  };
}

interface RegistrationValidationProps {
  /** Whether a passkey is accepted instead of a password. */
  isPasswordOptional?: boolean;
  onboard?: boolean;
  /** Whether the guest has scanned a key card. The form then doesn't ask for the name, date of birth and address. */
  hasScannedKeycard?: boolean;
}

/**
 * Returns the error for a password that contains the word "password" but breaks no other rule. The list of requirements
 * doesn't show this rule, so the form must show an error.
 */
export function getForbiddenWordError(errors: ErrorsByField, field: string) {
  // `not` is the name of the rule that forbids this word.
  const { not: forbiddenWordError, [field]: brokenRules } = errors;
  return forbiddenWordError && (brokenRules as unknown[]).length === 1 ? forbiddenWordError : undefined;
}

function validatePassword(
  { password, ownIdData }: RegistrationValues,
  { isPasswordOptional }: RegistrationValidationProps,
) {
  if (!password && !ownIdData) return { password: appMessages.passwordValidation };
  if (!password && isPasswordOptional) return {};
  const errors = validatePasswordRules("password", password);
  return getForbiddenWordError(errors, "password") ? { ...errors, _error: appMessages.moreCreativePassword } : errors;
}

function isTooYoung({ year, month, day }: RegistrationValues) {
  if (!year || !month || !day) return false;
  return DateTime.fromISO(`${year}-${month}-${day}`, { zone: "utc" }) > DateTime.utc().minus({ years: MINIMUM_AGE });
}

function validatePersonalData(values: RegistrationValues): ErrorsByField {
  return {
    ...(!hasText(values.firstName) && { firstName: appMessages.firstNameValidation }),
    ...(!hasText(values.lastName) && { lastName: appMessages.lastNameValidation }),
    ...validateBirthDate(values),
  };
}

/** Returns the errors of the first step. */
export function validateRegistration(
  values: RegistrationValues,
  props: RegistrationValidationProps = {},
): ErrorsByField {
  const { username, cabinNumber } = values;
  return {
    ...(!username && { username: appMessages.emailValidation }),
    ...(username && !isValidEmail(username) && { username: appMessages.incorrectEmail }),
    ...validatePassword(values, props),
    ...(!props.hasScannedKeycard && validatePersonalData(values)),
    // A form has only one `_error`, so this error replaces the one for the password.
    ...(isTooYoung(values) && { _error: appMessages.ageUnauth }),
    ...(props.onboard && !hasText(cabinNumber) && { cabinNumber: appMessages.stateroomValidation }),
  };
}

const normalizeAnswer = (answer = "") => answer.trim().toLowerCase();

/** Returns the errors of the last step. */
export function validateRegistrationFinalStep(
  values: RegistrationValues,
  { hasScannedKeycard }: RegistrationValidationProps = {},
): ErrorsByField {
  const { countryCode, postalCode, termsOfUse, secretQuestionCode, secretQuestion2Code } = values;
  const { secretAnswer, secretAnswer2 } = values;
  const hasBothAnswers = hasText(secretAnswer) && hasText(secretAnswer2);
  return {
    ...(!hasScannedKeycard && !countryCode && { countryCode: appMessages.countryValidation }),
    ...(!hasScannedKeycard && !hasText(postalCode) && { postalCode: appMessages.postalCodeValidation }),
    ...(!termsOfUse && { termsOfUse: appMessages.termsOfUseValidation }),
    ...(!secretQuestionCode && { secretQuestionCode: appMessages.selectSecurityQuestion }),
    ...(!secretQuestion2Code && { secretQuestion2Code: appMessages.selectSecurityQuestion }),
    ...(!hasText(secretAnswer) && { secretAnswer: appMessages.answerValidation }),
    ...(!hasText(secretAnswer2) && { secretAnswer2: appMessages.answerValidation }),
    ...(hasBothAnswers &&
      normalizeAnswer(secretAnswer) === normalizeAnswer(secretAnswer2) && { _error: appMessages.answersCannotMatch }),
  };
}

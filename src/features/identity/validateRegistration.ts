import { DateTime } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import { hasText, isValidEmail, passwordRuleFailures } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import { passwordRequirementMessages } from "#ui/forms/passwordRequirementMessages";
import { birthDateErrors } from "./birthDateErrors";
import type { RegistrationValues } from "./model/registrationBody";

const YOUNGEST = 13;

/** The broken rules, as the requirement list shows them, and each with its sentence. */
export function passwordRuleErrors(field: string, password?: string): ErrorsByField {
  const failures = passwordRuleFailures(password);
  return {
    ...(failures.length > 0 && { [field]: failures }),
    ...Object.fromEntries(failures.map((rule) => [rule, passwordRequirementMessages[rule]])),
  };
}

/** What else the first step's validation knows. */
interface AccountStepProps {
  /** A passkey does in place of a password. */
  mayBePasswordless?: boolean;
  onboard?: boolean;
}

/** The requirement list has no line for the word "password". */
export const isWordOnlyFault = ({ not, ...errors }: ErrorsByField, field: string) =>
  !!not && (errors[field] as unknown[]).length === 1;

function passwordErrors({ password, ownIdData }: RegistrationValues, { mayBePasswordless }: AccountStepProps) {
  if (!password && !ownIdData) return { password: appMessages.passwordValidation };
  if (!password && mayBePasswordless) return {};
  const errors = passwordRuleErrors("password", password);
  return isWordOnlyFault(errors, "password") ? { ...errors, _error: appMessages.moreCreativePassword } : errors;
}

function isTooYoung({ year, month, day }: RegistrationValues) {
  if (!year || !month || !day) return false;
  return DateTime.fromISO(`${year}-${month}-${day}`, { zone: "utc" }) > DateTime.utc().minus({ years: YOUNGEST });
}

export function validateRegistration(values: RegistrationValues, props: AccountStepProps = {}): ErrorsByField {
  const { username, firstName, lastName, cabinNumber } = values;
  return {
    ...(!username && { username: appMessages.emailValidation }),
    ...(username && !isValidEmail(username) && { username: appMessages.incorrectEmail }),
    ...passwordErrors(values, props),
    ...(!hasText(firstName) && { firstName: appMessages.firstNameValidation }),
    ...(!hasText(lastName) && { lastName: appMessages.lastNameValidation }),
    ...birthDateErrors(values),
    ...(isTooYoung(values) && { _error: appMessages.ageUnauth }),
    ...(props.onboard && !hasText(cabinNumber) && { cabinNumber: appMessages.stateroomValidation }),
  };
}

const plain = (answer = "") => answer.trim().toLowerCase();

export function validateRegistrationFinalStep(values: RegistrationValues): ErrorsByField {
  const { countryCode, postalCode, termsOfUse, secretQuestionCode, secretQuestion2Code } = values;
  const { secretAnswer, secretAnswer2 } = values;
  const hasBoth = hasText(secretAnswer) && hasText(secretAnswer2);
  return {
    ...(!countryCode && { countryCode: appMessages.countryValidation }),
    ...(!hasText(postalCode) && { postalCode: appMessages.postalCodeValidation }),
    ...(!termsOfUse && { termsOfUse: appMessages.termsOfUseValidation }),
    ...(!secretQuestionCode && { secretQuestionCode: appMessages.selectSecurityQuestion }),
    ...(!secretQuestion2Code && { secretQuestion2Code: appMessages.selectSecurityQuestion }),
    ...(!hasText(secretAnswer) && { secretAnswer: appMessages.answerValidation }),
    ...(!hasText(secretAnswer2) && { secretAnswer2: appMessages.answerValidation }),
    ...(hasBoth && plain(secretAnswer) === plain(secretAnswer2) && { _error: appMessages.answersCannotMatch }),
  };
}

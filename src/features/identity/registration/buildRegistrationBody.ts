import { FLEET_CODE } from "#core/settings";

/** Form values from both registration steps. Unlike an interface, this type can be passed on as `FormValues`. */
export type RegistrationValues = {
  username?: string;
  password?: string;
  /** Data from the passwordless service, used instead of a password. */
  ownIdData?: unknown;
  firstName?: string;
  lastName?: string;
  month?: string;
  day?: string;
  year?: string;
  cabinNumber?: string;
  countryCode?: string;
  postalCode?: string;
  secretQuestionCode?: string;
  secretAnswer?: string;
  secretQuestion2Code?: string;
  secretAnswer2?: string;
  marketingOptIn?: boolean;
  termsOfUse?: boolean;
};

interface RegistrationState {
  secretQuestions: readonly { question: string; questionId: string }[];
  /** Id of the guest whose key card was scanned. */
  fidelioId?: unknown;
}

/**
 * Builds the request body for a registration. If `isPasswordOptional` is true and the guest has created a passkey, the
 * body contains the passkey instead of a password.
 */
export function buildRegistrationBody(
  values: RegistrationValues,
  { secretQuestions, fidelioId }: RegistrationState,
  isPasswordOptional = false,
) {
  const { year, month, day, ownIdData } = values;
  const isPasswordless = isPasswordOptional && !!ownIdData;
  const findQuestionText = (code?: string) => secretQuestions.find(({ questionId }) => questionId === code)?.question;
  return {
    acceptedTerms: values.termsOfUse,
    birthDate: year && month && day ? year + month + day : null,
    cabinNumber: values.cabinNumber,
    countryCode: values.countryCode?.toUpperCase(),
    fidelioId: fidelioId ?? undefined,
    firstName: values.firstName,
    lastName: values.lastName,
    marketingOptOut: !values.marketingOptIn,
    password: isPasswordless ? undefined : values.password,
    postalCode: values.postalCode,
    secretQuestion: findQuestionText(values.secretQuestionCode),
    secretQuestionCode: values.secretQuestionCode,
    secretAnswer: values.secretAnswer,
    secretQuestion2: findQuestionText(values.secretQuestion2Code),
    secretQuestion2Code: values.secretQuestion2Code,
    secretAnswer2: values.secretAnswer2,
    userName: values.username?.trim().toLowerCase(),
    type: "MOBILE",
    brand: FLEET_CODE,
    ...(isPasswordless && { ownIdData }),
  };
}

import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isInvalidExpirationDate, isInvalidIssueDate, isValidDocumentNumber } from "#core/fieldChecks";
import { parseIsoUtc } from "#core/time";
import { stateOptions } from "#ui/forms/options/stateOptions";
import { keepErrors } from "../fieldErrors";

/** Values of the forms for travel documents. Dates are "yyyy-MM-dd". */
export interface DocumentValues {
  issueCountryCode?: string;
  docStateCode?: string;
  documentNumber?: string;
  confirmDocumentNumber?: string;
  issueDate?: string;
  expirationDate?: string;
  birthCountryCode?: string;
  placeOfBirth?: string;
  visaRequirement?: boolean;
}

/** What the voyage asks for beyond the fields themselves. */
export interface VoyageRules {
  disembarkDate?: string;
  isPlaceOfBirthRequired?: boolean;
}

export type DocumentValidator = (values: DocumentValues, rules: VoyageRules) => ReturnType<typeof keepErrors>;

const countryError = (code: string | undefined) => !hasValue(code) && appMessages.countryValidation;

const dateError = (date: string | undefined, isInvalid: typeof isInvalidIssueDate) =>
  (!date && appMessages.enterDate) || (isInvalid(date) && appMessages.invalidDate);

const visaError = ({ visaRequirement }: DocumentValues) => !visaRequirement && appMessages.acceptVisaRequirement;

const originErrors = ({ birthCountryCode, placeOfBirth }: DocumentValues, { isPlaceOfBirthRequired }: VoyageRules) => ({
  birthCountryCode: countryError(birthCountryCode),
  placeOfBirth: !!isPlaceOfBirthRequired && !hasValue(placeOfBirth) && appMessages.enterPlaceOfBirth,
});

const numbersDiffer = ({ documentNumber, confirmDocumentNumber }: DocumentValues) =>
  documentNumber !== confirmDocumentNumber && appMessages.documentNumberNoMatch;

export const validateFastCard: DocumentValidator = (values, rules) =>
  keepErrors({
    issueCountryCode: countryError(values.issueCountryCode),
    expirationDate: dateError(values.expirationDate, isInvalidExpirationDate),
    ...originErrors(values, rules),
    visaRequirement: visaError(values),
  });

const licenseNumberError = (number = "") =>
  (!isValidDocumentNumber(number) && appMessages.enterDocumentNumber) ||
  (number.length > 15 && appMessages.documentNumberTooLong) ||
  (number.length < 8 && appMessages.documentNumberTooShort);

/** A state of the country chosen before doesn't show in the list, and counts as none. */
const isStateOf = (country: string | undefined, state: string | undefined) =>
  !!state && stateOptions(country).some(({ value }) => value === state);

export const validateDriverLicense: DocumentValidator = (values, rules) =>
  keepErrors({
    issueCountryCode: countryError(values.issueCountryCode),
    docStateCode: !isStateOf(values.issueCountryCode, values.docStateCode) && appMessages.stateValidation,
    documentNumber: licenseNumberError(values.documentNumber),
    confirmDocumentNumber: licenseNumberError(values.confirmDocumentNumber) || numbersDiffer(values),
    issueDate: dateError(values.issueDate, isInvalidIssueDate),
    expirationDate: dateError(values.expirationDate, isInvalidExpirationDate),
    ...originErrors(values, rules),
    visaRequirement: visaError(values),
  });

/** Only of the neighbours' passports it is known how long their numbers are. */
function passportNumberError(number = "", country = "") {
  const hasKnownLength = ["ca", "us"].includes(country.toLowerCase());
  return (
    (hasKnownLength && number.length > 10 && appMessages.documentNumberTooLong) ||
    (!isValidDocumentNumber(number) && appMessages.enterDocumentNumber) ||
    (hasKnownLength && number.length < 8 && appMessages.documentNumberTooShort)
  );
}

/** The passport must last as long as the voyage. On a keyboard a digit too many gives a year that can't be read. */
function lastsUntil(disembarkDate: string | undefined, expirationDate: string) {
  const expires = parseIsoUtc(expirationDate);
  return expires.isValid && !(parseIsoUtc(disembarkDate).startOf("day") > expires);
}

export const validatePassport: DocumentValidator = (values, { disembarkDate }) => {
  const { issueCountryCode, documentNumber, confirmDocumentNumber, issueDate, expirationDate } = values;
  return keepErrors({
    issueCountryCode: countryError(issueCountryCode),
    documentNumber: passportNumberError(documentNumber, issueCountryCode),
    confirmDocumentNumber: passportNumberError(confirmDocumentNumber, issueCountryCode) || numbersDiffer(values),
    issueDate: isInvalidIssueDate(issueDate) && appMessages.invalidDate,
    expirationDate: expirationDate
      ? !lastsUntil(disembarkDate, expirationDate) && appMessages.invalidDate
      : appMessages.enterDate,
    birthCountryCode: countryError(values.birthCountryCode),
    visaRequirement: visaError(values),
  });
};

export const validateBirthCertificate: DocumentValidator = (values) =>
  keepErrors({ visaRequirement: visaError(values) });

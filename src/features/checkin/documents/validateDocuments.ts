import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isInvalidExpirationDate, isInvalidIssueDate, isValidDocumentNumber } from "#core/fieldChecks";
import { parseIsoUtc } from "#core/time";
import { stateOptions } from "#ui/fields/options/stateOptions";
import { toFieldErrors } from "../wizard/fieldErrors";
import type { DocumentValues } from "./documentValues";

/** Voyage data that document validation depends on. */
export interface VoyageRules {
  disembarkDate?: string;
  isPlaceOfBirthRequired?: boolean;
}

export type DocumentValidator = (values: DocumentValues, rules: VoyageRules) => ReturnType<typeof toFieldErrors>;

const MIN_DOCUMENT_NUMBER_LENGTH = 8;
const MAX_LICENSE_NUMBER_LENGTH = 15;
const MAX_PASSPORT_NUMBER_LENGTH = 10;

const getCountryError = (code: string | undefined) => !hasValue(code) && appMessages.countryValidation;

const getDateError = (date: string | undefined, isInvalid: typeof isInvalidIssueDate) =>
  (!date && appMessages.enterDate) || (isInvalid(date) && appMessages.invalidDate);

const getVisaError = ({ visaRequirement }: DocumentValues) => !visaRequirement && appMessages.acceptVisaRequirement;

const getBirthPlaceErrors = (
  { birthCountryCode, placeOfBirth }: DocumentValues,
  { isPlaceOfBirthRequired }: VoyageRules,
) => ({
  birthCountryCode: getCountryError(birthCountryCode),
  placeOfBirth: !!isPlaceOfBirthRequired && !hasValue(placeOfBirth) && appMessages.enterPlaceOfBirth,
});

const getNumberMismatchError = ({ documentNumber, confirmDocumentNumber }: DocumentValues) =>
  documentNumber !== confirmDocumentNumber && appMessages.documentNumberNoMatch;

export const validateFastCard: DocumentValidator = (values, rules) =>
  toFieldErrors({
    issueCountryCode: getCountryError(values.issueCountryCode),
    expirationDate: getDateError(values.expirationDate, isInvalidExpirationDate),
    ...getBirthPlaceErrors(values, rules),
    visaRequirement: getVisaError(values),
  });

const getLicenseNumberError = (number = "") =>
  (!isValidDocumentNumber(number) && appMessages.enterDocumentNumber) ||
  (number.length > MAX_LICENSE_NUMBER_LENGTH && appMessages.documentNumberTooLong) ||
  (number.length < MIN_DOCUMENT_NUMBER_LENGTH && appMessages.documentNumberTooShort);

/**
 * Whether the state or province belongs to the country. After the guest changes the country, the form may still contain
 * a state from the previous country, although the select field doesn't show it.
 */
const isStateInCountry = (country: string | undefined, state: string | undefined) =>
  !!state && stateOptions(country).some(({ value }) => value === state);

export const validateDriverLicense: DocumentValidator = (values, rules) =>
  toFieldErrors({
    issueCountryCode: getCountryError(values.issueCountryCode),
    docStateCode: !isStateInCountry(values.issueCountryCode, values.docStateCode) && appMessages.stateValidation,
    documentNumber: getLicenseNumberError(values.documentNumber),
    confirmDocumentNumber: getLicenseNumberError(values.confirmDocumentNumber) || getNumberMismatchError(values),
    issueDate: getDateError(values.issueDate, isInvalidIssueDate),
    expirationDate: getDateError(values.expirationDate, isInvalidExpirationDate),
    ...getBirthPlaceErrors(values, rules),
    visaRequirement: getVisaError(values),
  });

/**
 * Returns the error for a passport number. The length is only checked for Canadian and US passports, because the
 * formats of other countries aren't known.
 */
function getPassportNumberError(number = "", country = "") {
  const hasKnownLength = ["ca", "us"].includes(country.toLowerCase());
  return (
    (hasKnownLength && number.length > MAX_PASSPORT_NUMBER_LENGTH && appMessages.documentNumberTooLong) ||
    (!isValidDocumentNumber(number) && appMessages.enterDocumentNumber) ||
    (hasKnownLength && number.length < MIN_DOCUMENT_NUMBER_LENGTH && appMessages.documentNumberTooShort)
  );
}

/**
 * Whether the passport is valid until the end of the voyage. False for an invalid date, e.g. a year typed with five
 * digits.
 */
function isPassportValidUntil(disembarkDate: string | undefined, expirationDate: string) {
  const expires = parseIsoUtc(expirationDate);
  return expires.isValid && !(parseIsoUtc(disembarkDate).startOf("day") > expires);
}

export const validatePassport: DocumentValidator = (values, { disembarkDate }) => {
  const { issueCountryCode, documentNumber, confirmDocumentNumber, issueDate, expirationDate } = values;
  return toFieldErrors({
    issueCountryCode: getCountryError(issueCountryCode),
    documentNumber: getPassportNumberError(documentNumber, issueCountryCode),
    confirmDocumentNumber:
      getPassportNumberError(confirmDocumentNumber, issueCountryCode) || getNumberMismatchError(values),
    issueDate: isInvalidIssueDate(issueDate) && appMessages.invalidDate,
    expirationDate: expirationDate
      ? !isPassportValidUntil(disembarkDate, expirationDate) && appMessages.invalidDate
      : appMessages.enterDate,
    birthCountryCode: getCountryError(values.birthCountryCode),
    visaRequirement: getVisaError(values),
  });
};

export const validateBirthCertificate: DocumentValidator = (values) =>
  toFieldErrors({ visaRequirement: getVisaError(values) });

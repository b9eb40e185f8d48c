import { parseIsoUtc } from "#core/time";
import type { TravelDocument } from "#state/types/checkin";
import { countryOptions } from "#ui/fields/options/countryOptions";
import type { SelectOption } from "#ui/fields/options/SelectOption";

/** Values of a travel document form. Dates have the format "yyyy-MM-dd". */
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

const countries = countryOptions();

/**
 * Returns the option value for a country code. Ignores case, because some lists have codes in upper case and others in
 * lower case.
 */
const findOptionValue = (options: readonly SelectOption[], code: string | undefined) =>
  options.find(({ value }) => value.toLowerCase() === code?.toLowerCase())?.value;

/**
 * Converts a date from the server to "yyyy-MM-dd". Use UTC, because the server sends midnight UTC, which is the
 * previous day in some time zones.
 */
const toIsoDay = (moment: string | undefined) => parseIsoUtc(moment).toISODate() ?? undefined;
const toUtcMidnight = (day: string) => `${day}T00:00:00.000Z`;

/**
 * Converts a stored document to form values. Leaves out the repeated document number and the visa checkbox, because the
 * guest must complete these each time.
 */
export const toDocumentValues = (
  document: TravelDocument,
  placeOfBirth: string | undefined,
  issueCountries: readonly SelectOption[],
): DocumentValues => ({
  issueCountryCode: findOptionValue(issueCountries, document.issueCountryCode),
  docStateCode: document.docStateCode,
  // The server sends null if the document has no number.
  documentNumber: document.documentNumber ?? undefined,
  issueDate: toIsoDay(document.issueDate),
  expirationDate: toIsoDay(document.expirationDate),
  birthCountryCode: findOptionValue(countries, document.birthCountryCode),
  placeOfBirth,
});

/**
 * Converts form values to the travel document that is sent to the server. The place of birth isn't included, because it
 * belongs to the passenger data.
 */
export const toTravelDocument = (
  values: Omit<DocumentValues, "placeOfBirth">,
  documentType: string,
): TravelDocument => {
  const { issueDate, expirationDate, docStateCode } = values;
  return {
    ...values,
    documentType,
    ...(expirationDate && { expirationDate: toUtcMidnight(expirationDate) }),
    ...(issueDate && { issueDate: toUtcMidnight(issueDate) }),
    ...(docStateCode && { issueCityName: docStateCode }),
  };
};

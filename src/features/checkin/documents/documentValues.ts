import { parseIsoUtc } from "#core/time";
import type { TravelDocument } from "#state/types/checkin";
import { countryOptions } from "#ui/fields/options/countryOptions";
import type { SelectOption } from "#ui/fields/options/SelectOption";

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

const countries = countryOptions();

/** Finds the option for a country code, ignoring case: some lists have codes in capitals, others in lower case. */
const findOptionValue = (options: readonly SelectOption[], code: string | undefined) =>
  options.find(({ value }) => value.toLowerCase() === code?.toLowerCase())?.value;

/**
 * Converts the server's date, which is midnight UTC, to "yyyy-MM-dd". In the device's time zone, it may be the day
 * before.
 */
const toIsoDay = (moment: string | undefined) => parseIsoUtc(moment).toISODate() ?? undefined;
const toUtcMidnight = (day: string) => `${day}T00:00:00.000Z`;

/**
 * Converts a stored document to form values. The guest must repeat the document number and accept the visa requirement
 * each time, so these two fields stay empty.
 */
export const toDocumentValues = (
  document: TravelDocument,
  placeOfBirth: string | undefined,
  issueCountries: readonly SelectOption[],
): DocumentValues => ({
  issueCountryCode: findOptionValue(issueCountries, document.issueCountryCode),
  docStateCode: document.docStateCode,
  // The server sends null if it has no number.
  documentNumber: document.documentNumber ?? undefined,
  issueDate: toIsoDay(document.issueDate),
  expirationDate: toIsoDay(document.expirationDate),
  birthCountryCode: findOptionValue(countries, document.birthCountryCode),
  placeOfBirth,
});

/** Converts form values to the document that is sent. The place of birth isn't part of it. */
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

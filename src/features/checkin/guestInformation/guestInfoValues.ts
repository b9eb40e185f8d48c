import { isValidPhoneNumber } from "#core/fieldChecks";
import type { CheckinGuest } from "#state/types/checkin";
import { callingCodeForCountry, callingCodeOptions } from "#ui/fields/options/callingCodes";

/** Values of the form OLCI_GUEST_INFO. Countries are lower-case codes, e.g. "us". */
export interface GuestInfoValues {
  noMiddleName?: boolean;
  middleName?: string;
  nationality?: string;
  countryOfResidence?: string;
  countryCode?: string;
  street1?: string;
  street2?: string;
  city?: string;
  stateCode?: string;
  zipCode?: string;
  eref?: string;
  primaryNumberCode?: string;
  primaryNumber?: string;
  secondaryNumberCode?: string;
  secondaryNumber?: string;
}

const NO_MIDDLE_NAME = "NMN";

export const hasNoMiddleName = ({ middleName }: CheckinGuest) => middleName?.toUpperCase() === NO_MIDDLE_NAME;

/** Stored phone numbers that are longer than this contain a calling code. */
const MAX_LENGTH_WITHOUT_CALLING_CODE = 10;

/** Matches the prefix of a number that already contains its calling code: "+", or "00" as dialed in most countries. */
const INTERNATIONAL_PREFIX = /^(\+|00)\s*/;

/**
 * Whether a phone number without its calling code is valid. Small countries, e.g. Greenland, have calling codes with
 * three digits and phone numbers with only six.
 */
export const isValidNationalNumber = (number: string | undefined, callingCode: string) =>
  isValidPhoneNumber(number, callingCode.length === 3 ? 6 : 7);

/** Matches North American phone numbers without their calling code, e.g. "206-555-0142". */
const HYPHENATED_US_NUMBER = /^\d{3}-\d{3}-\d{4}$/;

/** Longest first, so that "1242" is found before "1". */
const CALLING_CODES = callingCodeOptions()
  .map(({ value }) => value)
  .sort((one, other) => other.length - one.length);

/**
 * Splits a stored phone number into its calling code and the rest, e.g. "12065550142" into "1" and "2065550142". Some
 * stored numbers have no calling code. Long numbers may have another country's calling code.
 */
function splitPhoneNumber(number: string, homeCode = "") {
  const numberWithoutPlus = number.replace(INTERNATIONAL_PREFIX, "");
  // Only a calling code is stored, or no number. The list also contains an empty string, from the options' placeholder.
  if (CALLING_CODES.includes(numberWithoutPlus)) return { code: homeCode, number: "" };
  if (homeCode.startsWith("1") && HYPHENATED_US_NUMBER.test(number)) return { code: homeCode, number };
  const mustHaveCallingCode =
    numberWithoutPlus !== number || numberWithoutPlus.length > MAX_LENGTH_WITHOUT_CALLING_CODE;
  // Other numbers may still start with the calling code of the guest's country of residence.
  const candidates = mustHaveCallingCode ? [homeCode, ...CALLING_CODES] : [homeCode];
  const code = candidates.find(
    (candidate) =>
      candidate &&
      numberWithoutPlus.startsWith(candidate) &&
      // If the rest is too short, the number has no calling code and only starts with the same digits, e.g. "47612345"
      // in Norway.
      isValidNationalNumber(numberWithoutPlus.slice(candidate.length), candidate),
  );
  return code ? { code, number: numberWithoutPlus.slice(code.length).trim() } : { code: homeCode, number };
}

export function toGuestInfoValues(guest: CheckinGuest): GuestInfoValues {
  const { nationality, countryOfResidence, addresses, eref, middleName } = guest;
  const { street1, street2, city, stateCode, zipCode, countryCode, phones } = addresses?.[0] ?? {};
  const homeCode = callingCodeForCountry(countryOfResidence?.code ?? "");
  const primaryPhone = splitPhoneNumber(phones?.[0]?.number ?? "", homeCode);
  const secondaryPhone = splitPhoneNumber(phones?.[1]?.number ?? "", homeCode);
  const lacksMiddleName = hasNoMiddleName(guest);
  return {
    noMiddleName: lacksMiddleName,
    middleName: lacksMiddleName ? "" : middleName,
    nationality: nationality?.code?.toLowerCase(),
    countryOfResidence: countryOfResidence?.code?.toLowerCase(),
    countryCode: countryCode?.toLowerCase(),
    street1,
    street2,
    city,
    stateCode,
    zipCode,
    eref,
    primaryNumberCode: primaryPhone.code,
    primaryNumber: primaryPhone.number,
    secondaryNumberCode: secondaryPhone.code,
    secondaryNumber: secondaryPhone.number,
  };
}

/**
 * Whether a North American number already contains the calling code 1. This can't be checked for other countries,
 * because a number without its calling code may start with the same digits.
 */
const startsWithUsCallingCode = (number: string) => /^1(\D*\d){10}\D*$/.test(number);
/** Whether a North American number already contains its area code. */
const startsWithUsAreaCode = (number: string) => /^\D*(\d\D*){10}$/.test(number);

/** Adds the selected calling code to the number, unless the number already contains one. */
function joinPhoneNumber(code = "", number = "") {
  if (INTERNATIONAL_PREFIX.test(number)) return number.replace(INTERNATIONAL_PREFIX, "");
  // Some North American calling codes contain an area code, e.g. 1787 for Puerto Rico. If the guest has also entered
  // the area code, add only the 1.
  const isNorthAmerican = code.startsWith("1");
  if (isNorthAmerican && startsWithUsCallingCode(number)) return number;
  return isNorthAmerican && startsWithUsAreaCode(number) ? `1${number}` : `${code}${number}`;
}

/** Converts form values to the guest data that is sent to the server. */
export function toGuestInfo(values: GuestInfoValues): Partial<CheckinGuest> {
  const { street1, street2, city, stateCode, countryCode, zipCode, secondaryNumber } = values;
  return {
    eref: values.eref,
    nationality: { code: values.nationality },
    countryOfResidence: { code: values.countryOfResidence },
    addresses: [
      {
        phones: [
          {
            value: null,
            typeCode: "H",
            typeDescription: "HOME",
            number: joinPhoneNumber(values.primaryNumberCode, values.primaryNumber),
          },
          {
            value: null,
            typeCode: "M",
            typeDescription: "MOBILE",
            // Don't save a calling code without a number. Otherwise, the form would later show the code as a phone
            // number.
            number: secondaryNumber ? joinPhoneNumber(values.secondaryNumberCode, secondaryNumber) : "",
            textMessagePreference: "N",
          },
        ],
        street1,
        street2,
        city,
        stateCode,
        countryCode,
        zipCode,
      },
    ],
    middleName: values.noMiddleName || !values.middleName ? NO_MIDDLE_NAME : values.middleName,
  };
}

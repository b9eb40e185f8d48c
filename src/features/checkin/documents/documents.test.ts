import { expect, test } from "vitest";
import { appMessages } from "#brand/messages/appMessages";
import type { TravelInitiativeType } from "#core/kinds";
import type { DocumentValues } from "./documentValues";
import { allowedDocumentCodes, findImmigrationDocument } from "./travelDocuments";
import { type VoyageRules, validateDriverLicense, validateFastCard, validatePassport } from "./validateDocuments";

test.each<[country: string | undefined, age: string | number | undefined, initiative: string, eu: string, string]>([
  ["CA", 15, "O", "y", "PBU"],
  ["CA", 16, "l", "", "PDNSF"],
  ["US", "15", "L", "", "PB"],
  ["US", 40, "O", "", "PCDENSF"],
  ["US", undefined, "L", "", "PCDENSFB"],
  ["us", 40, "L", "N", "P"],
  ["FR", 40, "L", "Y", "PU"],
  ["US", 40, "", "", "P"],
  [undefined, undefined, "L", "", "P"],
])(
  "returns the allowed documents for nationality %s, age %s and travel initiative %s",
  (code, age, initiative, allowEU, letters) => {
    const travelInitiativeType = initiative as TravelInitiativeType;
    expect(allowedDocumentCodes({ allowEU, travelInitiativeType }, { nationality: { code }, age }).join("")).toBe(
      letters,
    );
  },
);

test("finds a guest's travel document by its type", () => {
  const guests = { 1: { immigrationDocInfos: [{ documentType: "F" }] } };
  expect([findImmigrationDocument(guests, "f", 1), findImmigrationDocument(guests, "f", 2)]).toEqual([
    { documentType: "F" },
    undefined,
  ]);
});

const number = (text: string) => ({ documentNumber: text, confirmDocumentNumber: text });
const good: DocumentValues = {
  issueCountryCode: "US",
  docStateCode: "WA",
  ...number("WDL4821093"),
  issueDate: "2020-05-01",
  expirationDate: "2090-05-01",
  birthCountryCode: "us",
  visaRequirement: true,
};
const {
  acceptVisaRequirement,
  documentNumberNoMatch,
  documentNumberTooLong,
  documentNumberTooShort,
  enterDate,
  enterDocumentNumber,
  enterPlaceOfBirth,
  invalidDate,
  stateValidation,
} = appMessages;
const bothNumbers = (error: object) => ({ documentNumber: error, confirmDocumentNumber: error });

test.each<[string, typeof validatePassport, DocumentValues, object, VoyageRules?]>([
  ["accepts a complete license", validateDriverLicense, {}, {}],
  [
    "rejects a license number with 16 characters",
    validateDriverLicense,
    number("A234567890123456"),
    bothNumbers(documentNumberTooLong),
  ],
  [
    "rejects a license number with 7 characters",
    validateDriverLicense,
    number("A234567"),
    bothNumbers(documentNumberTooShort),
  ],
  [
    "rejects special characters in a license number",
    validateDriverLicense,
    number("#1"),
    bothNumbers(enterDocumentNumber),
  ],
  [
    "rejects a state outside the issuing country",
    validateDriverLicense,
    { issueCountryCode: "CA" },
    { docStateCode: stateValidation },
  ],
  [
    "rejects a future issue date and a missing expiration date",
    validateDriverLicense,
    { issueDate: "2090-01-01", expirationDate: "" },
    { issueDate: invalidDate, expirationDate: enterDate },
  ],
  [
    "requires the guest to accept the visa requirement",
    validateFastCard,
    { visaRequirement: false },
    { visaRequirement: acceptVisaRequirement },
  ],
  [
    "requires the place of birth if the voyage requires it",
    validateFastCard,
    {},
    { placeOfBirth: enterPlaceOfBirth },
    { isPlaceOfBirthRequired: true },
  ],
  ["accepts a complete passport", validatePassport, {}, {}],
  [
    "rejects a US passport number with 11 characters",
    validatePassport,
    number("A2345678901"),
    bothNumbers(documentNumberTooLong),
  ],
  [
    "accepts a French passport number with 11 characters",
    validatePassport,
    { ...number("A2345678901"), issueCountryCode: "fr" },
    {},
  ],
  [
    "rejects a repeated document number that doesn't match",
    validatePassport,
    { confirmDocumentNumber: "WDL4821094" },
    { confirmDocumentNumber: documentNumberNoMatch },
  ],
  [
    "accepts a passport that expires on the last day of the voyage",
    validatePassport,
    {},
    {},
    { disembarkDate: "2090-05-01T07:00:00.000Z" },
  ],
  [
    "rejects a passport that expires before the last day of the voyage",
    validatePassport,
    {},
    { expirationDate: invalidDate },
    { disembarkDate: "2090-05-02T00:00:00.000Z" },
  ],
  [
    "rejects an expiration year with five digits",
    validatePassport,
    { expirationDate: "20344-05-01" },
    { expirationDate: invalidDate },
  ],
])("document validation %s", (_, validate, values, errors, rules = {}) => {
  expect(validate({ ...good, ...values }, rules)).toEqual(errors);
});

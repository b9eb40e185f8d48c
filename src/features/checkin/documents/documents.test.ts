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
])("documents of a guest from %s, %s years old, on a voyage %s", (code, age, initiative, allowEU, letters) => {
  const travelInitiativeType = initiative as TravelInitiativeType;
  expect(allowedDocumentCodes({ allowEU, travelInitiativeType }, { nationality: { code }, age }).join("")).toBe(
    letters,
  );
});

test("a travel document by its letter", () => {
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
  ["a license", validateDriverLicense, {}, {}],
  ["16 letters", validateDriverLicense, number("A234567890123456"), bothNumbers(documentNumberTooLong)],
  ["7 letters", validateDriverLicense, number("A234567"), bothNumbers(documentNumberTooShort)],
  ["signs", validateDriverLicense, number("#1"), bothNumbers(enterDocumentNumber)],
  ["another state's country", validateDriverLicense, { issueCountryCode: "CA" }, { docStateCode: stateValidation }],
  [
    "days that can't be",
    validateDriverLicense,
    { issueDate: "2090-01-01", expirationDate: "" },
    { issueDate: invalidDate, expirationDate: enterDate },
  ],
  [
    "a card without acknowledgement",
    validateFastCard,
    { visaRequirement: false },
    { visaRequirement: acceptVisaRequirement },
  ],
  ["no place of birth", validateFastCard, {}, { placeOfBirth: enterPlaceOfBirth }, { isPlaceOfBirthRequired: true }],
  ["a passport", validatePassport, {}, {}],
  ["11 letters from home", validatePassport, number("A2345678901"), bothNumbers(documentNumberTooLong)],
  ["11 letters from elsewhere", validatePassport, { ...number("A2345678901"), issueCountryCode: "fr" }, {}],
  [
    "another number",
    validatePassport,
    { confirmDocumentNumber: "WDL4821094" },
    { confirmDocumentNumber: documentNumberNoMatch },
  ],
  ["the last day on board", validatePassport, {}, {}, { disembarkDate: "2090-05-01T07:00:00.000Z" }],
  [
    "the day before",
    validatePassport,
    {},
    { expirationDate: invalidDate },
    { disembarkDate: "2090-05-02T00:00:00.000Z" },
  ],
  ["a digit too many", validatePassport, { expirationDate: "20344-05-01" }, { expirationDate: invalidDate }],
])("a document's form: %s", (_, validate, values, errors, rules = {}) => {
  expect(validate({ ...good, ...values }, rules)).toEqual(errors);
});

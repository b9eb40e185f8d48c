import { TRAVEL_INITIATIVE_TYPES } from "#core/kinds";
import type { CheckinGuest, CheckinRecord } from "#state/types/checkin";

const DOC_CODE = { B: "B", C: "C", D: "D", E: "E", F: "F", N: "N", P: "P", S: "S", U: "U" } as const;
export type DocumentCode = keyof typeof DOC_CODE;

export const TRAVEL_DOCUMENTS = {
  DOC_CODE,
  DOC_CODE_TO_NAME: {
    B: "BIRTH_CERTIFICATE",
    C: "PASSPORT_CARD",
    D: "ENHANCED_DRIVERS_LICENSE",
    E: "ENHANCED_NON_DRIVERS_ID",
    F: "FAST_CARD",
    N: "NEXUS",
    P: "PASSPORT",
    S: "SENTRI_CARD",
    U: "DUTCH_NATIONAL_ID_CARD",
  },
} as const;

const ADULT_AGE = 16;

/**
 * Returns the codes of the documents that US and Canadian citizens can use instead of a passport. Only some voyages
 * allow this.
 */
function getUsCanadaDocumentCodes(nationality: string | undefined, isChild: boolean, isTypeL: boolean): DocumentCode[] {
  if (nationality !== "CA" && nationality !== "US") return [];
  if (isChild) return ["B"];
  if (nationality === "CA") return ["D", "N", "S", "F"];
  return isTypeL ? ["C", "D", "E", "N", "S", "F", "B"] : ["C", "D", "E", "N", "S", "F"];
}

/** Returns the codes of the travel documents that the guest can use on this voyage. */
export function allowedDocumentCodes(
  { allowEU, travelInitiativeType }: Pick<CheckinRecord, "allowEU" | "travelInitiativeType">,
  { nationality, age }: Partial<Pick<CheckinGuest, "nationality" | "age">> = {},
): DocumentCode[] {
  const initiative = travelInitiativeType?.toUpperCase();
  const isTypeL = initiative === TRAVEL_INITIATIVE_TYPES.L;
  const isChild = Number(age ?? ADULT_AGE) < ADULT_AGE;
  return [
    "P",
    ...(isTypeL || initiative === TRAVEL_INITIATIVE_TYPES.O
      ? getUsCanadaDocumentCodes(nationality?.code, isChild, isTypeL)
      : []),
    ...(allowEU?.toUpperCase() === "Y" ? (["U"] as const) : []),
  ];
}

/** Finds a guest's travel document by its type, a lower-case letter such as "p" for a passport. */
export const findImmigrationDocument = (
  guests: { readonly [index: number]: Pick<CheckinGuest, "immigrationDocInfos"> },
  documentType: string,
  guestIndex: number,
) => guests[guestIndex]?.immigrationDocInfos?.find((document) => document.documentType?.toLowerCase() === documentType);

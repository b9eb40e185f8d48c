import { TRAVEL_INITIATIVE_TYPES } from "#core/kinds";
import type { CheckinGuest, CheckinRecord } from "#state/shapes/checkin";

const TRAVEL_DOCUMENT_TYPES = {
  BIRTH_CERTIFICATE: "BIRTH_CERTIFICATE",
  PASSPORT_CARD: "PASSPORT_CARD",
  ENHANCED_DRIVERS_LICENSE: "ENHANCED_DRIVERS_LICENSE",
  ENHANCED_NON_DRIVERS_ID: "ENHANCED_NON_DRIVERS_ID",
  FAST_CARD: "FAST_CARD",
  NEXUS: "NEXUS",
  PASSPORT: "PASSPORT",
  SENTRI_CARD: "SENTRI_CARD",
  DUTCH_NATIONAL_ID_CARD: "DUTCH_NATIONAL_ID_CARD",
} as const;

const DOC_CODE = { B: "B", C: "C", D: "D", E: "E", F: "F", N: "N", P: "P", S: "S", U: "U" } as const;
export type DocumentCode = keyof typeof DOC_CODE;

export const TRAVEL_DOCUMENTS = {
  DOC_CODE,
  DOC_CODE_TO_NAME: {
    B: TRAVEL_DOCUMENT_TYPES.BIRTH_CERTIFICATE,
    C: TRAVEL_DOCUMENT_TYPES.PASSPORT_CARD,
    D: TRAVEL_DOCUMENT_TYPES.ENHANCED_DRIVERS_LICENSE,
    E: TRAVEL_DOCUMENT_TYPES.ENHANCED_NON_DRIVERS_ID,
    F: TRAVEL_DOCUMENT_TYPES.FAST_CARD,
    N: TRAVEL_DOCUMENT_TYPES.NEXUS,
    P: TRAVEL_DOCUMENT_TYPES.PASSPORT,
    S: TRAVEL_DOCUMENT_TYPES.SENTRI_CARD,
    U: TRAVEL_DOCUMENT_TYPES.DUTCH_NATIONAL_ID_CARD,
  },
} as const;

const ADULT_AGE = 16;

/** Citizens of the neighbours may come by land with less than a passport, on the sailings that allow it. */
function neighboursDocuments(nationality: string | undefined, isChild: boolean, isL: boolean): DocumentCode[] {
  if (nationality !== "CA" && nationality !== "US") return [];
  if (isChild) return ["B"];
  if (nationality === "CA") return ["D", "N", "S", "F"];
  return isL ? ["C", "D", "E", "N", "S", "F", "B"] : ["C", "D", "E", "N", "S", "F"];
}

/** With which documents the guest may travel. */
export function allowedDocumentCodes(
  { allowEU, travelInitiativeType }: Pick<CheckinRecord, "allowEU" | "travelInitiativeType">,
  { nationality, age }: Partial<Pick<CheckinGuest, "nationality" | "age">> = {},
): DocumentCode[] {
  const initiative = travelInitiativeType?.toUpperCase();
  const isL = initiative === TRAVEL_INITIATIVE_TYPES.L;
  const isChild = Number(age ?? 18) < ADULT_AGE;
  return [
    "P",
    ...(isL || initiative === TRAVEL_INITIATIVE_TYPES.O ? neighboursDocuments(nationality?.code, isChild, isL) : []),
    ...(allowEU?.toUpperCase() === "Y" ? (["U"] as const) : []),
  ];
}

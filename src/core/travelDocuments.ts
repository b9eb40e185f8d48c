interface Guest {
  immigrationDocInfos?: { documentType?: string }[];
}

/** A guest's travel document of a kind, given by its letter in lower case. */
export const findImmigrationDocument = <Someone extends Guest>(
  guests: { readonly [index: number]: Someone | undefined },
  documentType: string,
  guestIndex: number,
): NonNullable<Someone["immigrationDocInfos"]>[number] | undefined =>
  guests[guestIndex]?.immigrationDocInfos?.find((document) => document.documentType?.toLowerCase() === documentType);

interface Guest {
  immigrationDocInfos?: { documentType?: string }[];
}

/** A guest's travel document of a kind, given by its letter in lower case. */
export const findImmigrationDocument = <Someone extends Guest>(
  guests: Record<string, Someone | undefined>,
  documentType: string,
  guestKey: string,
): NonNullable<Someone["immigrationDocInfos"]>[number] | undefined =>
  guests[guestKey]?.immigrationDocInfos?.find((document) => document.documentType?.toLowerCase() === documentType);

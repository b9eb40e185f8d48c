import type { BoardingPass, ContactInfo, PartyMember } from "#state/types/account";

interface MarketingProfileSources {
  /** Loyalty member number. The marketing service can't identify a guest without it. */
  userId: string | null;
  member: Partial<PartyMember> | undefined;
  contact: ContactInfo;
  passes: readonly BoardingPass[];
}

/** Returns the guest's data for the marketing service, without empty fields. */
export function buildMarketingProfile({ userId, member = {}, contact, passes }: MarketingProfileSources) {
  if (!userId) return null;
  const pass: Partial<BoardingPass> = passes.find(({ tollardId }) => tollardId === userId) ?? passes[0] ?? {};
  const dataFields = {
    email: contact.emailAddress,
    firstName: member.firstName || contact.firstName || pass.firstName,
    lastName: member.lastName || contact.lastName || pass.lastName,
    phoneNumber: contact.phoneNumber,
    gender: member.gender || contact.gender,
    loyaltyLevel: member.loyaltyLevel || pass.tollardLevel,
    age: member.age,
    ageCode: member.ageCode,
    birthDate: member.birthDate,
    city: contact.city,
    state: contact.state,
    postalCode: member.postalCode || contact.zip,
    countryCode: member.countryCode || contact.country,
  };
  const isNotEmpty = ([, value]: [string, unknown]) => value !== undefined && value !== null && value !== "";
  return { userId, dataFields: Object.fromEntries(Object.entries(dataFields).filter(isNotEmpty)) };
}

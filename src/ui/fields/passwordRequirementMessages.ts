import { appMessages } from "#brand/messages/appMessages";

/** What a password lacks, as a sentence, by the names that the validators give. */
export const passwordRequirementMessages = {
  min: appMessages.minimumPasswordLengthRequirement,
  digits: appMessages.numberRequirement,
  lowercase: appMessages.lowercaseLetterRequirement,
  uppercase: appMessages.uppercaseLetterRequirement,
  has: appMessages.specialCharacterRequirement,
  spaces: appMessages.noSpacesRequirement,
  not: appMessages.doesNotContainPassword,
};

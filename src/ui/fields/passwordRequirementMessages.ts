import { appMessages } from "#brand/messages/appMessages";

/** Error messages for unmet password requirements. The keys are the names that the password validators return. */
export const passwordRequirementMessages = {
  min: appMessages.minimumPasswordLengthRequirement,
  digits: appMessages.numberRequirement,
  lowercase: appMessages.lowercaseLetterRequirement,
  uppercase: appMessages.uppercaseLetterRequirement,
  has: appMessages.specialCharacterRequirement,
  spaces: appMessages.noSpacesRequirement,
  not: appMessages.doesNotContainPassword,
};

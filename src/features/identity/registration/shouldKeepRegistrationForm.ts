/** The pages on which the registration's form stays alive, with all that lies below them. */
const registrationFormPaths = ["/registration", "/termsOfUse", "/content/lkq/pages/privacyPolicy"];

export const shouldKeepRegistrationForm = (path: string) =>
  registrationFormPaths.some((start) => path.toLowerCase().startsWith(start.toLowerCase()));

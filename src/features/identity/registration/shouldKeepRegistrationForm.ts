/** The registration form is kept while the guest is on one of these pages or their subpages. */
const registrationFormPaths = ["/registration", "/termsOfUse", "/content/lkq/pages/privacyPolicy"];

export const shouldKeepRegistrationForm = (path: string) =>
  registrationFormPaths.some((start) => path.toLowerCase().startsWith(start.toLowerCase()));

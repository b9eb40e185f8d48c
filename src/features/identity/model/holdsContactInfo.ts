import type { ContactInfo } from "#state/shapes/account";

type Entered = Record<string, string | undefined>;

const CODES = ["title", "country", "email"];

/** Whether the guest's contact data are what was entered. */
export function holdsContactInfo({ emailAddress, zip, ...contact }: ContactInfo, entered: Entered) {
  const stored: Entered = { ...contact, email: emailAddress, postalCode: zip };
  return Object.entries(entered).every(([name, value = ""]) => {
    const known = stored[name] ?? "";
    return CODES.includes(name) ? known.toLowerCase() === value.toLowerCase() : known.trim() === value.trim();
  });
}

import type { ContactInfo, UserDetails } from "#state/types/account";
import type { ContactFormValues } from "../actions";

/** Converts contact details to form values. Until the contact details have loaded, the values come from the account. */
export function toContactFormValues(contact: ContactInfo, details: UserDetails) {
  const { firstName = details.firstName ?? "", lastName = details.lastName ?? "", title = "", gender = "" } = contact;
  const { phoneNumber = "", addressLine1 = "", addressLine2 = "", city = "", state = "" } = contact;
  return {
    firstName,
    lastName,
    title: title.toLowerCase(),
    gender,
    email: contact.emailAddress || (details.userName ?? ""),
    phoneNumber,
    addressLine1,
    addressLine2,
    city,
    state,
    postalCode: contact.zip || (details.postalCode ?? ""),
    country: (contact.country || details.countryCode || "us").toLowerCase(),
  };
}

/**
 * Returns the values that the guest has changed in the form. The email address counts as changed only if it differs
 * from both the login and the stored contact details.
 */
export function getContactChanges(
  values: ContactFormValues,
  contact: ContactInfo,
  details: UserDetails,
): ContactFormValues {
  const { email: _, ...storedValues } = toContactFormValues(contact, details);
  const changes = Object.entries(storedValues).flatMap(([name, storedValue]) => {
    const value = (values[name as keyof ContactFormValues] ?? "").trim();
    return value === storedValue.trim() ? [] : [[name, value]];
  });
  const email = values.email?.trim().toLowerCase();
  const isNewEmail =
    email && ![details.userName, contact.emailAddress].some((address) => address?.toLowerCase() === email);
  return Object.fromEntries(isNewEmail ? [...changes, ["email", email]] : changes);
}

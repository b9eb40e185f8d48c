import { appMessages } from "#brand/messages/appMessages";
import { hasText, isValidEmail, isValidPhoneNumber } from "#core/fieldChecks";
import { getMaxLengthError, toFieldErrors } from "../wizard/fieldErrors";

/** Values of the form OLCI_EMERGENCY_CONTACT. */
export interface EmergencyContactValues {
  /** Sequence number of the guest that the contact belongs to. */
  seqNumber?: number;
  /** The contact's full name. */
  lastName?: string;
  countryCode?: string;
  number?: string;
  email?: string;
}

export const validateEmergencyContact = ({ lastName, countryCode, number, email }: EmergencyContactValues) =>
  toFieldErrors({
    lastName: getMaxLengthError(lastName, 30) || (!hasText(lastName) && appMessages.emergencyContactNameValidation),
    countryCode: !hasText(countryCode) && appMessages.countryValidation,
    number: !isValidPhoneNumber(number) && appMessages.invalidPhoneNumber,
    email: !!email && (getMaxLengthError(email, 50) || (!isValidEmail(email) && appMessages.invalidEmail)),
  });

import { appMessages } from "#brand/messages/appMessages";
import { hasText, hasValue, isValidCity, isValidEmail, isValidPhoneNumber } from "#core/fieldChecks";
import { keepErrors, tooLong } from "../fieldErrors";
import type { GuestInfoValues } from "./guestInfoValues";

const phoneError = (number: string | undefined, code: string | undefined) =>
  tooLong(number, 30) || ((!code || !isValidPhoneNumber(number)) && appMessages.invalidPhoneNumber);

export function validateGuestInfo(values: GuestInfoValues) {
  const { eref, city, street1, zipCode, secondaryNumber } = values;
  const emailError = eref ? appMessages.invalidEmail : appMessages.errorEnterEmailAddress;
  const cityError = city ? appMessages.invalidCity : appMessages.cityValidation;
  return keepErrors({
    middleName: !values.noMiddleName && !hasText(values.middleName) && appMessages.middleNameValidation,
    nationality: !hasValue(values.nationality) && appMessages.nationalityValidation,
    countryOfResidence: !hasValue(values.countryOfResidence) && appMessages.countryOfResidenceValidation,
    countryCode: !hasValue(values.countryCode) && appMessages.countryValidation,
    street1: tooLong(street1, 30) || (!hasText(street1) && appMessages.addressLine1Validation),
    city: tooLong(city, 30) || (!isValidCity(city) && cityError),
    stateCode: !hasText(values.stateCode) && appMessages.stateValidation,
    zipCode: tooLong(zipCode, 10) || (!hasText(zipCode) && appMessages.postalCodeValidation),
    eref: tooLong(eref, 50) || (!isValidEmail(eref) && emailError),
    primaryNumber: phoneError(values.primaryNumber, values.primaryNumberCode),
    secondaryNumber: !!secondaryNumber && phoneError(secondaryNumber, values.secondaryNumberCode),
  });
}

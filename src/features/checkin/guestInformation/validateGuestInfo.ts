import { appMessages } from "#brand/messages/appMessages";
import { hasText, hasValue, isValidCity, isValidEmail } from "#core/fieldChecks";
import { getMaxLengthError, toFieldErrors } from "../wizard/fieldErrors";
import { type GuestInfoValues, isValidNationalNumber } from "./guestInfoValues";

const getPhoneError = (number: string | undefined, code: string | undefined) =>
  getMaxLengthError(number, 30) || ((!code || !isValidNationalNumber(number, code)) && appMessages.invalidPhoneNumber);

export function validateGuestInfo(values: GuestInfoValues) {
  const { eref, city, street1, zipCode, secondaryNumber } = values;
  const emailError = eref ? appMessages.invalidEmail : appMessages.errorEnterEmailAddress;
  const cityError = city ? appMessages.invalidCity : appMessages.cityValidation;
  return toFieldErrors({
    middleName: !values.noMiddleName && !hasText(values.middleName) && appMessages.middleNameValidation,
    nationality: !hasValue(values.nationality) && appMessages.nationalityValidation,
    countryOfResidence: !hasValue(values.countryOfResidence) && appMessages.countryOfResidenceValidation,
    countryCode: !hasValue(values.countryCode) && appMessages.countryValidation,
    street1: getMaxLengthError(street1, 30) || (!hasText(street1) && appMessages.addressLine1Validation),
    city: getMaxLengthError(city, 30) || (!isValidCity(city) && cityError),
    stateCode: !hasText(values.stateCode) && appMessages.stateValidation,
    zipCode: getMaxLengthError(zipCode, 10) || (!hasText(zipCode) && appMessages.postalCodeValidation),
    eref: getMaxLengthError(eref, 50) || (!isValidEmail(eref) && emailError),
    primaryNumber: getPhoneError(values.primaryNumber, values.primaryNumberCode),
    secondaryNumber: !!secondaryNumber && getPhoneError(secondaryNumber, values.secondaryNumberCode),
  });
}

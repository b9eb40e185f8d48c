import { appMessages } from "#brand/messages/appMessages";
import { hasText, hasValue, isValidCity, isValidEmail, isValidPhoneNumber } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import type { ContactFormValues } from "../actions";

export const validateContactInfo = (values: ContactFormValues): ErrorsByField => {
  const { email, phoneNumber, addressLine1, city, country, state, postalCode } = values;
  return {
    ...(!isValidEmail(email) && { email: email ? appMessages.invalidEmail : appMessages.errorEnterEmailAddress }),
    ...(!isValidPhoneNumber(phoneNumber) && { phoneNumber: appMessages.invalidPhoneNumber }),
    ...(!hasText(addressLine1) && { addressLine1: appMessages.addressLine1Validation }),
    ...(!isValidCity(city) && { city: city ? appMessages.invalidCity : appMessages.cityValidation }),
    ...(!hasValue(country) && { country: appMessages.countryValidation }),
    ...(!hasText(state) && { state: appMessages.stateValidation }),
    ...(!hasText(postalCode) && { postalCode: appMessages.postalCodeValidation }),
  };
};

import { appMessages } from "#brand/messages/appMessages";
import { hasText, isValidCity, isValidEmail, isValidPhoneNumber } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import type { BillingValues } from "#state/types/purchases";
import { isBillingStateMissing } from "#ui/payment/isBillingStateMissing";

const REQUIRED_FIELDS = ["fName", "lName", "addressLine1", "country", "zip"] as const;

const validateBillingContact = (values: BillingValues): ErrorsByField => ({
  ...Object.fromEntries(
    REQUIRED_FIELDS.filter((name) => !hasText(values[name])).map((name) => [name, appMessages.requiredField]),
  ),
  ...(isBillingStateMissing(values.country, values.state) && { state: appMessages.requiredField }),
  ...(!isValidCity(values.city) && { city: values.city ? appMessages.invalidCity : appMessages.cityValidation }),
  ...(!isValidPhoneNumber(values.phoneNumber) && { phoneNumber: appMessages.invalidPhoneNumber }),
  ...(!isValidEmail(values.email) && {
    email: values.email ? appMessages.invalidEmail : appMessages.errorEnterEmailAddress,
  }),
});

/** Values of the `MASTERCARD_PAYMENT` form. */
export interface PaymentValues extends BillingValues {
  termsOfUse?: boolean;
  /** Whether the `PROMOTIONS` flag is on. If so, the payment form has no checkbox for the terms. */
  promoFlagEnabled?: boolean;
}

export const validatePurchase = (values: PaymentValues): ErrorsByField => ({
  ...validateBillingContact(values),
  ...(!values.termsOfUse && !values.promoFlagEnabled && { termsOfUse: appMessages.termsOfUseValidation }),
});

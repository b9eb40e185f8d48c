import { appMessages } from "#brand/messages/appMessages";
import { hasText, isValidCity } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import { isBillingStateMissing } from "#ui/payment/isBillingStateMissing";
import type { BillingAddress } from "./payers";

export function validateBillingAddress(values: BillingAddress): ErrorsByField {
  const required = (["creditCardName", "address1", "codeCountry", "codeZip"] as const).filter(
    (name) => !hasText(values[name]),
  );
  return {
    ...Object.fromEntries(required.map((name) => [name, appMessages.requiredField])),
    ...(isBillingStateMissing(values.codeCountry, values.codeState) && { codeState: appMessages.requiredField }),
    ...(!isValidCity(values.nameCity) && {
      nameCity: values.nameCity ? appMessages.invalidCity : appMessages.cityValidation,
    }),
  };
}

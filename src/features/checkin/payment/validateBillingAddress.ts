import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isValidCity } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import type { BillingAddress } from "./payers";

export function validateBillingAddress(values: BillingAddress): ErrorsByField {
  const required = (["creditCardName", "address1", "codeCountry", "codeState", "codeZip"] as const).filter(
    (name) => !hasValue(values[name]),
  );
  return {
    ...Object.fromEntries(required.map((name) => [name, appMessages.requiredField])),
    ...(!isValidCity(values.nameCity) && {
      nameCity: values.nameCity ? appMessages.invalidCity : appMessages.cityValidation,
    }),
  };
}

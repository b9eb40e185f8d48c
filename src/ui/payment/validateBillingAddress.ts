import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isValidCity } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";

/** Values of the form BILLING_INFO_OLCI. */
export interface BillingAddress {
  creditCardName?: string;
  address1?: string;
  address2?: string;
  nameCity?: string;
  codeCountry?: string;
  codeState?: string;
  codeZip?: string;
}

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

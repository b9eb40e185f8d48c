import { appMessages } from "#brand/messages/appMessages";
import { hasValue, isValidCity } from "#core/fieldChecks";
import type { ErrorsByField } from "#forms/formState";
import { stateList } from "#ui/payment/stateList";
import type { BillingAddress } from "./payers";

/**
 * Whether the state is missing. A state that was copied from the home address may not be in the list of American states,
 * e.g. "Washington" instead of "WA". The select field is empty then.
 */
const isStateMissing = ({ codeCountry, codeState }: BillingAddress) =>
  !hasValue(codeState) || (codeCountry === "us" && !stateList.some(({ value }) => value === codeState));

export function validateBillingAddress(values: BillingAddress): ErrorsByField {
  const required = (["creditCardName", "address1", "codeCountry", "codeZip"] as const).filter(
    (name) => !hasValue(values[name]),
  );
  return {
    ...Object.fromEntries(required.map((name) => [name, appMessages.requiredField])),
    ...(isStateMissing(values) && { codeState: appMessages.requiredField }),
    ...(!isValidCity(values.nameCity) && {
      nameCity: values.nameCity ? appMessages.invalidCity : appMessages.cityValidation,
    }),
  };
}

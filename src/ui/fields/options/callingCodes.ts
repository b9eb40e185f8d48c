import { countries, type TCountryCode } from "countries-list";
import { placeholder, type SelectOption } from "./SelectOption";

/** Every calling code once, sorted as texts: "+1" before "+1242" before "+20". */
export function callingCodeOptions(): SelectOption[] {
  const codes = new Set(Object.values(countries).flatMap(({ phone }) => phone.map(String)));
  return [placeholder("Code"), ...[...codes].sort().map((code) => ({ label: `+${code}`, value: code }))];
}

/** Nothing for a code that isn't a country's. */
export const callingCodeForCountry = (code: string): string | undefined =>
  countries[code.toUpperCase() as TCountryCode]?.phone[0]?.toString();

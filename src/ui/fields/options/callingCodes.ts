import { countries, type TCountryCode } from "countries-list";
import { placeholder, type SelectOption } from "./SelectOption";

/** Returns each calling code once, sorted as strings: "+1", "+1242", "+20". */
export function callingCodeOptions(): SelectOption[] {
  const codes = new Set(Object.values(countries).flatMap(({ phone }) => phone.map(String)));
  return [placeholder("Code"), ...[...codes].sort().map((code) => ({ label: `+${code}`, value: code }))];
}

/** Returns the calling code for a two-letter country code, or undefined if the country is unknown. */
export const callingCodeForCountry = (code: string): string | undefined =>
  countries[code.toUpperCase() as TCountryCode]?.phone[0]?.toString();

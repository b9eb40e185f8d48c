import { countries } from "countries-list";
import { compareByLabel, placeholder, type SelectOption } from "./SelectOption";

/** All countries by name; the value is the lower-case two-letter code. */
export function countryOptions(): SelectOption[] {
  const options = Object.entries(countries)
    // Islands that have a code for the post only
    .filter(([, country]) => !("partOf" in country && country.partOf === "SH"))
    .map(([code, { name }]) => ({ label: name, value: code.toLowerCase() }));
  return [placeholder("Country"), ...options.sort(compareByLabel)];
}

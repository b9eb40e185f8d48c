import { countries } from "countries-list";
import { compareByLabel, placeholder, type SelectOption } from "./SelectOption";

/** Returns all countries, sorted by name. The values are two-letter codes in lower case. */
export function countryOptions(): SelectOption[] {
  const options = Object.entries(countries)
    // Skip the islands that belong to Saint Helena. Their codes are only for postal use.
    .filter(([, country]) => !("partOf" in country && country.partOf === "SH"))
    .map(([code, { name }]) => ({ label: name, value: code.toLowerCase() }));
  return [placeholder("Country"), ...options.sort(compareByLabel)];
}

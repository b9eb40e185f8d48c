import provinces from "provinces";
import { placeholder, type SelectOption } from "./SelectOption";

/** Returns the states or provinces of a country. */
export const stateOptions = (country = ""): SelectOption[] => [
  placeholder("State / Province"),
  ...provinces.flatMap((province) =>
    province.short && province.country.toLowerCase() === country.toLowerCase()
      ? { label: province.name, value: province.short }
      : [],
  ),
];

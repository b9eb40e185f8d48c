import provinces from "provinces";
import { createPlaceholder, type SelectOption } from "./SelectOption";

/** Returns the states or provinces of a country. */
export const stateOptions = (country = ""): SelectOption[] => [
  createPlaceholder("State / Province"),
  ...provinces.flatMap((province) =>
    province.short && province.country.toLowerCase() === country.toLowerCase()
      ? { label: province.name, value: province.short }
      : [],
  ),
];

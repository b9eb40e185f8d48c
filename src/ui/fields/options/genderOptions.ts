import { createPlaceholderOption, type SelectOption } from "./SelectOption";

export const GENDER_OPTIONS: SelectOption[] = [
  createPlaceholderOption("Gender"),
  { label: "Male", value: "M" },
  { label: "Female", value: "F" },
];

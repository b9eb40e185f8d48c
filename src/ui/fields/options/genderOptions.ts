import { createPlaceholder, type SelectOption } from "./SelectOption";

export const GENDER_OPTIONS: SelectOption[] = [
  createPlaceholder("Gender"),
  { label: "Male", value: "M" },
  { label: "Female", value: "F" },
];

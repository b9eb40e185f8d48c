import { placeholder, type SelectOption } from "./SelectOption";

export const GENDER_OPTIONS: SelectOption[] = [
  placeholder("Gender"),
  { label: "Male", value: "M" },
  { label: "Female", value: "F" },
];

export interface SelectOption {
  label: string;
  value: string;
  disabled?: boolean;
}

/** The first entry of a list: it says what to choose, and can't be chosen itself. */
export const placeholder = (label: string): SelectOption => ({ label, value: "", disabled: true });

export const compareByLabel = (one: SelectOption, other: SelectOption) => one.label.localeCompare(other.label);

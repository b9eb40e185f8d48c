export interface SelectOption {
  label: string;
  value: string;
  disabled?: boolean;
}

/** The first entry of a list: it says what to choose, and can't be chosen itself. */
export const placeholder = (label: string): SelectOption => ({ label, value: "", disabled: true });

export const compareByLabel = (a: SelectOption, b: SelectOption) => a.label.localeCompare(b.label);

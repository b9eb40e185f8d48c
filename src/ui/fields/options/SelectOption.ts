export interface SelectOption {
  label: string;
  value: string;
  disabled?: boolean;
}

/**
 * Returns the first option of a list. It tells the guest what to choose, e.g. "Country", and can't be chosen itself.
 */
export const placeholder = (label: string): SelectOption => ({ label, value: "", disabled: true });

export const compareByLabel = (a: SelectOption, b: SelectOption) => a.label.localeCompare(b.label);

export interface SelectOption {
  label: string;
  value: string;
  disabled?: boolean;
}

/** Returns a disabled first option that describes the list, e.g. "Country". */
export const placeholder = (label: string): SelectOption => ({ label, value: "", disabled: true });

export const compareByLabel = (a: SelectOption, b: SelectOption) => a.label.localeCompare(b.label);

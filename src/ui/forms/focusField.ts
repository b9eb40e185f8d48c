/**
 * Focuses a field's label so that screen readers read it out. If the label can't take focus, focuses the field itself.
 */
export function focusField(id: string) {
  const field = document.getElementById(id) as HTMLInputElement | null;
  const label = field?.labels?.[0];
  label?.focus();
  if (document.activeElement !== label) field?.focus();
}

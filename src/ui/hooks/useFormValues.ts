import { useFormState } from "#forms/useFormState";

/** Returns the values of the form with this name, or `{}` if there is no such form. */
export const useFormValues = (form: string) => useFormState(form, ({ values }) => values);

import { useFormState } from "#forms/useFormState";

/** The values of a named form, {} when it isn't there. */
export const useFormValues = (form: string) => useFormState(form, ({ values }) => values);

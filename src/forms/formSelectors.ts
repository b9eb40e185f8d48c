import { emptyForm, type FormValues, type StateWithForms } from "./formState";
import { isSameValue } from "./valuePath";

const getFormOrEmpty = (state: StateWithForms, form: string) => state.form[form] ?? emptyForm;

export const selectFormValues = (state: StateWithForms, form: string): FormValues => getFormOrEmpty(state, form).values;
/** Returns the last submission's error if it applies to the whole form. */
export const selectFormError = (state: StateWithForms, form: string) => getFormOrEmpty(state, form).error;

/** Whether a form has errors. Returns false if the form isn't in the store. */
export function selectIsFormInvalid(state: StateWithForms, form: string) {
  const { valid, error, submitErrors, asyncErrors } = getFormOrEmpty(state, form);
  return !valid || error !== undefined || Object.keys(submitErrors).length > 0 || Object.keys(asyncErrors).length > 0;
}

export function selectIsFormUnchanged(state: StateWithForms, form: string) {
  const { values, initial } = getFormOrEmpty(state, form);
  return isSameValue(values, initial);
}

import { emptyForm, type FormValues, type WithForms } from "./formState";
import { isSameValue } from "./valuePath";

const formNamed = (state: WithForms, form: string) => state.form[form] ?? emptyForm;

export const selectFormValues = (state: WithForms, form: string): FormValues => formNamed(state, form).values;
/** The form-wide error of the last submit. */
export const selectFormError = (state: WithForms, form: string) => formNamed(state, form).error;

/** A form that isn't there, or has no fields on the page, has nothing wrong with it. */
export function selectIsFormInvalid(state: WithForms, form: string) {
  const { valid, error, submitErrors, asyncErrors } = formNamed(state, form);
  return !valid || error !== undefined || Object.keys(submitErrors).length > 0 || Object.keys(asyncErrors).length > 0;
}

export function selectIsFormUnchanged(state: WithForms, form: string) {
  const { values, initial } = formNamed(state, form);
  return isSameValue(values, initial);
}

/** What a form keeps in the store. */
export interface FormState {
  /** Others go with their page. */
  outlivesPage?: boolean;
  initial: FormValues;
  values: FormValues;
  /** By the names of the fields, as are `submitErrors` and `asyncErrors`. */
  touched: Record<string, true>;
  /** What the last submit was answered, by field. */
  submitErrors: Record<string, unknown>;
  /** The form-wide answer of the last submit: an error record, a message or a text. */
  error?: unknown;
  asyncErrors: Record<string, unknown>;
  /** What the form's own validation says of the current values. */
  syncErrors: ErrorsByField;
  /** False while a mounted field, or the form as a whole, has an error of the form's own validation. */
  valid: boolean;
  /** The field that has the focus. */
  active?: string;
  submitting: boolean;
}

export type FormValues = Record<string, unknown>;
/** By field, nested or by the field's whole name; `_error` concerns the form, or a whole list. */
export type ErrorsByField = Record<string, unknown>;
export type FormsState = Record<string, FormState>;

/** The part of the store's state in which the forms stand. */
export interface StateWithForms {
  form: FormsState;
}

export const emptyForm: FormState = Object.freeze({
  initial: {},
  values: {},
  touched: {},
  submitErrors: {},
  asyncErrors: {},
  syncErrors: {},
  valid: true,
  submitting: false,
});

/** A value or an error was given to the form before it came to the page. */
export const isFormUninitialized = (state?: FormState) => state?.initial === emptyForm.initial;

/** State of a form in the store. */
export interface FormState {
  /** Whether the state is kept when the guest leaves the form's page. */
  outlivesPage?: boolean;
  initial: FormValues;
  values: FormValues;
  /** Fields that the guest has left or submitted, by name. Only these fields show their errors. */
  touched: Record<string, true>;
  /** Errors by field name, from the response to the last submission. */
  submitErrors: Record<string, unknown>;
  /**
   * Error from the last submission that applies to the whole form: an error object, a `MessageDescriptor` or a string.
   */
  error?: unknown;
  asyncErrors: Record<string, unknown>;
  /** Errors that the form's own validation finds in the current values. */
  syncErrors: ErrorsByField;
  /** Whether the form's own validation finds no error in the mounted fields or the form as a whole. */
  valid: boolean;
  /** Name of the focused field. */
  active?: string;
  submitting: boolean;
}

export type FormValues = Record<string, unknown>;
/**
 * Errors by field, either nested like the values or with the field's full name as the key, e.g. "guests[0].name".
 * `_error` applies to the whole form or a whole list.
 */
export type ErrorsByField = Record<string, unknown>;
export type FormsState = Record<string, FormState>;

/** Part of the store's state that contains the forms. */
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

/**
 * Whether a form exists in the store, but has no initial values yet. An epic may set a value or an error before the
 * form opens.
 */
export const isFormUninitialized = (state?: FormState) => state?.initial === emptyForm.initial;

/** What a form keeps in the store. Names are as the fields give them: dots and brackets are part of a flat name. */
export interface FormState {
  initial: FormValues;
  values: FormValues;
  touched: Record<string, boolean>;
  /** What the server answered for single fields; `_error` is the form-wide one and may be of any kind. */
  submitErrors: Record<string, unknown>;
  /** Answers of the asynchronous checks, by field. */
  asyncErrors: Record<string, unknown>;
  active?: string;
  submitting: boolean;
  submitSucceeded: boolean;
  submitFailed: boolean;
}

export type FormValues = Record<string, unknown>;
export type FormsState = Record<string, FormState>;

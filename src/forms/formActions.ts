import { createAction } from "@reduxjs/toolkit";
import type { ErrorsByField, FormValues } from "./formState";

const prepareFieldAction = <Payload>(form: string, field: string, payload: Payload) => ({
  payload,
  meta: { form, field },
});
const prepareFieldsAction = (form: string, ...fields: string[]) => ({ payload: fields, meta: { form } });
const prepareFormAction = (form: string) => ({ payload: undefined, meta: { form } });

interface InitializeOptions {
  /** Whether the form keeps the values that the guest has changed. */
  keepDirty?: boolean;
  /** Whether the form's state is kept when its page closes. Defaults to the form's current setting. */
  outlivesPage?: boolean;
}

/**
 * Actions that change a form's state. `form` is the form's name. The form doesn't have to be on the current page. If it
 * isn't in the store yet, `initialize`, `change` and `stopSubmit` create it, and the other actions do nothing.
 */
export const formActions = {
  initialize: createAction("form/initialize", (form: string, values: FormValues, options: InitializeOptions = {}) => ({
    payload: values,
    meta: { form, ...options },
  })),
  change: createAction("form/change", prepareFieldAction<unknown>),
  /**
   * Dispatched when the app itself changes a value, e.g. the selected time's index after the times are reloaded. Unlike
   * `change`, this keeps the errors from the last submission.
   */
  follow: createAction("form/follow", prepareFieldAction<unknown>),
  focus: createAction("form/focus", (form: string, field: string) => prepareFieldAction(form, field, undefined)),
  /** Dispatched when a field loses focus. The field then counts as touched. */
  blur: createAction("form/blur", (form: string, field: string) => prepareFieldAction(form, field, undefined)),
  touch: createAction("form/touch", prepareFieldsAction),
  untouch: createAction("form/untouch", prepareFieldsAction),
  clearFields: createAction(
    "form/clearFields",
    (form: string, fields: string[], { keepSubmitErrors = false } = {}) => ({
      payload: fields,
      meta: { form, keepSubmitErrors },
    }),
  ),
  /** Resets the form to its initial values. */
  reset: createAction("form/reset", prepareFormAction),
  /**
   * Resets sections of the form to their initial values, e.g. `after`, which includes the field `after.carrierCode`.
   */
  resetSection: createAction("form/resetSection", prepareFieldsAction),
  destroy: createAction("form/destroy", prepareFormAction),
  /** Stores the form's state under another name, and replaces any form that already has this name. */
  rename: createAction("form/rename", (form: string, name: string) => ({ payload: name, meta: { form } })),
  startSubmit: createAction("form/startSubmit", prepareFormAction),
  /**
   * Dispatched when a submission has finished. If it failed, `errors` contains the errors by field name, and `_error`
   * is an error that applies to the whole form.
   */
  stopSubmit: createAction("form/stopSubmit", (form: string, errors?: ErrorsByField) => ({
    payload: errors,
    meta: { form },
  })),
  /**
   * Dispatched when the form can't be submitted because its own validation has found errors. The fields then count as
   * touched and show their errors.
   */
  setSubmitFailed: createAction("form/setSubmitFailed", prepareFieldsAction),
  clearSubmitErrors: createAction("form/clearSubmitErrors", prepareFormAction),
  /** Dispatched by the form itself with the result of its validation. */
  validated: createAction("form/validated", (form: string, syncErrors: ErrorsByField, valid: boolean) => ({
    payload: { syncErrors, valid },
    meta: { form },
  })),
  asyncValidated: createAction("form/asyncValidated", (form: string, errors: Record<string, unknown>) => ({
    payload: errors,
    meta: { form },
  })),
};

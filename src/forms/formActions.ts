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
  /** Whether the form's state is kept when its page closes. By default, this stays as it was. */
  outlivesPage?: boolean;
}

/**
 * What can be done to a form by its name, mounted or not. `initialize` makes the form; the others leave the tree as it
 * is when there is no such form, but for `change` and `stopSubmit`, which make it.
 */
export const formActions = {
  initialize: createAction("form/initialize", (form: string, values: FormValues, options: InitializeOptions = {}) => ({
    payload: values,
    meta: { form, ...options },
  })),
  change: createAction("form/change", prepareFieldAction<unknown>),
  /** A value moves along with its list. What the form says of the last submit stays: the guest has changed nothing. */
  follow: createAction("form/follow", prepareFieldAction<unknown>),
  focus: createAction("form/focus", (form: string, field: string) => prepareFieldAction(form, field, undefined)),
  /** The field was left: it counts as touched. */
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
  /** Back to the initial values. */
  reset: createAction("form/reset", prepareFormAction),
  /** Takes one part of the form, such as `after`, back to its initial values. */
  resetSection: createAction("form/resetSection", prepareFieldsAction),
  destroy: createAction("form/destroy", prepareFormAction),
  /** Keeps it under another name, in the place of what was there. */
  rename: createAction("form/rename", (form: string, name: string) => ({ payload: name, meta: { form } })),
  startSubmit: createAction("form/startSubmit", prepareFormAction),
  /** Ends a submit: with errors by field or under `_error` it failed, without any it succeeded. */
  stopSubmit: createAction("form/stopSubmit", (form: string, errors?: ErrorsByField) => ({
    payload: errors,
    meta: { form },
  })),
  /** The form itself refused to send these fields. */
  setSubmitFailed: createAction("form/setSubmitFailed", prepareFieldsAction),
  clearSubmitErrors: createAction("form/clearSubmitErrors", prepareFormAction),
  /** What the form's own validation found; the form itself dispatches it. */
  validated: createAction("form/validated", (form: string, syncErrors: ErrorsByField, valid: boolean) => ({
    payload: { syncErrors, valid },
    meta: { form },
  })),
  asyncValidated: createAction("form/asyncValidated", (form: string, errors: Record<string, unknown>) => ({
    payload: errors,
    meta: { form },
  })),
};

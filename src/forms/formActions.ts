import { createAction } from "@reduxjs/toolkit";
import type { ErrorsByField, FormValues } from "./formState";

const prepareFieldAction = <Payload>(form: string, field: string, payload: Payload) => ({
  payload,
  meta: { form, field },
});
const prepareFieldsAction = (form: string, ...fields: string[]) => ({ payload: fields, meta: { form } });
const prepareFormAction = (form: string) => ({ payload: undefined, meta: { form } });

/**
 * What can be done to a form by its name, mounted or not. `initialize` makes the form; the others leave the tree as it
 * is when there is no such form, but for `change` and `stopSubmit`, which make it.
 */
export const formActions = {
  /** Whether the form outlives its page stays as it was unless it is said. */
  initialize: createAction(
    "form/initialize",
    (form: string, values: FormValues, keepDirty = false, outlivesPage?: boolean) => ({
      payload: values,
      meta: { form, keepDirty, outlivesPage },
    }),
  ),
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
    (form: string, keepTouched: boolean, keepSubmitErrors: boolean, ...fields: string[]) => ({
      payload: fields,
      meta: { form, keepTouched, keepSubmitErrors },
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

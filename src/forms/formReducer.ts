import { createReducer, type UnknownAction } from "@reduxjs/toolkit";
import { LOCATION_CHANGE } from "redux-first-history";
import { formActions } from "./formActions";
import { emptyForm, type FormState, type FormsState, type FormValues, isFormUninitialized } from "./formState";
import { getValueAt, isSameValue, setValueAt } from "./valuePath";

/** Reducer for the actions that change the state of a single form. */
const formStateReducer = createReducer(emptyForm, (builder) =>
  builder
    .addCase(formActions.change, (state, { payload, meta: { field } }) => {
      state.values = setValueAt(state.values, field, payload);
      delete state.submitErrors[field];
      delete state.asyncErrors[field];
      state.error = undefined;
    })
    .addCase(formActions.follow, (state, { payload, meta: { field } }) => {
      state.values = setValueAt(state.values, field, payload);
    })
    .addCase(formActions.focus, (state, { meta: { field } }) => {
      state.active = field;
    })
    .addCase(formActions.blur, (state, { meta: { field } }) => {
      state.active = undefined;
      state.touched[field] = true;
    })
    .addCase(formActions.touch, (state, { payload: fields }) => {
      for (const field of fields) state.touched[field] = true;
    })
    .addCase(formActions.untouch, (state, { payload: fields }) => {
      for (const field of fields) delete state.touched[field];
    })
    .addCase(formActions.clearFields, (state, { payload: fields, meta: { keepSubmitErrors } }) => {
      for (const field of fields) {
        state.values = setValueAt(state.values, field, undefined);
        delete state.asyncErrors[field];
        delete state.touched[field];
        if (!keepSubmitErrors) delete state.submitErrors[field];
      }
      if (!keepSubmitErrors) state.error = undefined;
    })
    .addCase(formActions.reset, ({ initial, outlivesPage }) => ({
      ...emptyForm,
      outlivesPage,
      initial,
      values: initial,
    }))
    .addCase(formActions.resetSection, (state, { payload: sections }) => {
      for (const section of sections) {
        state.values = setValueAt(state.values, section, getValueAt(state.initial, section));
        for (const byField of [state.touched, state.submitErrors, state.asyncErrors]) {
          for (const field of Object.keys(byField)) {
            if (field === section || field.startsWith(`${section}.`)) delete byField[field];
          }
        }
      }
    })
    .addCase(formActions.startSubmit, (state) => {
      state.submitting = true;
    })
    .addCase(formActions.stopSubmit, (state, { payload }) => {
      const { _error, ...submitErrors } = payload ?? {};
      state.submitting = false;
      state.error = _error;
      state.submitErrors = submitErrors;
    })
    .addCase(formActions.setSubmitFailed, (state, { payload: fields }) => {
      state.submitting = false;
      for (const field of fields) state.touched[field] = true;
    })
    .addCase(formActions.clearSubmitErrors, (state) => {
      state.submitErrors = {};
      state.error = undefined;
    })
    .addCase(formActions.validated, (state, { payload }) => {
      state.syncErrors = payload.syncErrors;
      state.valid = payload.valid;
    })
    .addCase(formActions.asyncValidated, (state, { payload }) => {
      state.asyncErrors = payload;
    }),
);

/** Returns the new initial values with the guest's changes applied. */
function mergeChangedValues({ values, initial }: FormState, newInitial: FormValues): FormValues {
  const changedFields = Object.keys({ ...initial, ...values }).filter(
    (name) => !isSameValue(values[name], initial[name]),
  );
  return changedFields.reduce((all, name) => setValueAt(all, name, values[name]), newInitial);
}

export function formReducer(forms: FormsState = {}, action: UnknownAction): FormsState {
  if (action.type === LOCATION_CHANGE) return removeErrorsOfUnopenedForms(forms);
  if (!action.type.startsWith("form/")) return forms;
  const { form } = action.meta as { form: string };
  const { [form]: state, ...otherForms } = forms;

  if (formActions.initialize.match(action)) {
    const { payload: initial, meta } = action;
    const outlivesPage = meta.outlivesPage ?? state?.outlivesPage;
    const newState = { ...emptyForm, outlivesPage, initial, values: initial };
    if (!state || !meta.keepDirty) return { ...forms, [form]: newState };
    const { touched, error } = state;
    return { ...forms, [form]: { ...newState, values: mergeChangedValues(state, initial), touched, error } };
  }
  if (formActions.destroy.match(action)) return state ? otherForms : forms;
  if (formActions.rename.match(action)) return state ? { ...otherForms, [action.payload]: state } : forms;

  if (!state && !formActions.change.match(action) && !formActions.stopSubmit.match(action)) return forms;
  const nextState = formStateReducer(state, action);
  return nextState === state ? forms : { ...forms, [form]: nextState };
}

/**
 * Removes errors from forms that haven't been opened. If a submission fails after the guest has left the form, its
 * error would otherwise appear the next time the form opens.
 */
function removeErrorsOfUnopenedForms(forms: FormsState): FormsState {
  const entries = Object.entries(forms);
  const remaining = entries.filter(([, state]) => !isFormUninitialized(state) || state.error === undefined);
  return remaining.length < entries.length ? Object.fromEntries(remaining) : forms;
}

import type { UnknownAction } from "@reduxjs/toolkit";
import { LOCATION_CHANGE } from "redux-first-history";
import { formActions } from "./formActions";
import { emptyForm, type FormState, type FormsState, type FormValues, isFormUninitialized } from "./formState";
import { getValueAt, isSameValue, setValueAt } from "./valuePath";

function omitBy<Value>(record: Record<string, Value>, isGone: (name: string) => boolean) {
  const entries = Object.entries(record);
  const kept = entries.filter(([name]) => !isGone(name));
  return kept.length < entries.length ? Object.fromEntries(kept) : record;
}

const markTouched = (touched: FormState["touched"], names: readonly string[]) => ({
  ...touched,
  ...Object.fromEntries(names.map((name) => [name, true as const])),
});

const updateValues = ({ values }: FormState, names: readonly string[], next: (name: string) => unknown) =>
  names.reduce((all, name) => setValueAt(all, name, next(name)), values);

/** What the guest has changed, put over the new values. */
function mergeChangedValues({ values, initial }: FormState, next: FormValues): FormValues {
  const changed = Object.keys({ ...initial, ...values }).filter((name) => !isSameValue(values[name], initial[name]));
  return changed.reduce((all, name) => setValueAt(all, name, values[name]), next);
}

/** What an action changes in the form that it names. */
function getFormStateChanges(state: FormState, action: UnknownAction): Partial<FormState> | undefined {
  if (formActions.change.match(action)) {
    const isChangedField = (name: string) => name === action.meta.field;
    return {
      values: setValueAt(state.values, action.meta.field, action.payload),
      submitErrors: omitBy(state.submitErrors, isChangedField),
      asyncErrors: omitBy(state.asyncErrors, isChangedField),
      error: undefined,
    };
  }
  if (formActions.follow.match(action)) {
    return { values: setValueAt(state.values, action.meta.field, action.payload) };
  }
  if (formActions.focus.match(action)) return { active: action.meta.field };
  if (formActions.blur.match(action))
    return { active: undefined, touched: markTouched(state.touched, [action.meta.field]) };
  if (formActions.touch.match(action)) return { touched: markTouched(state.touched, action.payload) };
  if (formActions.untouch.match(action)) {
    return { touched: omitBy(state.touched, (name) => action.payload.includes(name)) };
  }
  if (formActions.clearFields.match(action)) {
    const { keepTouched, keepSubmitErrors } = action.meta;
    const isClearedField = (name: string) => action.payload.includes(name);
    return {
      values: updateValues(state, action.payload, () => undefined),
      asyncErrors: omitBy(state.asyncErrors, isClearedField),
      ...(!keepTouched && { touched: omitBy(state.touched, isClearedField) }),
      ...(!keepSubmitErrors && { submitErrors: omitBy(state.submitErrors, isClearedField), error: undefined }),
    };
  }
  if (formActions.reset.match(action)) {
    return { ...emptyForm, error: undefined, active: undefined, initial: state.initial, values: state.initial };
  }
  if (formActions.resetSection.match(action)) {
    const isInSection = (name: string) =>
      action.payload.some((section) => name === section || name.startsWith(`${section}.`));
    return {
      values: updateValues(state, action.payload, (name) => getValueAt(state.initial, name)),
      touched: omitBy(state.touched, isInSection),
      submitErrors: omitBy(state.submitErrors, isInSection),
      asyncErrors: omitBy(state.asyncErrors, isInSection),
    };
  }
  if (formActions.startSubmit.match(action)) return { submitting: true };
  if (formActions.stopSubmit.match(action)) {
    const { _error: error, ...submitErrors } = action.payload ?? {};
    return { submitting: false, error, submitErrors };
  }
  if (formActions.setSubmitFailed.match(action)) {
    return { submitting: false, touched: markTouched(state.touched, action.payload) };
  }
  if (formActions.clearSubmitErrors.match(action)) return { submitErrors: {}, error: undefined };
  if (formActions.validated.match(action)) return action.payload;
  if (formActions.asyncValidated.match(action)) return { asyncErrors: action.payload };
}

export function formReducer(forms: FormsState = {}, action: UnknownAction): FormsState {
  // Whose guest has left before the answer came isn't met with it at the next visit.
  if (action.type === LOCATION_CHANGE) {
    return omitBy(forms, (name) => isFormUninitialized(forms[name]) && forms[name]?.error !== undefined);
  }
  if (!action.type.startsWith("form/")) return forms;
  const { form } = action.meta as { form: string };
  const state = forms[form];
  if (formActions.initialize.match(action)) {
    const { payload, meta } = action;
    const kept = meta.keepDirty &&
      state && { values: mergeChangedValues(state, payload), touched: state.touched, error: state.error };
    const outlivesPage = meta.outlivesPage ?? state?.outlivesPage;
    return { ...forms, [form]: { ...emptyForm, outlivesPage, initial: payload, values: payload, ...kept } };
  }
  if (formActions.destroy.match(action)) return omitBy(forms, (name) => name === form);
  if (formActions.rename.match(action)) {
    return state ? { ...omitBy(forms, (name) => name === form), [action.payload]: state } : forms;
  }
  if (!state && !formActions.change.match(action) && !formActions.stopSubmit.match(action)) return forms;
  const change = getFormStateChanges(state ?? emptyForm, action);
  return change ? { ...forms, [form]: { ...(state ?? emptyForm), ...change } } : forms;
}

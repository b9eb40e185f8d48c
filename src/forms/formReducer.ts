import type { UnknownAction } from "@reduxjs/toolkit";
import { LOCATION_CHANGE } from "redux-first-history";
import { formActions } from "./formActions";
import { emptyForm, type FormState, type FormsState, type FormValues, isYetToCome } from "./formState";
import { isSameValue, valueAt, withValueAt } from "./valuePath";

function without<Value>(record: Record<string, Value>, isGone: (name: string) => boolean) {
  const entries = Object.entries(record);
  const kept = entries.filter(([name]) => !isGone(name));
  return kept.length < entries.length ? Object.fromEntries(kept) : record;
}

const touch = (touched: FormState["touched"], names: readonly string[]) => ({
  ...touched,
  ...Object.fromEntries(names.map((name) => [name, true as const])),
});

const withFields = ({ values }: FormState, names: readonly string[], next: (name: string) => unknown) =>
  names.reduce((all, name) => withValueAt(all, name, next(name)), values);

/** What the guest has changed, put over the new values. */
function keepChanged({ values, initial }: FormState, next: FormValues): FormValues {
  const changed = Object.keys({ ...initial, ...values }).filter((name) => !isSameValue(values[name], initial[name]));
  return changed.reduce((all, name) => withValueAt(all, name, values[name]), next);
}

/** What an action changes in the form that it names. */
function changeOf(state: FormState, action: UnknownAction): Partial<FormState> | undefined {
  if (formActions.change.match(action)) {
    const isChanged = (name: string) => name === action.meta.field;
    return {
      values: withValueAt(state.values, action.meta.field, action.payload),
      submitErrors: without(state.submitErrors, isChanged),
      asyncErrors: without(state.asyncErrors, isChanged),
      error: undefined,
    };
  }
  if (formActions.follow.match(action)) {
    return { values: withValueAt(state.values, action.meta.field, action.payload) };
  }
  if (formActions.focus.match(action)) return { active: action.meta.field };
  if (formActions.blur.match(action)) return { active: undefined, touched: touch(state.touched, [action.meta.field]) };
  if (formActions.touch.match(action)) return { touched: touch(state.touched, action.payload) };
  if (formActions.untouch.match(action)) {
    return { touched: without(state.touched, (name) => action.payload.includes(name)) };
  }
  if (formActions.clearFields.match(action)) {
    const { keepTouched, keepSubmitErrors } = action.meta;
    const isCleared = (name: string) => action.payload.includes(name);
    return {
      values: withFields(state, action.payload, () => undefined),
      asyncErrors: without(state.asyncErrors, isCleared),
      ...(!keepTouched && { touched: without(state.touched, isCleared) }),
      ...(!keepSubmitErrors && { submitErrors: without(state.submitErrors, isCleared), error: undefined }),
    };
  }
  if (formActions.reset.match(action)) {
    return { ...emptyForm, error: undefined, active: undefined, initial: state.initial, values: state.initial };
  }
  if (formActions.resetSection.match(action)) {
    const isInside = (name: string) =>
      action.payload.some((section) => name === section || name.startsWith(`${section}.`));
    return {
      values: withFields(state, action.payload, (name) => valueAt(state.initial, name)),
      touched: without(state.touched, isInside),
      submitErrors: without(state.submitErrors, isInside),
      asyncErrors: without(state.asyncErrors, isInside),
    };
  }
  if (formActions.startSubmit.match(action)) return { submitting: true };
  if (formActions.stopSubmit.match(action)) {
    const { _error: error, ...submitErrors } = action.payload ?? {};
    return { submitting: false, error, submitErrors };
  }
  if (formActions.setSubmitFailed.match(action)) {
    return { submitting: false, touched: touch(state.touched, action.payload) };
  }
  if (formActions.clearSubmitErrors.match(action)) return { submitErrors: {}, error: undefined };
  if (formActions.validated.match(action)) return action.payload;
  if (formActions.asyncValidated.match(action)) return { asyncErrors: action.payload };
}

export function formReducer(forms: FormsState = {}, action: UnknownAction): FormsState {
  // Whose guest has left before the answer came isn't met with it at the next visit.
  if (action.type === LOCATION_CHANGE) {
    return without(forms, (name) => isYetToCome(forms[name]) && forms[name]?.error !== undefined);
  }
  if (!action.type.startsWith("form/")) return forms;
  const { form } = action.meta as { form: string };
  const state = forms[form];
  if (formActions.initialize.match(action)) {
    const { payload, meta } = action;
    const kept = meta.keepDirty &&
      state && { values: keepChanged(state, payload), touched: state.touched, error: state.error };
    const outlivesPage = meta.outlivesPage ?? state?.outlivesPage;
    return { ...forms, [form]: { ...emptyForm, outlivesPage, initial: payload, values: payload, ...kept } };
  }
  if (formActions.destroy.match(action)) return without(forms, (name) => name === form);
  if (formActions.rename.match(action)) {
    return state ? { ...without(forms, (name) => name === form), [action.payload]: state } : forms;
  }
  if (!state && !formActions.change.match(action) && !formActions.stopSubmit.match(action)) return forms;
  const change = changeOf(state ?? emptyForm, action);
  return change ? { ...forms, [form]: { ...(state ?? emptyForm), ...change } } : forms;
}

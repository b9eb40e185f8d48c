import type { Store } from "@reduxjs/toolkit";
import type { RefObject } from "react";
import { formActions } from "./formActions";
import { selectFormValues } from "./formSelectors";
import type { ErrorsByField, StateWithForms } from "./formState";
import { getValueAt } from "./valuePath";

/** `props` is the data from `ValidationOptions.props`. */
export type ValidateFunction<Values, Result> = (values: Values, props: Record<string, unknown>) => Result;

export interface ValidationOptions<Values extends object> {
  validate?: ValidateFunction<Values, ErrorsByField>;
  /** Resolves with errors by field, or {} if all values are valid. Also runs before the form is submitted. */
  asyncValidate?: ValidateFunction<Values, Promise<ErrorsByField>>;
  /** Fields that start `asyncValidate` when they change. */
  asyncChangeFields?: readonly string[];
  /** Fields that start `asyncValidate` when they lose focus. */
  asyncBlurFields?: readonly string[];
  /** Data that the validators and `onSubmit` receive with the values. */
  props?: Record<string, unknown>;
}

export type AsyncValidation = ReturnType<typeof createAsyncValidation>;

/** Runs the form's `asyncValidate`, e.g. to ask the server whether an email address is taken. */
export function createAsyncValidation<Values extends object>(
  form: string,
  store: Store<StateWithForms>,
  options: RefObject<ValidationOptions<Values>>,
) {
  let submittingValues: object | undefined;
  const isSubmitting = (values: object) => values === submittingValues;
  const getValues = () => selectFormValues(store.getState(), form) as Values;

  async function runAsyncValidation(): Promise<ErrorsByField> {
    const { asyncValidate, asyncChangeFields = [], asyncBlurFields = [], props = {} } = options.current;
    const values = getValues();
    const errors = (await asyncValidate?.(values, props)) ?? {};
    // Ignore the errors if one of the checked fields has changed in the meantime.
    const latestValues = getValues();
    const isOutdated = [...asyncChangeFields, ...asyncBlurFields].some(
      (name) => getValueAt(latestValues, name) !== getValueAt(values, name),
    );
    if (!isOutdated) store.dispatch(formActions.asyncValidated(form, errors));
    return errors;
  }

  function validateField(name: string, asyncFields: readonly string[] = []) {
    const { validate, asyncValidate, props = {} } = options.current;
    if (!asyncValidate || !asyncFields.includes(name)) return;
    const values = getValues();
    // Don't start another check while these values are being checked for a submission. The second check might prevent
    // the first from ever resolving.
    if (isSubmitting(values)) return;
    const isFieldValid = getValueAt(validate?.(values, props), name) === undefined;
    if (isFieldValid) void runAsyncValidation();
  }

  return {
    fieldChanged: (name: string) => validateField(name, options.current.asyncChangeFields),
    fieldBlurred: (name: string) => validateField(name, options.current.asyncBlurFields),
    /** Whether these values are being checked before they are submitted. */
    isSubmitting,
    /** Resolves with the errors, or with undefined if the guest has since submitted other values. */
    async validateForSubmit(values: object) {
      submittingValues = values;
      try {
        const errors = await runAsyncValidation();
        return isSubmitting(values) ? errors : undefined;
      } finally {
        if (isSubmitting(values)) submittingValues = undefined;
      }
    },
  };
}

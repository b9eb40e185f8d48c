import { type ReactNode, useLayoutEffect, useMemo, useReducer } from "react";
import { useStore } from "react-redux";
import type { AsyncValidation, ValidateFunction } from "./createAsyncValidation";
import { FormContext, type FormContextValue } from "./FormContext";
import { formActions } from "./formActions";
import type { ErrorsByField, StateWithForms } from "./formState";
import { useFormState } from "./useFormState";
import { getValueAt, isSameValue } from "./valuePath";

interface FormFieldsProps<Values extends object> {
  form: string;
  /** Number of mounted fields with each name. This component updates the map in place. */
  fieldCounts: Map<string, number>;
  validate?: ValidateFunction<Values, ErrorsByField>;
  props: Record<string, unknown>;
  asyncValidation: AsyncValidation;
  children: ReactNode;
}

/**
 * Provides the form's context to its fields and validates the values after each change. When the guest types, only this
 * component and the changed field re-render: `children` stays the same element, so React skips the other fields.
 */
export function FormFields<Values extends object>({
  form,
  fieldCounts,
  validate,
  props,
  asyncValidation,
  children,
}: FormFieldsProps<Values>) {
  const store = useStore<StateWithForms>();
  const values = useFormState(form, (state) => state.values) as Values;
  const syncErrors = useFormState(form, (state) => state.syncErrors);
  const [fieldsVersion, fieldsChanged] = useReducer((version: number) => version + 1, 0);

  const context = useMemo<FormContextValue>(
    () => ({
      form,
      register(name) {
        fieldCounts.set(name, (fieldCounts.get(name) ?? 0) + 1);
        fieldsChanged();
        return () => {
          const count = (fieldCounts.get(name) ?? 1) - 1;
          if (count) fieldCounts.set(name, count);
          else fieldCounts.delete(name);
          fieldsChanged();
        };
      },
      fieldChanged: asyncValidation.fieldChanged,
      fieldBlurred: asyncValidation.fieldBlurred,
    }),
    [form, fieldCounts, asyncValidation],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: also validate after fields mount or errors are reset
  useLayoutEffect(() => {
    const state = store.getState().form[form];
    const errors = validate?.(values, props) ?? {};
    const valid = areFieldsValid(errors, fieldCounts.keys());
    if (state && (valid !== state.valid || !isSameValue(errors, state.syncErrors))) {
      store.dispatch(formActions.validated(form, errors, valid));
    }
  }, [values, syncErrors, validate, props, fieldsVersion, fieldCounts, form, store]);

  return <FormContext value={context}>{children}</FormContext>;
}

/**
 * Whether the form can be submitted: neither its mounted fields nor the form as a whole have errors. Errors of
 * unmounted fields don't count.
 */
export const areFieldsValid = (errors: ErrorsByField, fields: Iterable<string>) =>
  errors._error === undefined &&
  [...fields].every((name) => {
    const error = errors[name] ?? getValueAt(errors, name);
    return error === undefined || isListOfEntryErrors(error);
  });

/**
 * Whether a list's error consists only of errors in individual entries. The entries' own fields report those errors.
 */
const isListOfEntryErrors = (error: unknown) =>
  Array.isArray(error) && error.every((entry) => typeof entry !== "string");

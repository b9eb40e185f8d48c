import type { Dispatch } from "@reduxjs/toolkit";
import { type ReactNode, type SyntheticEvent, useMemo, useRef, useState } from "react";
import { useStore } from "react-redux";
import { createAsyncValidation, type ValidationOptions } from "./createAsyncValidation";
import { areFieldsValid, FormFields } from "./FormFields";
import { formActions } from "./formActions";
import { selectFormValues } from "./formSelectors";
import type { ErrorsByField, StateWithForms } from "./formState";
import { type FormLifecycleOptions, useFormLifecycle } from "./useFormLifecycle";
import { useFormState } from "./useFormState";

export interface NamedFormOptions<Values extends object>
  extends ValidationOptions<Values>,
    FormLifecycleOptions<Values> {
  onSubmit?: (values: Values, dispatch: Dispatch, props: Record<string, unknown>) => unknown;
  onSubmitFail?: (errors: ErrorsByField) => void;
}

const noProps = {};

/**
 * Creates a form whose state is stored under the form's name. Wrap all its fields in `provide`. `handleSubmit` is the
 * submit handler for the form element, and resolves with the errors if there are any.
 */
export function useNamedForm<Values extends object>(options: NamedFormOptions<Values>) {
  const store = useStore<StateWithForms>();
  const { form, props = noProps } = options;
  const latestOptions = useRef(options);
  latestOptions.current = options;
  const [fieldCounts] = useState(() => new Map<string, number>());
  const asyncValidation = useMemo(() => createAsyncValidation(form, store, latestOptions), [form, store]);

  const isMounted = useFormLifecycle(options);

  const handleSubmit = async (event?: SyntheticEvent): Promise<ErrorsByField | undefined> => {
    event?.preventDefault();
    // If the form is in a dialog opened by another form, the event would also submit the other form.
    event?.stopPropagation();
    const { validate, asyncValidate, onSubmit, onSubmitFail, props = noProps } = latestOptions.current;
    const values = selectFormValues(store.getState(), form) as Values;
    if (asyncValidation.isSubmitting(values)) return;

    const fields = [...fieldCounts.keys()];
    const failSubmit = (errors: ErrorsByField) => {
      store.dispatch(formActions.setSubmitFailed(form, ...fields));
      onSubmitFail?.(errors);
      return errors;
    };
    const errors = validate?.(values, props) ?? {};
    if (!areFieldsValid(errors, fields)) return failSubmit(errors);
    store.dispatch(formActions.touch(form, ...fields));
    if (asyncValidate) {
      const asyncErrors = await asyncValidation.validateForSubmit(values);
      // The guest may have left the page during the check. Don't submit the form then.
      if (!asyncErrors || !isMounted.current) return;
      if (Object.keys(asyncErrors).length > 0) return failSubmit(asyncErrors);
    }
    store.dispatch(formActions.clearSubmitErrors(form));
    await onSubmit?.(values, store.dispatch, props);
  };

  const wrapInFormFields = (children: ReactNode) => (
    <FormFields
      form={form}
      fieldCounts={fieldCounts}
      validate={options.validate}
      props={props}
      asyncValidation={asyncValidation}
    >
      {children}
    </FormFields>
  );

  return {
    form,
    handleSubmit,
    provide: wrapInFormFields,
    error: useFormState(form, ({ error }) => error),
    submitting: useFormState(form, ({ submitting }) => submitting),
  };
}

import type { Dispatch } from "@reduxjs/toolkit";
import { type ReactNode, type SyntheticEvent, useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { createAsyncValidation, type ValidationOptions } from "./createAsyncValidation";
import { areFieldsValid, FormFields } from "./FormFields";
import { formActions } from "./formActions";
import { selectFormValues, selectIsFormInvalid } from "./formSelectors";
import { type ErrorsByField, isFormUninitialized, type StateWithForms } from "./formState";
import { useFormState } from "./useFormState";
import { isSameValue } from "./valuePath";

export interface NamedFormOptions<Values extends object> extends ValidationOptions<Values> {
  /** One of `FORM_NAMES`. */
  form: string;
  initialValues?: Partial<Values>;
  /** Whether new `initialValues` replace the form's values. */
  enableReinitialize?: boolean;
  /** Whether the guest's changes are kept when new `initialValues` replace the others. */
  keepDirtyOnReinitialize?: boolean;
  /** Whether the form's state is removed when the form unmounts. Defaults to true. */
  destroyOnUnmount?: boolean;
  onSubmit?: (values: Values, dispatch: Dispatch, props: Record<string, unknown>) => unknown;
  onSubmitFail?: (errors: ErrorsByField) => void;
}

const noProps = {};

/**
 * Names of unmounted forms whose state is still in the store. A form that replaces another one of the same name starts
 * before React runs the cleanup that destroys the old state. So the new form must ignore the state if its name is here.
 */
const formsToDestroy = new Set<string>();

/**
 * Creates a form whose state is in the store under its name. Wrap all its fields in `provide`. `handleSubmit` is the
 * submit handler for the form element, and resolves with the errors if there are any.
 */
export function useNamedForm<Values extends object>(options: NamedFormOptions<Values>) {
  const store = useStore<StateWithForms>();
  const { form, initialValues, enableReinitialize = false, props = noProps } = options;
  const latestOptions = useRef(options);
  latestOptions.current = options;
  const [fieldCounts] = useState(() => new Map<string, number>());
  const asyncValidation = useMemo(() => createAsyncValidation(form, store, latestOptions), [form, store]);

  const isMounted = useRef(false);
  useLayoutEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
      if (latestOptions.current.destroyOnUnmount !== false) formsToDestroy.add(form);
    };
  }, [form]);
  useEffect(
    () => () => {
      if (formsToDestroy.delete(form)) store.dispatch(formActions.destroy(form));
    },
    [form, store],
  );

  const previousInitialValues = useRef<Partial<Values>>(undefined);
  const isFormInStore = useSelector((state: StateWithForms) => form in state.form);
  // biome-ignore lint/correctness/useExhaustiveDependencies: if a reset has removed the form, initialize it again
  useLayoutEffect(() => {
    const { keepDirtyOnReinitialize, destroyOnUnmount } = latestOptions.current;
    const state = formsToDestroy.delete(form) ? undefined : store.getState().form[form];
    const isUninitialized = isFormUninitialized(state);
    const hasNewInitialValues = !isSameValue(previousInitialValues.current, initialValues);
    if (!state || isUninitialized || (enableReinitialize && hasNewInitialValues)) {
      const keepDirty = !!state && (isUninitialized || keepDirtyOnReinitialize);
      const outlivesPage = destroyOnUnmount === false;
      store.dispatch(formActions.initialize(form, initialValues ?? {}, { keepDirty, outlivesPage }));
    }
    previousInitialValues.current = initialValues;
  }, [form, store, initialValues, enableReinitialize, isFormInStore]);

  const handleSubmit = async (event?: SyntheticEvent): Promise<ErrorsByField | undefined> => {
    event?.preventDefault();
    // If the form is in a dialog that another form has opened, the event would submit that form, too.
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
    invalid: useSelector((state: StateWithForms) => selectIsFormInvalid(state, form)),
    submitting: useFormState(form, ({ submitting }) => submitting),
  };
}

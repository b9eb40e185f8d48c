import type { Dispatch } from "@reduxjs/toolkit";
import { type ReactNode, type SyntheticEvent, useEffect, useLayoutEffect, useMemo, useReducer, useRef } from "react";
import { useSelector, useStore } from "react-redux";
import { FormContext, type FormContextValue } from "./FormContext";
import { formActions } from "./formActions";
import { selectFormValues, selectIsFormInvalid } from "./formSelectors";
import { type ErrorsByField, type FormValues, isFormUninitialized, type StateWithForms } from "./formState";
import { useFormState } from "./useFormState";
import { getValueAt, isSameValue } from "./valuePath";

type ValidateFunction<Values, Result> = (values: Values, props: Record<string, unknown>) => Result;

export interface NamedFormOptions<Values extends object> {
  /** One of `FORM_NAMES`. */
  form: string;
  initialValues?: Partial<Values>;
  /** Takes new `initialValues` over whenever they differ from the ones before. */
  enableReinitialize?: boolean;
  /** Then leaves what the guest has changed as it is. */
  keepDirtyOnReinitialize?: boolean;
  /** True unless given. */
  destroyOnUnmount?: boolean;
  validate?: ValidateFunction<Values, ErrorsByField>;
  /** Fulfils with errors by field, {} when there are none. Runs before a submit too. */
  asyncValidate?: ValidateFunction<Values, Promise<Record<string, unknown>>>;
  asyncChangeFields?: readonly string[];
  asyncBlurFields?: readonly string[];
  onSubmit?: (values: Values, dispatch: Dispatch, props: Record<string, unknown>) => unknown;
  onSubmitFail?: (errors: ErrorsByField) => void;
  /** What the validators and `onSubmit` see beside the values. */
  props?: Record<string, unknown>;
}

interface FormHandle extends FormContextValue {
  fields: Map<string, number>;
  /** Set by the validator while it is on the page. */
  fieldsChanged: () => void;
}

const noProps = {};

/** The mounted form that each name's state belongs to. One that takes another's place comes before that one has gone. */
const formOwners = new Map<string, { form: FormHandle; isKept: boolean }>();

const hasErrors = (errors: ErrorsByField) => Object.keys(errors).length > 0;

/** In a list's place errors by entry count where the entries' own fields are. */
const isListOfEntryErrors = (error: unknown) =>
  Array.isArray(error) && error.every((entry) => typeof entry !== "string");

/** Errors of fields that aren't on the page don't count; those of the form as a whole do. */
const areFieldsValid = (errors: ErrorsByField, fields: Iterable<string>) =>
  errors._error === undefined &&
  [...fields].every((name) => {
    const error = errors[name] ?? getValueAt(errors, name);
    return error === undefined || isListOfEntryErrors(error);
  });

/**
 * A form whose state lives in the store under its name. `provide` goes around everything in which its fields stand;
 * `handleSubmit` is the submit handler of the form element and answers with the errors when there are any.
 */
export function useNamedForm<Values extends object>(options: NamedFormOptions<Values>) {
  const store = useStore<StateWithForms>();
  const { form, initialValues, enableReinitialize = false } = options;
  const latestOptions = useRef(options);
  latestOptions.current = options;
  /** The values that a submit has checked at the moment. */
  const submittingValues = useRef<Values>(undefined);

  const { handle, runAsync: runAsyncValidation } = useMemo(() => {
    const fields = new Map<string, number>();
    const runAsyncValidation = async (asyncValidate: NonNullable<NamedFormOptions<Values>["asyncValidate"]>) => {
      const values = selectFormValues(store.getState(), form) as Values;
      const errors = await asyncValidate(values, latestOptions.current.props ?? noProps);
      // An answer about values that were changed meanwhile says nothing of the new ones.
      const isCurrent = selectFormValues(store.getState(), form) === values;
      if (isCurrent) store.dispatch(formActions.asyncValidated(form, errors));
      return errors;
    };
    const validateFieldAsync = (name: string, names: readonly string[] = []) => {
      const { validate, asyncValidate, props = noProps } = latestOptions.current;
      const values = selectFormValues(store.getState(), form) as Values;
      const isFieldValid = getValueAt(validate?.(values, props), name) === undefined;
      // A newer check may leave an older one without an answer, and the submit waits for its own.
      if (values === submittingValues.current) return;
      if (asyncValidate && names.includes(name) && isFieldValid) void runAsyncValidation(asyncValidate);
    };
    const handle: FormHandle = {
      form,
      fields,
      fieldsChanged: () => {},
      register(name) {
        fields.set(name, (fields.get(name) ?? 0) + 1);
        handle.fieldsChanged();
        return () => {
          const left = (fields.get(name) ?? 1) - 1;
          if (left) fields.set(name, left);
          else fields.delete(name);
          handle.fieldsChanged();
        };
      },
      fieldChanged: (name) => validateFieldAsync(name, latestOptions.current.asyncChangeFields),
      fieldBlurred: (name) => validateFieldAsync(name, latestOptions.current.asyncBlurFields),
    };
    return { handle, runAsync: runAsyncValidation };
  }, [form, store]);

  const initialized = useRef<Partial<Values>>(undefined);
  const isFormInStore = useSelector((state: StateWithForms) => form in state.form);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a reset of the whole state takes the form away
  useLayoutEffect(() => {
    const state = store.getState().form[form];
    const hasNewInitialValues = !isSameValue(initialized.current, initialValues);
    const owner = formOwners.get(form);
    const isFromPreviousForm = !!owner && owner.form !== handle && !owner.isKept;
    const isUninitialized = isFormUninitialized(state);
    const isKept = latestOptions.current.destroyOnUnmount === false;
    formOwners.set(form, { form: handle, isKept });
    if (!state || isFromPreviousForm || isUninitialized || (enableReinitialize && hasNewInitialValues)) {
      const keepsChanges = isUninitialized || (!isFromPreviousForm && latestOptions.current.keepDirtyOnReinitialize);
      store.dispatch(formActions.initialize(form, initialValues ?? {}, keepsChanges, isKept));
    }
    initialized.current = initialValues;
  }, [form, store, handle, initialValues, enableReinitialize, isFormInStore]);

  useEffect(
    () => () => {
      if (formOwners.get(form)?.form !== handle) return;
      formOwners.delete(form);
      if (latestOptions.current.destroyOnUnmount !== false) store.dispatch(formActions.destroy(form));
    },
    [form, store, handle],
  );

  const handleSubmit = async (event?: SyntheticEvent): Promise<ErrorsByField | undefined> => {
    event?.preventDefault();
    // A form in a dialog that another form has opened would submit that one too.
    event?.stopPropagation();
    const { validate, asyncValidate, onSubmit, onSubmitFail, props = noProps } = latestOptions.current;
    const values = selectFormValues(store.getState(), form) as Values;
    if (values === submittingValues.current) return;
    const names = [...handle.fields.keys()];
    const failSubmit = (errors: ErrorsByField) => {
      store.dispatch(formActions.setSubmitFailed(form, ...names));
      onSubmitFail?.(errors);
      return errors;
    };
    const errors = validate?.(values, props) ?? {};
    if (!areFieldsValid(errors, names)) return failSubmit(errors);
    store.dispatch(formActions.touch(form, ...names));
    if (asyncValidate) {
      submittingValues.current = values;
      let isLatest = true;
      const asyncErrors = await runAsyncValidation(asyncValidate).finally(() => {
        isLatest = submittingValues.current === values;
        if (isLatest) submittingValues.current = undefined;
      });
      // The guest may have left the page: the next step isn't for them any more.
      if (!isLatest || formOwners.get(form)?.form !== handle) return;
      if (hasErrors(asyncErrors)) return failSubmit(asyncErrors);
    }
    store.dispatch(formActions.clearSubmitErrors(form));
    await onSubmit?.(values, store.dispatch, props);
  };

  const wrapInFormContext = (children: ReactNode) => (
    <FormContext value={handle}>
      {children}
      <Validator handle={handle} validate={options.validate as never} props={options.props ?? noProps} />
    </FormContext>
  );

  return {
    form,
    handleSubmit,
    provide: wrapInFormContext,
    error: useFormState(form, ({ error }) => error),
    invalid: useSelector((state: StateWithForms) => selectIsFormInvalid(state, form)),
    submitting: useFormState(form, ({ submitting }) => submitting),
  };
}

interface ValidatorProps {
  handle: FormHandle;
  validate?: ValidateFunction<FormValues, ErrorsByField>;
  props: Record<string, unknown>;
}

/** Draws nothing. It renders with each change of a value, so that the form around it needn't. */
function Validator({ handle, validate, props }: ValidatorProps) {
  const store = useStore<StateWithForms>();
  const values = useFormState(handle.form, (state) => state.values);
  const syncErrors = useFormState(handle.form, (state) => state.syncErrors);
  const [fieldsVersion, fieldsChanged] = useReducer((version: number) => version + 1, 0);

  useLayoutEffect(() => {
    handle.fieldsChanged = fieldsChanged;
    return () => {
      handle.fieldsChanged = () => {};
    };
  }, [handle]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the fields are a map that changes in place
  useLayoutEffect(() => {
    const state = store.getState().form[handle.form];
    const errors = validate?.(values, props) ?? {};
    const valid = areFieldsValid(errors, handle.fields.keys());
    if (state && (valid !== state.valid || !isSameValue(errors, state.syncErrors))) {
      store.dispatch(formActions.validated(handle.form, errors, valid));
    }
  }, [values, syncErrors, validate, props, fieldsVersion, handle, store]);
  return null;
}

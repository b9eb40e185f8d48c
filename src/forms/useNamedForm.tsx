import type { Dispatch } from "@reduxjs/toolkit";
import { type ReactNode, type SyntheticEvent, useEffect, useLayoutEffect, useMemo, useReducer, useRef } from "react";
import { useSelector, useStore } from "react-redux";
import { FormContext, type FormContextValue } from "./FormContext";
import { formActions } from "./formActions";
import { selectFormValues, selectIsFormInvalid } from "./formSelectors";
import { type ErrorsByField, type FormValues, isYetToCome, type WithForms } from "./formState";
import { useFormState } from "./useFormState";
import { isSameValue, valueAt } from "./valuePath";

type Validation<Values, Result> = (values: Values, props: Record<string, unknown>) => Result;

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
  validate?: Validation<Values, ErrorsByField>;
  /** Fulfils with errors by field, {} when there are none. Runs before a submit too. */
  asyncValidate?: Validation<Values, Promise<Record<string, unknown>>>;
  asyncChangeFields?: readonly string[];
  asyncBlurFields?: readonly string[];
  onSubmit?: (values: Values, dispatch: Dispatch, props: Record<string, unknown>) => unknown;
  onSubmitFail?: (errors: ErrorsByField) => void;
  /** What the validators and `onSubmit` see beside the values. */
  props?: Record<string, unknown>;
}

interface Handle extends FormContextValue {
  fields: Map<string, number>;
  /** Set by the validator while it is on the page. */
  fieldsChanged: () => void;
}

const noProps = {};

/** The mounted form that each name's state belongs to. One that takes another's place comes before that one has gone. */
const owners = new Map<string, { form: Handle; isKept: boolean }>();

const hasErrors = (errors: ErrorsByField) => Object.keys(errors).length > 0;

/** In a list's place errors by entry count where the entries' own fields are. */
const isByEntry = (error: unknown) => Array.isArray(error) && error.every((entry) => typeof entry !== "string");

/** Errors of fields that aren't on the page don't count; those of the form as a whole do. */
const isValid = (errors: ErrorsByField, fields: Iterable<string>) =>
  errors._error === undefined &&
  [...fields].every((name) => {
    const error = errors[name] ?? valueAt(errors, name);
    return error === undefined || isByEntry(error);
  });

/**
 * A form whose state lives in the store under its name. `provide` goes around everything in which its fields stand;
 * `handleSubmit` is the submit handler of the form element and answers with the errors when there are any.
 */
export function useNamedForm<Values extends object>(options: NamedFormOptions<Values>) {
  const store = useStore<WithForms>();
  const { form, initialValues, enableReinitialize = false } = options;
  const latest = useRef(options);
  latest.current = options;
  /** The values that a submit has checked at the moment. */
  const checking = useRef<Values>(undefined);

  const { handle, runAsync } = useMemo(() => {
    const fields = new Map<string, number>();
    const runAsync = async (asyncValidate: NonNullable<NamedFormOptions<Values>["asyncValidate"]>) => {
      const values = selectFormValues(store.getState(), form) as Values;
      const errors = await asyncValidate(values, latest.current.props ?? noProps);
      // An answer about values that were changed meanwhile says nothing of the new ones.
      const isCurrent = selectFormValues(store.getState(), form) === values;
      if (isCurrent) store.dispatch(formActions.asyncValidated(form, errors));
      return errors;
    };
    const checkAsync = (name: string, names: readonly string[] = []) => {
      const { validate, asyncValidate, props = noProps } = latest.current;
      const values = selectFormValues(store.getState(), form) as Values;
      const isFine = valueAt(validate?.(values, props), name) === undefined;
      // A newer check may leave an older one without an answer, and the submit waits for its own.
      if (values === checking.current) return;
      if (asyncValidate && names.includes(name) && isFine) void runAsync(asyncValidate);
    };
    const handle: Handle = {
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
      fieldChanged: (name) => checkAsync(name, latest.current.asyncChangeFields),
      fieldBlurred: (name) => checkAsync(name, latest.current.asyncBlurFields),
    };
    return { handle, runAsync };
  }, [form, store]);

  const initialized = useRef<Partial<Values>>(undefined);
  const isInStore = useSelector((state: WithForms) => form in state.form);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a reset of the whole state takes the form away
  useLayoutEffect(() => {
    const state = store.getState().form[form];
    const isNew = !isSameValue(initialized.current, initialValues);
    const owner = owners.get(form);
    const isLeftOver = !!owner && owner.form !== handle && !owner.isKept;
    const isExpected = isYetToCome(state);
    const isKept = latest.current.destroyOnUnmount === false;
    owners.set(form, { form: handle, isKept });
    if (!state || isLeftOver || isExpected || (enableReinitialize && isNew)) {
      const keepsChanges = isExpected || (!isLeftOver && latest.current.keepDirtyOnReinitialize);
      store.dispatch(formActions.initialize(form, initialValues ?? {}, keepsChanges, isKept));
    }
    initialized.current = initialValues;
  }, [form, store, handle, initialValues, enableReinitialize, isInStore]);

  useEffect(
    () => () => {
      if (owners.get(form)?.form !== handle) return;
      owners.delete(form);
      if (latest.current.destroyOnUnmount !== false) store.dispatch(formActions.destroy(form));
    },
    [form, store, handle],
  );

  const handleSubmit = async (event?: SyntheticEvent): Promise<ErrorsByField | undefined> => {
    event?.preventDefault();
    // A form in a dialog that another form has opened would submit that one too.
    event?.stopPropagation();
    const { validate, asyncValidate, onSubmit, onSubmitFail, props = noProps } = latest.current;
    const values = selectFormValues(store.getState(), form) as Values;
    if (values === checking.current) return;
    const names = [...handle.fields.keys()];
    const fail = (errors: ErrorsByField) => {
      store.dispatch(formActions.setSubmitFailed(form, ...names));
      onSubmitFail?.(errors);
      return errors;
    };
    const errors = validate?.(values, props) ?? {};
    if (!isValid(errors, names)) return fail(errors);
    store.dispatch(formActions.touch(form, ...names));
    if (asyncValidate) {
      checking.current = values;
      let isLatest = true;
      const asyncErrors = await runAsync(asyncValidate).finally(() => {
        isLatest = checking.current === values;
        if (isLatest) checking.current = undefined;
      });
      // The guest may have left the page: the next step isn't for them any more.
      if (!isLatest || owners.get(form)?.form !== handle) return;
      if (hasErrors(asyncErrors)) return fail(asyncErrors);
    }
    store.dispatch(formActions.clearSubmitErrors(form));
    await onSubmit?.(values, store.dispatch, props);
  };

  const provide = (children: ReactNode) => (
    <FormContext value={handle}>
      {children}
      <Validator handle={handle} validate={options.validate as never} props={options.props ?? noProps} />
    </FormContext>
  );

  return {
    form,
    handleSubmit,
    provide,
    error: useFormState(form, ({ error }) => error),
    invalid: useSelector((state: WithForms) => selectIsFormInvalid(state, form)),
    submitting: useFormState(form, ({ submitting }) => submitting),
  };
}

interface ValidatorProps {
  handle: Handle;
  validate?: Validation<FormValues, ErrorsByField>;
  props: Record<string, unknown>;
}

/** Draws nothing. It renders with each change of a value, so that the form around it needn't. */
function Validator({ handle, validate, props }: ValidatorProps) {
  const store = useStore<WithForms>();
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
    const valid = isValid(errors, handle.fields.keys());
    if (state && (valid !== state.valid || !isSameValue(errors, state.syncErrors))) {
      store.dispatch(formActions.validated(handle.form, errors, valid));
    }
  }, [values, syncErrors, validate, props, fieldsVersion, handle, store]);
  return null;
}

import { useEffect, useLayoutEffect, useRef } from "react";
import { useSelector, useStore } from "react-redux";
import { formActions } from "./formActions";
import { isFormUninitialized, type StateWithForms } from "./formState";
import { isSameValue } from "./valuePath";

export interface FormLifecycleOptions<Values extends object> {
  /** One of `FORM_NAMES`. */
  form: string;
  initialValues?: Partial<Values>;
  /** Whether new `initialValues` replace the form's values. */
  enableReinitialize?: boolean;
  /** Whether the guest's changes are kept when new `initialValues` replace the old ones. */
  keepDirtyOnReinitialize?: boolean;
  /** Whether the form's state is removed when the form unmounts. Defaults to true. */
  destroyOnUnmount?: boolean;
}

/**
 * Names of unmounted forms whose state is still in the store. If a form replaces another form with the same name, it
 * mounts before the old form's state is destroyed, and must ignore that state.
 */
const formsToDestroy = new Set<string>();

/**
 * Initializes the form's state in the store when the form mounts, and destroys it when the form unmounts. Returns a ref
 * that is true while the form is mounted.
 */
export function useFormLifecycle<Values extends object>(options: FormLifecycleOptions<Values>) {
  const store = useStore<StateWithForms>();
  const { form, initialValues, enableReinitialize = false } = options;
  const latestOptions = useRef(options);
  latestOptions.current = options;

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

  return isMounted;
}

import { type ComponentProps, useEffect, useMemo } from "react";
import { shallowEqual, useSelector, useStore } from "react-redux";
import { formActions } from "#forms/formActions";
import { selectFormValues, selectIsFormUnchanged } from "#forms/formSelectors";
import { emptyForm, type FormState } from "#forms/formState";
import { isSameValue } from "#forms/valuePath";
import { withTrimmedValues } from "#forms/withTrimmedValues";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { AppForm } from "#ui/forms/AppForm";
import { findFilledInvalidFields } from "./fieldErrors";

type Props<Values extends object> = Omit<ComponentProps<typeof AppForm<Values>>, "onSubmit"> & {
  /**
   * Path of the next step. If the form is unchanged, submitting it only opens this path. Without a path, the form is
   * always saved.
   */
  nextStep?: string;
  onSave?: (values: Values) => void;
  /**
   * Fields that belong together, e.g. a phone number and its calling code. New data updates either all fields in a
   * group or none.
   */
  fieldGroups?: FieldGroups<Values>;
};

type FieldGroups<Values> = readonly (readonly (keyof Values & string)[])[];

/** Returns the previous initial values of each group in which the guest has edited a field. */
function getKeptValues<Values>(fieldGroups: FieldGroups<Values>, { values, initial }: FormState) {
  const editedGroups = fieldGroups.filter((names) => names.some((name) => !isSameValue(values[name], initial[name])));
  return Object.fromEntries(editedGroups.flat().map((name) => [name, initial[name]]));
}

/** Shows errors in filled-in fields as soon as the form opens, e.g. for a stored passport that has expired. */
function useShowErrorsOnOpen<Values extends object>(formName: string, validate: Props<Values>["validate"]) {
  const store = useStore<RootState>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: run only when the form opens
  useEffect(() => {
    const values = selectFormValues(store.getState(), formName) as Values;
    const names = findFilledInvalidFields(values, validate?.(values, {}));
    if (names.length) store.dispatch(formActions.touch(formName, ...names));
  }, []);
}

/**
 * Form for a wizard step. Fields that the guest has edited keep their values, even if the guest leaves the step and
 * returns. Other fields are updated when the check-in is fetched, because another device may have changed it.
 */
export function OlciForm<Values extends object>({
  nextStep,
  onSave,
  validate,
  initialValues = {},
  fieldGroups = [],
  ...form
}: Props<Values>) {
  const store = useStore<RootState>();
  const validateTrimmed = useMemo(() => validate && withTrimmedValues(validate), [validate]);

  const keptValues = useSelector(
    (state: RootState) => getKeptValues(fieldGroups, state.form[form.form] ?? emptyForm),
    shallowEqual,
  );

  useShowErrorsOnOpen(form.form, validateTrimmed);

  const submit = (values: Values) => {
    if (nextStep && selectIsFormUnchanged(store.getState(), form.form)) store.dispatch(routerReplace(nextStep));
    else onSave?.(values);
  };
  return (
    <AppForm
      enableReinitialize
      keepDirtyOnReinitialize
      destroyOnUnmount={false}
      {...form}
      initialValues={{ ...initialValues, ...keptValues }}
      validate={validateTrimmed}
      onSubmit={withTrimmedValues(submit)}
    />
  );
}

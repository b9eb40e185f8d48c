import { type ComponentProps, useEffect, useMemo } from "react";
import { useStore } from "react-redux";
import { formActions } from "#forms/formActions";
import { selectFormValues, selectIsFormUnchanged } from "#forms/formSelectors";
import { withTrimmedTexts } from "#forms/withTrimmedTexts";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { AppForm } from "#ui/forms/AppForm";
import { fieldsToMend } from "../fieldErrors";

type Props<Values extends object> = Omit<ComponentProps<typeof AppForm<Values>>, "onSubmit"> & {
  /** Where an unchanged form leads: there is nothing to save. Without it the form is always saved. */
  nextStep?: string;
  onSave?: (values: Values) => void;
};

/** The form of a step. What was typed and not saved yet stands over the record when the guest comes back. */
export function OlciForm<Values extends object>({ nextStep, onSave, validate, ...form }: Props<Values>) {
  const store = useStore<RootState>();
  const check = useMemo(() => validate && withTrimmedTexts(validate), [validate]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a form opens once
  useEffect(() => {
    const values = selectFormValues(store.getState(), form.form) as Values;
    const names = fieldsToMend(values, check?.(values, {}));
    if (names.length) store.dispatch(formActions.touch(form.form, ...names));
  }, []);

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
      validate={check}
      onSubmit={withTrimmedTexts(submit)}
    />
  );
}

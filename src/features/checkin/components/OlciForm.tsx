import { type ComponentProps, useEffect, useState } from "react";
import { useSelector, useStore } from "react-redux";
import { selectIsFormUnchanged } from "#forms/formSelectors";
import { refreshOlciData } from "#state/actions/checkin";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { AppForm } from "#ui/forms/AppForm";

type Props<Values extends object> = Omit<ComponentProps<typeof AppForm<Values>>, "onSubmit"> & {
  /** Where an unchanged form leads: there is nothing to save. Without it the form is always saved. */
  nextStep?: string;
  onSave?: (values: Values) => void;
};

const isFetchingRecord = (state: RootState) => selectIsWaitingForAny(state, [refreshOlciData.type]);

/** The form of a step. After a reload what was typed stands over the record as it is now. */
export function OlciForm<Values extends object>({ nextStep, onSave, ...form }: Props<Values>) {
  const store = useStore<RootState>();
  const isFetching = useSelector(isFetchingRecord);
  /** Sent with the record that is on its way: the old one would undo what the last step has saved. */
  const [held, hold] = useState<Values>();
  useEffect(() => {
    if (!held || isFetching) return;
    hold(undefined);
    onSave?.(held);
  }, [held, isFetching, onSave]);

  const submit = (values: Values) => {
    const state = store.getState();
    // Enter in a field gets past the overlay that keeps fingers off.
    if (selectIsWaitingForAny(state, [form.isSubmittingAction ?? []].flat())) return;
    if (nextStep && selectIsFormUnchanged(state, form.form)) store.dispatch(routerReplace(nextStep));
    else if (isFetchingRecord(state)) hold(values);
    else onSave?.(values);
  };
  return <AppForm enableReinitialize keepDirtyOnReinitialize {...form} onSubmit={submit} />;
}

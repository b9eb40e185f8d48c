import type { DateTime } from "luxon";
import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { formActions } from "#forms/formActions";
import { useFormValues } from "#ui/hooks/useFormValues";

/** The time that the guest selected, in epoch milliseconds, and its index in the list at that moment. */
interface SelectedTime {
  index: number;
  time: number;
}

/**
 * Returns the index of the selected time in the current list. If the time is no longer in the list, returns its old
 * index, or 0 if the list is now too short.
 */
function findSelectedIndex(times: readonly number[], { index, time }: SelectedTime) {
  // Two tables may have the same time, so check the old index first. A missing time is NaN, so compare with
  // `Object.is`.
  if (Object.is(times[index] ?? Number.NaN, time)) return index;
  const newIndex = times.indexOf(time);
  if (newIndex >= 0) return newIndex;
  return index < times.length ? index : 0;
}

/**
 * Keeps the same time selected when the list of times changes, e.g. because the party gets larger. The form's `field`
 * only contains the index of the time, so the hook also stores the time itself in the form. Returns whether the index
 * in the form is outdated. The hook corrects it right after rendering.
 */
export function useKeepSelectedTime(form: string, field: string, dateTimes: readonly DateTime[]) {
  const dispatch = useDispatch();
  const selectedTimeField = `${field}Chosen`;
  const values = useFormValues(form);
  const index = Number(values[field] ?? 0);
  const selected = values[selectedTimeField] as SelectedTime | undefined;
  const times = dateTimes.map(Number);
  const time = times[index] ?? Number.NaN;

  // If the form's index differs from the one in `selected`, the guest has just selected another time.
  const newIndex = times.length && selected?.index === index ? findSelectedIndex(times, selected) : index;
  useLayoutEffect(() => {
    if (!times.length) return;
    // Unlike `change`, `follow` keeps the error from the last submission.
    if (newIndex !== index) dispatch(formActions.follow(form, field, newIndex));
    else if (selected?.index !== index || !Object.is(selected.time, time)) {
      dispatch(formActions.follow(form, selectedTimeField, { index, time }));
    }
  });
  return newIndex !== index;
}

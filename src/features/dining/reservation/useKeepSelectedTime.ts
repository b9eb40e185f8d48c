import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { formActions } from "#forms/formActions";
import { useFormValues } from "#ui/hooks/useFormValues";
import type { TimedSlot } from "./slots";

/**
 * A form holds the place of the chosen time in its list, which changes with the party and the hour: it moves along, and to
 * the first time when it lies behind the end of the list. Until it has moved, which it tells, the place is another time's.
 * The time itself stands beside it in the form: the phone may have the page loaded again on another day.
 */
export function useKeepSelectedTime(form: string, field: string, slots: readonly Pick<TimedSlot, "diningTime">[]) {
  const dispatch = useDispatch();
  const chosenTimeField = `${field}Chosen`;
  const values = useFormValues(form);
  const index = Number(values[field] ?? 0);
  const storedChoice = values[chosenTimeField] as { index: number; time: number } | undefined;
  const time = Number(slots[index]?.diningTime);
  const hasTimeChanged = slots.length > 0 && storedChoice?.index === index && !Object.is(storedChoice.time, time);
  const place = hasTimeChanged ? slots.findIndex(({ diningTime }) => Number(diningTime) === storedChoice.time) : -1;
  const isIndexOutdated = hasTimeChanged && (place >= 0 || !slots[index]);
  useLayoutEffect(() => {
    const shouldStoreChoice = slots.length > 0 && (hasTimeChanged || storedChoice?.index !== index);
    if (isIndexOutdated) dispatch(formActions.follow(form, field, Math.max(0, place)));
    else if (shouldStoreChoice) dispatch(formActions.follow(form, chosenTimeField, { index, time }));
  });
  return isIndexOutdated;
}

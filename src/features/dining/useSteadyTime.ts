import { useLayoutEffect } from "react";
import { useDispatch } from "react-redux";
import { formActions } from "#forms/formActions";
import { useFormValues } from "#ui/hooks/useFormValues";
import type { TimedSlot } from "./model/slots";

/**
 * A form holds the place of the chosen time in its list, which changes with the party and the hour: it moves along, and to
 * the first time when it lies behind the end of the list. Until it has moved, which it tells, the place is another time's.
 * The time itself stands beside it in the form: the phone may have the page loaded again on another day.
 */
export function useSteadyTime(form: string, field: string, slots: readonly Pick<TimedSlot, "diningTime">[]) {
  const dispatch = useDispatch();
  const chosenField = `${field}Chosen`;
  const values = useFormValues(form);
  const index = Number(values[field] ?? 0);
  const chosen = values[chosenField] as { index: number; time: number } | undefined;
  const time = Number(slots[index]?.diningTime);
  const isOther = slots.length > 0 && chosen?.index === index && !Object.is(chosen.time, time);
  const place = isOther ? slots.findIndex(({ diningTime }) => Number(diningTime) === chosen.time) : -1;
  const isMoving = isOther && (place >= 0 || !slots[index]);
  useLayoutEffect(() => {
    const isNew = slots.length > 0 && (isOther || chosen?.index !== index);
    if (isMoving) dispatch(formActions.follow(form, field, Math.max(0, place)));
    else if (isNew) dispatch(formActions.follow(form, chosenField, { index, time }));
  });
  return isMoving;
}

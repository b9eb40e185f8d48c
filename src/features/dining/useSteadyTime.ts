import { useLayoutEffect, useRef } from "react";
import type { TimedSlot } from "./model/slots";

/**
 * Forms hold the place of the chosen time in its list, which changes with the party and the hour: it moves along, and to
 * the first time when the chosen one is gone. Until it has moved, which it tells, the place is another time's.
 * `storedTime` is what was chosen before the page was loaded again.
 */
export function useSteadyTime(
  slots: readonly Pick<TimedSlot, "diningTime">[],
  index: number,
  onMove: (index: number) => void,
  storedTime?: number,
) {
  const former = useRef(storedTime === undefined ? undefined : { index, time: storedTime });
  const chosen = former.current;
  const time = Number(slots[index]?.diningTime);
  const isOther = slots.length > 0 && chosen?.index === index && chosen.time !== time;
  const place = isOther ? slots.findIndex(({ diningTime }) => Number(diningTime) === chosen.time) : -1;
  const isMoving = isOther && (place >= 0 || !slots[index]);
  useLayoutEffect(() => {
    if (isMoving) onMove(Math.max(0, place));
    else if (slots.length) former.current = { index, time };
  });
  return isMoving;
}

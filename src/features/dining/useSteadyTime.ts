import { useLayoutEffect, useRef } from "react";
import type { TimedSlot } from "./model/slots";

/**
 * Forms hold the place of the chosen time in its list, which changes with the party and the hour: it moves along, and to
 * the first time when the chosen one is gone.
 */
export function useSteadyTime(
  slots: readonly Pick<TimedSlot, "diningTime">[],
  index: number,
  onMove: (index: number) => void,
) {
  const former = useRef<{ index: number; time: number }>(undefined);
  useLayoutEffect(() => {
    if (!slots.length) return;
    const chosen = former.current;
    const time = Number(slots[index]?.diningTime);
    if (chosen?.index === index && chosen.time !== time) {
      const place = slots.findIndex(({ diningTime }) => Number(diningTime) === chosen.time);
      if (place >= 0 || !slots[index]) {
        onMove(Math.max(0, place));
        return;
      }
    }
    former.current = { index, time };
  });
}

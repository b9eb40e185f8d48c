import { useCallback, useEffect, useState } from "react";
import { TIME_UNITS, type TimeUnit } from "#core/kinds";
import { parseIsoUtc } from "#core/time";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { useInterval } from "#ui/hooks/useInterval";
import { useOnAppResume } from "#ui/hooks/useOnAppResume";

interface CountdownOptions<Unit extends TimeUnit> {
  /** ISO string. */
  date: string;
  /** Time between two updates in milliseconds. */
  delay?: number;
  units?: Unit | readonly Unit[];
}

function getTimeLeft<Unit extends TimeUnit>(date: string, units: readonly Unit[]) {
  const duration = parseIsoUtc(date).diffNow([...units]);
  return Object.fromEntries(units.map((unit) => [unit, Math.floor(duration.get(unit))])) as Record<Unit, number>;
}

/**
 * Returns the time left until `date`, e.g. in full days and hours. The numbers are negative once the date has passed.
 */
export function useCountdown<Unit extends TimeUnit = "seconds">({
  date,
  delay = TIME_CONSTANTS.ONE_SECOND_MS,
  units = TIME_UNITS.SECONDS as Unit,
}: CountdownOptions<Unit>) {
  const names = [units].flat().join();
  const computeTimeLeft = useCallback(() => getTimeLeft(date, names.split(",") as Unit[]), [date, names]);
  const [timeLeft, setTimeLeft] = useState(computeTimeLeft);
  const update = useCallback(() => setTimeLeft(computeTimeLeft()), [computeTimeLeft]);
  useEffect(update, [update]);
  useInterval(update, delay);
  // The interval doesn't run while the phone is asleep.
  useOnAppResume(update);
  return timeLeft;
}

import { useEffect, useState } from "react";
import { TIME_UNITS, type TimeUnit } from "#core/kinds";
import { parseIsoUtc } from "#core/time";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { useInterval } from "#ui/hooks/useInterval";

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
  const computeTimeLeft = () => getTimeLeft(date, names.split(",") as Unit[]);
  const [timeLeft, setTimeLeft] = useState(computeTimeLeft);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `computeTimeLeft` depends on these two values
  useEffect(() => setTimeLeft(computeTimeLeft()), [date, names]);
  useInterval(() => setTimeLeft(computeTimeLeft()), delay);
  return timeLeft;
}

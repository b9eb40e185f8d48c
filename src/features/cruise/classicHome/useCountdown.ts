import { useEffect, useState } from "react";
import { TIME_UNITS, type TimeUnit } from "#core/kinds";
import { parseIsoUtc } from "#core/time";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { useInterval } from "#ui/hooks/useInterval";

interface CountdownOptions<Unit extends TimeUnit> {
  /** ISO text. */
  date: string;
  /** Milliseconds from one count to the next. */
  delay?: number;
  units?: Unit | readonly Unit[];
}

function getTimeLeft<Unit extends TimeUnit>(date: string, units: readonly Unit[]) {
  const left = parseIsoUtc(date).diffNow([...units]);
  return Object.fromEntries(units.map((unit) => [unit, Math.floor(left.get(unit))])) as Record<Unit, number>;
}

/** The whole days, hours … left until `date`; negative once it has passed. */
export function useCountdown<Unit extends TimeUnit = "seconds">({
  date,
  delay = TIME_CONSTANTS.ONE_SECOND_MS,
  units = TIME_UNITS.SECONDS as Unit,
}: CountdownOptions<Unit>) {
  const names = [units].flat().join();
  const count = () => getTimeLeft(date, names.split(",") as Unit[]);
  const [left, setLeft] = useState(count);
  // biome-ignore lint/correctness/useExhaustiveDependencies: `count` reads these two
  useEffect(() => setLeft(count()), [date, names]);
  useInterval(() => setLeft(count()), delay);
  return left;
}

const formatCountWithUnit = (count: number, unit: string) => `${count} ${unit}${count === 1 ? "" : "s"}`;

/** "45 mins", "1 hour 5 mins" */
export function formatWaitTime(minutes: number) {
  if (minutes < 60) return formatCountWithUnit(minutes, "min");
  const remainingMinutes = minutes % 60;
  return [
    formatCountWithUnit(Math.floor(minutes / 60), "hour"),
    ...(remainingMinutes ? [formatCountWithUnit(remainingMinutes, "min")] : []),
  ].join(" ");
}

/** The same for what may come as a text, with or without its unit. */
export function formatEstimatedWait(wait: string | number) {
  if (typeof wait === "number") return formatWaitTime(wait);
  const minutes = /min|hour|hr/i.test(wait) ? Number.NaN : Number.parseInt(wait, 10);
  return Number.isNaN(minutes) ? wait : formatCountWithUnit(minutes, "min");
}

/** "3rd"; what is no number stays as it is. */
export function formatOrdinal(position?: string | number | null) {
  if (!position) return "";
  const number = Number.parseInt(String(position), 10);
  if (Number.isNaN(number)) return String(position);
  const isTeenNumber = Math.floor((number % 100) / 10) === 1;
  return `${number}${(isTeenNumber ? undefined : ["th", "st", "nd", "rd"][number % 10]) ?? "th"}`;
}

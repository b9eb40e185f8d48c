const formatCountWithUnit = (count: number, unit: string) => `${count} ${unit}${count === 1 ? "" : "s"}`;

/** Formats a number of minutes, e.g. as "45 mins" or "1 hour 5 mins". */
export function formatWaitTime(minutes: number) {
  if (minutes < 60) return formatCountWithUnit(minutes, "min");
  const remainingMinutes = minutes % 60;
  return [
    formatCountWithUnit(Math.floor(minutes / 60), "hour"),
    ...(remainingMinutes ? [formatCountWithUnit(remainingMinutes, "min")] : []),
  ].join(" ");
}

/** Formats a wait time that may be a number of minutes, or a string with or without a unit. */
export function formatEstimatedWait(wait: string | number) {
  if (typeof wait === "number") return formatWaitTime(wait);
  const minutes = /min|hour|hr/i.test(wait) ? Number.NaN : Number.parseInt(wait, 10);
  return Number.isNaN(minutes) ? wait : formatCountWithUnit(minutes, "min");
}

/** Formats a position, e.g. as "3rd". Returns a string without a number unchanged. */
export function formatOrdinal(position?: string | number | null) {
  if (!position) return "";
  const number = Number.parseInt(String(position), 10);
  if (Number.isNaN(number)) return String(position);
  const isTeenNumber = Math.floor((number % 100) / 10) === 1;
  return `${number}${(isTeenNumber ? undefined : ["th", "st", "nd", "rd"][number % 10]) ?? "th"}`;
}

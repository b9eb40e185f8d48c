type DateFormatter = (locale: string | undefined, date: Date) => string;

function normalizeLocale(locale: string) {
  if (["C", "posix", "POSIX"].includes(locale)) return "en-US";
  const [language = ""] = locale.split(/[.@]/);
  return language.replace(
    /^([a-z]+)-([a-z]+)$/,
    (_all, name: string, region: string) => `${name}-${region.toUpperCase()}`,
  );
}

let detectedLocale: string | undefined;
/** Returns the device's preferred language. */
export function detectLocale() {
  detectedLocale ??= [...(navigator.languages ?? []), navigator.language ?? "", "en-US"]
    .flatMap((entry) => entry.split(","))
    .map(normalizeLocale)
    .find(Boolean);
  return detectedLocale;
}

/**
 * Returns noon UTC on the same day, for formatters that use UTC. A formatter in local time would keep its original time
 * zone and show the wrong day after the device changes time zone.
 */
const toUtcNoon = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 12);

function createDateFormatter(options: Intl.DateTimeFormatOptions): DateFormatter {
  const formatters = new Map<string, Intl.DateTimeFormat>();
  return (locale = detectLocale() ?? "en-US", date) => {
    const formatter = formatters.get(locale) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone: "UTC" });
    formatters.set(locale, formatter);
    return formatter.format(toUtcNoon(date));
  };
}

export const calendarFormats = {
  formatDay: createDateFormatter({ day: "numeric" }),
  formatLongDate: createDateFormatter({ day: "numeric", month: "long", year: "numeric" }),
  formatMonth: createDateFormatter({ month: "short" }),
  formatMonthYear: createDateFormatter({ month: "long", year: "numeric" }),
  formatShortWeekday: createDateFormatter({ weekday: "short" }),
  formatWeekday: createDateFormatter({ weekday: "long" }),
  formatYear: createDateFormatter({ year: "numeric" }),
};
export type CalendarFormats = typeof calendarFormats;

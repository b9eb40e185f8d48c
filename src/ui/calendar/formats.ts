type Format = (locale: string | undefined, date: Date) => string;

function normalizeLocale(locale: string) {
  if (["C", "posix", "POSIX"].includes(locale)) return "en-US";
  const [language = ""] = locale.split(/[.@]/);
  return language.replace(
    /^([a-z]+)-([a-z]+)$/,
    (_all, name: string, region: string) => `${name}-${region.toUpperCase()}`,
  );
}

let detected: string | undefined;
/** The language that the device prefers. */
export function detectLocale() {
  detected ??= [...(navigator.languages ?? []), navigator.language ?? "", "en-US"]
    .flatMap((entry) => entry.split(","))
    .map(normalizeLocale)
    .find(Boolean);
  return detected;
}

/** The same day in UTC: the phone may come to another zone, and a formatter keeps the one it was made in. */
const inUtc = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 12);

function createFormat(options: Intl.DateTimeFormatOptions): Format {
  const formatters = new Map<string, Intl.DateTimeFormat>();
  return (locale = detectLocale() ?? "en-US", date) => {
    const formatter = formatters.get(locale) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone: "UTC" });
    formatters.set(locale, formatter);
    return formatter.format(inUtc(date));
  };
}

export const calendarFormats = {
  formatDay: createFormat({ day: "numeric" }),
  formatLongDate: createFormat({ day: "numeric", month: "long", year: "numeric" }),
  formatMonth: createFormat({ month: "short" }),
  formatMonthYear: createFormat({ month: "long", year: "numeric" }),
  formatShortWeekday: createFormat({ weekday: "short" }),
  formatWeekday: createFormat({ weekday: "long" }),
  formatYear: createFormat({ year: "numeric" }),
};
export type CalendarFormats = typeof calendarFormats;

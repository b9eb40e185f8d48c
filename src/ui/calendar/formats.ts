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

/** At noon, so that a change of the clocks can't move the day. */
const atNoon = (date: Date) => new Date(new Date(date).setHours(12));

function createFormat(options: Intl.DateTimeFormatOptions): Format {
  const formatters = new Map<string, Intl.DateTimeFormat>();
  return (locale = detectLocale() ?? "en-US", date) => {
    const formatter = formatters.get(locale) ?? new Intl.DateTimeFormat(locale, options);
    formatters.set(locale, formatter);
    return formatter.format(atNoon(date));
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

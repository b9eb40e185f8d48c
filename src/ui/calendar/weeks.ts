import { makeDate } from "./periods";

export const CALENDAR_TYPES = {
  GREGORY: "gregory",
  HEBREW: "hebrew",
  ISLAMIC: "islamic",
  ISO_8601: "iso8601",
} as const;
export type CalendarType = (typeof CALENDAR_TYPES)[keyof typeof CALENDAR_TYPES];

const { GREGORY, HEBREW, ISLAMIC, ISO_8601 } = CALENDAR_TYPES;

const DEPRECATED_CALENDAR_TYPES: Record<string, CalendarType | undefined> = {
  Arabic: ISLAMIC,
  Hebrew: HEBREW,
  "ISO 8601": ISO_8601,
  US: GREGORY,
};

const CALENDAR_TYPE_LOCALES: Partial<Record<CalendarType, string>> = {
  [GREGORY]:
    "en-CA en-US es-AR es-BO es-CL es-CO es-CR es-DO es-EC es-GT es-HN es-MX es-NI es-PA es-PE es-PR es-SV es-VE pt-BR",
  [HEBREW]: "he he-IL",
  [ISLAMIC]: "ar ar-AE ar-BH ar-DZ ar-EG ar-IQ ar-JO ar-KW ar-LY ar-OM ar-QA ar-SA ar-SD ar-SY ar-YE dv dv-MV ps ps-AR",
};

/** Returns the calendar type, which determines how weeks are counted. Defaults to the type that the locale uses. */
export function resolveCalendarType(type?: string, locale = ""): CalendarType {
  const current = type && DEPRECATED_CALENDAR_TYPES[type];
  if (current) console.error(`Specifying calendarType="${type}" is deprecated. Use calendarType="${current}" instead.`);
  if (type) return current || (type as CalendarType);
  const matchingEntry = Object.entries(CALENDAR_TYPE_LOCALES).find(([, locales]) =>
    locales.split(" ").includes(locale),
  );
  return (matchingEntry?.[0] as CalendarType | undefined) ?? ISO_8601;
}

/** Returns the day's position in its week, starting at 0. */
export function getWeekdayIndex(date: Date, type: CalendarType) {
  const shift = { [ISO_8601]: 6, [ISLAMIC]: 1, [HEBREW]: 0, [GREGORY]: 0 }[type];
  if (shift === undefined) throw new Error("Unsupported calendar type.");
  return (date.getDay() + shift) % 7;
}

export const startOfWeek = (date: Date, type: CalendarType) =>
  makeDate(date.getFullYear(), date.getMonth(), date.getDate() - getWeekdayIndex(date, type));

const WEEK_MS = 604_800_000;

export function getWeekNumber(date: Date | undefined, type: CalendarType) {
  if (!date) throw new Error("date is not defined");
  /** The first week of a year is the week that contains this day of January. */
  const dayInFirstWeek = type === GREGORY ? 1 : 4;
  const getFirstWeekStart = (year: number) => startOfWeek(makeDate(year, 0, dayInFirstWeek), type);
  let year = date.getFullYear() + 1;
  while (getFirstWeekStart(year) > date) year -= 1;
  return Math.round((startOfWeek(date, type).getTime() - getFirstWeekStart(year).getTime()) / WEEK_MS) + 1;
}

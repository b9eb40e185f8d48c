import { Interval } from "luxon";
import { toFiniteNumber } from "./numbers";
import { parseIsoUtc } from "./time";

type FormatMessage<Message> = (message: Message, values: { duration: number }) => string;

/**
 * Formats a duration as "45 minutes" or "1.25 hours", rounded up to a quarter of an hour. Returns null below 15
 * minutes.
 */
export function durationText<Message>(
  minutes: number | string | null | undefined,
  formatMessage: FormatMessage<Message>,
  messages: { durationValueMinutes: Message; durationValueHours: Message },
) {
  const wholeMinutes = Math.floor(Number(minutes ?? Number.NaN));
  if (!Number.isFinite(wholeMinutes) || wholeMinutes < 15) return null;
  const quarters = Math.ceil(wholeMinutes / 15);
  if (quarters < 4) return formatMessage(messages.durationValueMinutes, { duration: quarters * 15 });
  return formatMessage(messages.durationValueHours, { duration: quarters / 4 });
}

/** Formats a number of minutes, e.g. as "50 minutes". */
export function durationMinutesText<Message>(
  value: number | string | null | undefined,
  formatMessage: FormatMessage<Message>,
  { durationValueMinutes }: { durationValueMinutes: Message },
) {
  const minutes = Number(value);
  if (!Number.isFinite(minutes) || minutes <= 0) return null;
  return formatMessage(durationValueMinutes, { duration: Math.floor(minutes) });
}

interface Service {
  /** ISO date */
  serviceDate: string;
  /** "HH:mm" */
  serviceTime: string;
  /** Minutes */
  duration: number | string;
}

const serviceInterval = ({ serviceDate, serviceTime, duration }: Service) =>
  Interval.after(parseIsoUtc(`${serviceDate}T${serviceTime}`), { minutes: toFiniteNumber(duration) });

/** Whether two services overlap. One service may start at the moment the other ends. */
export const servicesOverlap = (a: Service, b: Service) => serviceInterval(a).overlaps(serviceInterval(b));

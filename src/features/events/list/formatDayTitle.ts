import type { DateTime } from "luxon";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";

/** Returns a title with the date and port, e.g. "Jun 05 - Juneau". */
export const formatDayTitle = ({
  date,
  isToday,
  description,
}: {
  date: DateTime;
  isToday: boolean;
  description?: string;
}) =>
  [isToday ? intl.formatMessage(appMessages.today) : date.toFormat("LLL dd"), description].filter(Boolean).join(" - ");

import type { DateTime } from "luxon";

/** Formats a date and time, e.g. "Mar 10, 2026 - 10:00 AM". Returns an empty string for `null`. */
export const formatDateTime = (moment: DateTime | null) => moment?.toFormat("MMM d, yyyy - h:mm a") ?? "";

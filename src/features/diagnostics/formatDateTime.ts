import type { DateTime } from "luxon";

/** "Mar 10, 2026 - 10:00 AM", nothing for a time that isn't known. */
export const formatDateTime = (moment: DateTime | null) => moment?.toFormat("MMM d, yyyy - h:mm a") ?? "";

import { DateTime } from "luxon";

export const isExpired = (dateTime: DateTime) => dateTime <= DateTime.now();

import type { DateTime } from "luxon";
import { CREDIT_STATUSES } from "#core/states";
import { parseIsoUtc } from "#core/time";

/** Returns the status of a gift that wasn't redeemed yet. It expires at the end of its last day, in ship time. */
export const getGiftStatus = (expirationDate: string | undefined, now: DateTime) =>
  parseIsoUtc(expirationDate).endOf("day") < now ? CREDIT_STATUSES.EXPIRED : CREDIT_STATUSES.ACTIVE;

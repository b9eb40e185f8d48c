import type { DateTime } from "luxon";
import { CREDIT_STATUSES } from "#core/states";
import { parseIsoUtc } from "#core/time";

/**
 * Returns the status of a gift that hasn't been redeemed yet. The gift expires at the end of its last day, in the
 * ship's local time.
 */
export const getGiftStatus = (expirationDate: string | undefined, now: DateTime) =>
  parseIsoUtc(expirationDate).endOf("day") < now ? CREDIT_STATUSES.EXPIRED : CREDIT_STATUSES.ACTIVE;

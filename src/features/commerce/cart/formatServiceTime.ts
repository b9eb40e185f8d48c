import type { IntlShape } from "#brand/intl";
import { parseIsoUtc } from "#core/time";
import { departureTimeDisplay, departureTimeText } from "#state/rules/departures";

/** Formats the time of a cart item. Returns "At your leisure" for an excursion without a fixed time. */
export const formatServiceTime = (serviceDate: string, intl: IntlShape) =>
  departureTimeText(intl)(departureTimeDisplay(parseIsoUtc(serviceDate).toFormat("HH:mm")));

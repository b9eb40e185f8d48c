import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { durationMessages } from "#brand/messages/durationMessages";
import { durationText } from "#core/durations";
import { truncateWords } from "#core/text";
import { departureTimeText } from "#state/rules/departures";
import { activityLevelText } from "../activityLevelText";
import type { DatedExcursion } from "../selectors";

interface ExcursionDetailsOptions {
  excursion: DatedExcursion;
  /** Maximum length of the description, in words. */
  limit: number;
  showSingleDepartureTime?: boolean;
  /**
   * Whether to add the availability to each departure time: the number of spaces left or, if there are none, the number
   * of guests on the waiting list.
   */
  showAvailability?: boolean;
}

/** Returns an excursion's details as strings for the crew's list. */
export function mapExcursionDetails(intl: IntlShape, options: ExcursionDetailsOptions) {
  const { excursion, limit, showSingleDepartureTime, showAvailability } = options;
  const { codeActivityLevel, departure, description = "", excursionDepartures } = excursion;
  const { formatMessage } = intl;
  const getAvailability = ({ countForSale, paxWaitlisted = 0 }: (typeof excursionDepartures)[number]) =>
    countForSale || `${paxWaitlisted} ${formatMessage(appMessages.waitlisted)}`;
  return {
    activityLevel: activityLevelText(formatMessage)(codeActivityLevel),
    description: truncateWords(description, limit) || "See Shore Excursions Desk for details.",
    date: departure.dateDprt.toFormat("MMMM d, yyyy"),
    duration: durationText((departure.nbrDuration ?? 0) * 60, formatMessage, durationMessages),
    departureTimes: excursionDepartures
      .filter(({ idTourDprt }) => !showSingleDepartureTime || idTourDprt === departure.idTourDprt)
      .sort((one, other) => (one.timeDprt ?? "").localeCompare(other.timeDprt ?? ""))
      .map((summary) => ({
        text: departureTimeText(intl)(summary) + (showAvailability ? ` (${getAvailability(summary)})` : ""),
        highlight: !!showAvailability && !summary.countForSale,
      })),
  };
}

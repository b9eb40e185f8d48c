import { useMemo } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { departureTimeText } from "#state/rules/departures";
import { availabilityCount } from "../catalogue/availabilityCount";
import type { DatedExcursion } from "../selectors";

/** The tour's departures on this day, earliest first. They stay as they were when the page opened. */
export function useDepartureOptions({ departure, excursionDepartures, limitedAvailability }: DatedExcursion) {
  const intl = useIntl();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a choice that is open must not change under the finger
  return useMemo(
    () =>
      excursionDepartures
        .filter(({ dateDprt }) => dateDprt.slice(0, 10) === departure.dateDprt.toISODate())
        .sort((one, other) => (one.timeDprt ?? "").localeCompare(other.timeDprt ?? ""))
        .map((summary) => {
          const count = availabilityCount({ countForSale: summary.countForSale, limitedAvailability });
          const left = count !== false && toTitleCase(intl.formatMessage(appMessages.availabilityLabel, { count }));
          const time = departureTimeText(intl)(summary);
          return {
            label: left ? `${time} (${left})` : time,
            value: String(summary.idTourDprt),
            disabled: !summary.okToBook,
          };
        }),
    [],
  );
}

export type DepartureOption = ReturnType<typeof useDepartureOptions>[number];

import { useMemo } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { departureTimeText } from "#state/rules/departures";
import { availabilityCount } from "../catalogue/availabilityCount";
import type { DatedExcursion } from "../selectors";

/** Returns the tour's departures on the excursion's date as options for a select field, in chronological order. */
export function useDepartureOptions({ departure, excursionDepartures, limitedAvailability }: DatedExcursion) {
  const intl = useIntl();
  // biome-ignore lint/correctness/useExhaustiveDependencies: options must not change while the guest is selecting one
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

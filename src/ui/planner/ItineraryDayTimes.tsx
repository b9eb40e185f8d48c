import type { DateTime } from "luxon";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { formatTime } from "#core/time";
import { Body2 } from "../text/Typography";

/** Code that replaces the port code on days at sea. */
const AT_SEA_PORT_CODE = "ATS";

interface Props {
  itineraryDay: {
    atSea?: boolean;
    portCode: string;
    arrivalTime: DateTime | null;
    allAboardTime: DateTime | null;
    departureTime: DateTime | null;
  };
}

/**
 * Shows when the ship arrives in port and when guests must be back on board. If the all-aboard time is missing, shows
 * the departure time instead.
 */
export function ItineraryDayTimes({ itineraryDay }: Props) {
  const { formatMessage } = useIntl();
  const { atSea, portCode, arrivalTime, allAboardTime, departureTime } = itineraryDay;
  if (atSea || portCode === AT_SEA_PORT_CODE) return null;
  const times = [
    { label: appMessages.arrive, time: arrivalTime },
    allAboardTime
      ? { label: appMessages.allAboard, time: allAboardTime }
      : { label: appMessages.depart, time: departureTime },
  ];
  const labelledTimes = times.flatMap(({ label, time }) =>
    time ? `${formatMessage(label)}: ${formatTime(time)}` : [],
  );
  return labelledTimes.length > 0 && <Body2 color="inherit">{labelledTimes.join(" · ")}</Body2>;
}

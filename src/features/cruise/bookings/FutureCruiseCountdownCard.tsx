import { DateTime } from "luxon";
import { useState } from "react";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { cruiseHeaderInfo } from "#state/rules/bookings";
import { useInterval } from "#ui/hooks/useInterval";
import { CountdownCard } from "./CountdownCard";

interface Props {
  bookingNumber: string;
  /** Sail date as an ISO string. */
  cruiseStart: string;
  cruiseEnd: string;
  shipCode: string;
  shipName?: string;
  voyageName?: string;
}

/** Card for a future voyage, with a countdown. */
export function FutureCruiseCountdownCard({ bookingNumber, cruiseStart, cruiseEnd, voyageName, ...ship }: Props) {
  const { formatMessage } = useIntl();
  const [now, setNow] = useState(() => DateTime.now());
  useInterval(() => setNow(DateTime.now()), TIME_CONSTANTS.ONE_MINUTE_MS);
  // Include the seconds so that the minutes are a whole number. `max` prevents a negative result if it is already the
  // sail date on the phone, but not yet on the ship.
  const timeLeft = DateTime.max(DateTime.fromISO(cruiseStart), now).diff(now, ["days", "hours", "minutes", "seconds"]);
  const { days, hours, minutes } = timeLeft;
  const { date, shipName } = cruiseHeaderInfo({
    ...ship,
    sailDate: cruiseStart,
    disembarkationDate: cruiseEnd,
    voyageName,
  });
  return (
    <CountdownCard
      bannerLabel={formatMessage(appMessages.futureCruise)}
      bookingNumber={formatMessage(appMessages.bookingNumberWithValue, { bookingNumber })}
      countdownLabel={formatMessage(appMessages.cruiseCountDown)}
      date={date}
      shipName={shipName}
      location={voyageName}
      days={days}
      daysLabel={formatMessage(appMessages.days, { count: days })}
      hours={hours}
      hoursLabel={formatMessage(appMessages.hours, { count: hours })}
      minutes={minutes}
      minutesLabel={formatMessage(appMessages.minutes, { count: minutes })}
    />
  );
}

import { DateTime } from "luxon";
import { useEffect, useReducer } from "react";
import { useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { toTitleCase } from "#core/text";
import { selectUserDetails } from "#state/selectors/account";
import { selectIsOnVoyage } from "#state/selectors/featureState";
import { selectShipDateTime } from "#state/selectors/ship";
import { H1 } from "#ui/text/Typography";
import { getGreetingKey, getMsToNextHour } from "./getGreetingKey";

const greetingMessages = {
  goodMorning: appMessages.goodMorning,
  goodAfternoon: appMessages.goodAfternoon,
  goodEvening: appMessages.goodEvening,
};

/** Greeting for the time of day. Uses the ship's clock during a cruise, otherwise the phone's. */
export function Greeting() {
  const { formatMessage } = useIntl();
  const { firstName } = useSelector(selectUserDetails);
  const isOnCruise = useSelector(selectIsOnVoyage);
  const shipTime = useSelector(selectShipDateTime);
  const clock = isOnCruise ? (shipTime ?? DateTime.utc()) : DateTime.local();

  useRerenderAtNextHour(clock);

  const greeting = formatMessage(greetingMessages[getGreetingKey(clock.hour)]);
  return (
    <H1 color="white" margin="0">
      {greeting}
      {firstName && (
        <>
          , <br />
          {toTitleCase(firstName)}
        </>
      )}
    </H1>
  );
}

/** Re-renders the component on the hour, because the greeting may change then. */
function useRerenderAtNextHour(clock: DateTime) {
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const timer = setTimeout(rerender, getMsToNextHour(clock));
    return () => clearTimeout(timer);
  });
}

import type { DateTime } from "luxon";
import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { formatTime } from "#core/time";
import { refreshCruiseItinerary } from "#state/actions/ship";
import { selectIs24Hour } from "#state/selectors/device";
import { selectShipTemperatureC, selectShipTemperatureF } from "#state/selectors/fleet";
import { selectShipName } from "#state/selectors/ship";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { PortDayCard } from "./PortDayCard";
import { selectTodayItinerary } from "./selectors";

const LOADING_ACTIONS = [ACTION_TYPES.EVENTS_REFRESH, ACTION_TYPES.REFRESH_CRUISE_ITINERARY];

/** Card with today's port and the time by which everyone must be back on board. */
export function TodayItineraryBanner() {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const today = useSelector(selectTodayItinerary);
  const isLoading = useIsWaitingFor(LOADING_ACTIONS);
  const shipName = useSelector(selectShipName);
  const is24Hour = useSelector(selectIs24Hour);
  const celsius = useSelector(selectShipTemperatureC);
  const fahrenheit = useSelector(selectShipTemperatureF);

  useEffect(() => {
    if (!today) dispatch(refreshCruiseItinerary());
  }, [today, dispatch]);

  const formatOptionalTime = (time: DateTime | null) => (time ? formatTime(time, is24Hour).toLowerCase() : undefined);
  return (
    <>
      <LoadingOverlay display={isLoading} />
      {today && (
        <PortDayCard
          bannerLabel={formatMessage(appMessages.currentCruise)}
          shipName={shipName ?? undefined}
          date={today.date.toFormat("MMM dd")}
          location={today.dayDescription}
          tempC={celsius}
          tempF={fahrenheit}
          arriveLabel={formatMessage(appMessages.arrive)}
          arrive={formatOptionalTime(today.arrivalTime)}
          allAboardLabel={formatMessage(appMessages.allAboard)}
          aboard={formatOptionalTime(today.allAboardTime)}
          info={formatMessage(appMessages.allAboardLatestInfo)}
        />
      )}
    </>
  );
}

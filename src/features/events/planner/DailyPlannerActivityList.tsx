import { useCallback, useMemo } from "react";
import { useDispatch, useSelector } from "react-redux";
import { FormattedMessage } from "#brand/FormattedMessage";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { FEATURE_STATES } from "#core/states";
import { routerPush } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import type { PlannerItem } from "#state/rules/plannerItems";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectUserFeatureState } from "#state/selectors/featureState";
import { selectMyActiveAndPastEvents } from "#state/selectors/schedule";
import { Button } from "#ui/buttons/Button";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { type NativeModalController, withNativeModal } from "#ui/overlays/withNativeModal";
import { Body1, H5 } from "#ui/text/Typography";
import { addEventToItinerary } from "../actions";
import { selectBusyEventIds, selectRequestedEventIds } from "../myEvents/eventIds";
import { useEventDialogs } from "../myEvents/useEventDialogs";
import { selectEventActivitiesForDate } from "../selectors";
import { useTrackEventClick } from "../useTrackEventClick";
import { ActivityFilter } from "./ActivityFilter";
import { ActivityResultToast } from "./ActivityResultToast";
import { EventActivityCard } from "./EventActivityCard";
import { EventOptionsDrawer } from "./EventOptionsDrawer";
import { HourGroups } from "./HourGroups";
import { useOptionsDrawer } from "./useOptionsDrawer";

interface Props {
  isoDate: string;
  isLandTour: boolean;
  nativeModal: NativeModalController;
}

/** List of the ship's activities on one day. */
export const DailyPlannerActivityList = withNativeModal(function DailyPlannerActivityList({
  isoDate,
  isLandTour,
  nativeModal,
}: Props) {
  const dispatch = useDispatch();
  const trackEventClick = useTrackEventClick();
  const dialogs = useEventDialogs(nativeModal);
  const { EVENT_ACTIVITY_FILTER } = useSelector(selectFeatureFlags);
  const { activeEventActivities, pastEventActivities } = useSelector((state: RootState) =>
    selectEventActivitiesForDate(state, isoDate),
  );
  const { myActiveEvents } = useSelector((state: RootState) => selectMyActiveAndPastEvents(state, isoDate));
  const requestedIds = useSelector(selectRequestedEventIds);
  const busyIds = useSelector(selectBusyEventIds);
  const addedIds = useMemo(() => new Set(myActiveEvents.flatMap(({ event }) => event?.id ?? [])), [myActiveEvents]);
  const { item: selectedItem, openOptions } = useOptionsDrawer(dialogs);

  const add = useCallback(
    (item: PlannerItem) => {
      if (!dialogs.ensureKnownGuest()) return;
      trackEventClick("Add to Itinerary", item);
      dispatch(addEventToItinerary(String(item.id)));
    },
    [dialogs, trackEventClick, dispatch],
  );

  const hasNoActivities = !activeEventActivities.length && !pastEventActivities.length;
  const isFetchingEvents = useIsWaitingFor([ACTION_TYPES.EVENTS_REFRESH]);
  return (
    <>
      {EVENT_ACTIVITY_FILTER && !(hasNoActivities && isLandTour) && <ActivityFilter />}
      {hasNoActivities && !isFetchingEvents && <NoActivitiesMessage isLandTour={isLandTour} />}
      <LoadingOverlay display={hasNoActivities && isFetchingEvents} isFixedPosition={false} />
      <HourGroups
        hasLabels
        items={activeEventActivities}
        renderItem={(item) => (
          <EventActivityCard
            key={item.id}
            item={item}
            isAdded={addedIds.has(String(item.id))}
            isBusy={busyIds.includes(String(item.id))}
            isRequested={requestedIds.has(String(item.id))}
            onAdd={add}
            onOptions={openOptions}
          />
        )}
      />
      {pastEventActivities.length > 0 && (
        <>
          <H5 component="h2" margin="1.5rem 0 0" textTransform="capitalize">
            <FormattedMessage {...appMessages.pastActivities} />
          </H5>
          <HourGroups
            hasLabels
            items={pastEventActivities}
            renderItem={(item) => <EventActivityCard key={item.id} item={item} isAdded={false} isPast />}
          />
        </>
      )}
      <ActivityResultToast />
      <EventOptionsDrawer item={selectedItem} dialogs={dialogs} />
    </>
  );
});

function NoActivitiesMessage({ isLandTour }: { isLandTour: boolean }) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  const featureState = useSelector(selectUserFeatureState);
  if (isLandTour) {
    const button = (
      <Button
        key="itinerary"
        kind="text_link"
        type="button"
        normalCase
        onClick={() => dispatch(routerPush("/itinerary"))}
      >
        {formatMessage(appMessages.itinerary)}
      </Button>
    );
    return <Body1 italic>{formatMessage(appMessages.dailyPlannerNoActivitiesLandTour, { button })}</Body1>;
  }
  // Offline, the app doesn't know whether there are activities.
  if (featureState === FEATURE_STATES.NO_NETWORK_AUTH) return null;
  const text = isPreCruise ? appMessages.dailyPlannerComeBackCloser : appMessages.dailyPlannerNoActivitiesForThisDay;
  return <Body1 italic>{formatMessage(text)}</Body1>;
}

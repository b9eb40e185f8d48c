import { useEffect } from "react";
import { shallowEqual, useDispatch, useSelector } from "react-redux";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { originTypeXDining, pageHappeningOnBoard } from "#core/constants";
import { plainText } from "#core/plainText";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchAnchorPageAction } from "#state/actions/content";
import { addUserEvent, removeUserEvent, startRefreshAllEvents, throttledScheduleRefresh } from "#state/actions/events";
import { routerPush } from "#state/actions/router";
import { clearScrollToIndex } from "#state/actions/screen";
import { refreshCruiseItinerary } from "#state/actions/ship";
import type { Reservation } from "#state/rules/schedule";
import { selectIsAuthenticated, selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectEventsForSelectedDate, selectNoEventsMessage } from "#state/selectors/events";
import { selectIsSailing, selectUserFeatureState } from "#state/selectors/featureState";
import { selectIsDisembarkationDateSelected } from "#state/selectors/itinerary";
import { selectMyItineraryMapForSelectedDate } from "#state/selectors/schedule";
import { selectShipDate } from "#state/selectors/ship";
import type { EventButton } from "#ui/cards/EventActionButton";
import type { EventTag } from "#ui/cards/EventTags";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";
import { useSettledSelector } from "#ui/hooks/useSettledSelector";
import { LoadingOverlay } from "#ui/layout/LoadingOverlay";
import { PageMessage } from "#ui/layout/PageMessage";
import { type NativeModalController, withNativeModal } from "#ui/overlays/withNativeModal";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { cancelXDiningEvent } from "../actions";
import { DayEventsList } from "../components/DayEventsList";
import { EventAccordion } from "../components/EventAccordion";
import { EventListItem } from "../components/EventListItem";
import { eventDetails } from "../components/eventDetails";
import { PlaceholderRows } from "../components/PlaceholderRows";
import { selectBusyEventIds, selectRequestedEventIds } from "../eventIds";
import { useDialogs } from "../useDialogs";
import { useTrackEvent } from "../useTrackEvent";

type ListedEvent = ReturnType<typeof selectEventsForSelectedDate>[number];

const NOT_ON_BOARD: readonly string[] = [FEATURE_STATES.AUTHENTICATED, FEATURE_STATES.UNAUTHENTICATED];

const LOADING = [ACTION_TYPES.EVENTS_REFRESH, WAITING_FOR.GET_USER_SCHEDULE];

/** The ship's programme of the selected day. */
export const EventsListPage = withNativeModal(function EventsListPage({
  nativeModal,
}: {
  nativeModal: NativeModalController;
}) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  usePageTitle(formatMessage(appMessages.dailyPlanner));
  const featureState = useSelector(selectUserFeatureState);
  const isOnBoard = !NOT_ON_BOARD.includes(useSettledSelector(selectUserFeatureState));
  useEffect(() => void dispatch(fetchAnchorPageAction(brandAssetFolder, "events")), [dispatch]);
  const today = useSelector(selectShipDate);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what there is to see changes with them
  useEffect(() => {
    if (!isOnBoard) return;
    dispatch(refreshCruiseItinerary());
    dispatch(startRefreshAllEvents({ force: false }));
    dispatch(throttledScheduleRefresh({ force: false }));
  }, [dispatch, isOnBoard, featureState, today]);

  const hasTickets = useSelector(selectFeatureFlags).EVENT_TICKETING;
  const all = useSelector(selectEventsForSelectedDate);
  const events = hasTickets ? all : all.filter(({ originType }) => originType !== originTypeXDining);
  const isLoading = useIsWaitingFor(LOADING) && !events.length;
  const isCancelling = useIsWaitingFor([cancelXDiningEvent.type]);
  const isLastDay = useSelector(selectIsDisembarkationDateSelected);
  const noEvents = useSelector(selectNoEventsMessage);
  const farewell = appMessages.emptyItineraryOnDisembarkDate;
  const buttonOf = useEventButton(nativeModal);

  if (!isOnBoard) return <AnchorPage pageId="events" pageRoot={brandAssetFolder} />;
  return (
    <>
      <HiddenPageHeading>{formatMessage(appMessages.events)}</HiddenPageHeading>
      <LoadingOverlay display={isCancelling} />
      {isLoading ? (
        <PlaceholderRows count={6} />
      ) : (
        <DayEventsList
          page={pageHappeningOnBoard}
          items={events}
          keyOf={({ id }) => id}
          renderItem={(event) => (
            <EventAccordion
              title={plainText(event.title)}
              details={eventDetails(event as Reservation)}
              summary={
                <EventListItem
                  event={event as Reservation}
                  tags={hasTickets ? tagsOf(event) : []}
                  button={buttonOf(event)}
                />
              }
            />
          )}
        >
          <PageMessage title={formatMessage(isLastDay && farewell ? farewell : noEvents)} />
        </DayEventsList>
      )}
    </>
  );
});

const tagsOf = ({ allowReservation, isSoldOut }: ListedEvent): EventTag[] =>
  [
    allowReservation && {
      content: intl.formatMessage(appMessages.reservationRequired),
      backgroundColor: brandTheme.tileBadge.secondaryBackground,
    },
    isSoldOut && { content: intl.formatMessage(appMessages.soldOut) },
  ].filter((tag) => !!tag);

/** Adds an event to the guest's itinerary, or takes it out. */
function useEventButton(nativeModal: NativeModalController) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { send: sendCancellation } = usePatientDispatch(cancelXDiningEvent.type);
  const { isKnownGuest, askRemoval } = useDialogs(nativeModal);
  const track = useTrackEvent();
  const saved = useSelector(selectMyItineraryMapForSelectedDate);
  const requestedIds = useSelector(selectRequestedEventIds);
  const busyIds = useSelector(selectBusyEventIds, shallowEqual);
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const principal = useSelector(selectPrincipal);
  const isSailing = useSelector(selectIsSailing);
  const isStranger = isAuthenticated && !principal && !isSailing;

  return (event: ListedEvent): EventButton | undefined => {
    const { id, addedToItinerary: isAdded, bookingId, originType } = event;
    const title = plainText(event.title);
    const isTicketed = originType === originTypeXDining;
    const isFull = event.isSoldOut || (isTicketed && !event.isAvailable);
    if (!isAdded && (isStranger || isFull)) return undefined;

    const press = () => {
      dispatch(clearScrollToIndex(pageHappeningOnBoard));
      track(isAdded ? "Remove Event" : "Add Event", { id, title });
      if (!isKnownGuest()) return;
      const entry = saved[id];
      if (isAdded && isTicketed) {
        askRemoval(title, () => bookingId && sendCancellation(cancelXDiningEvent({ bookingId })));
      } else if (isTicketed) {
        dispatch(routerPush(`/events/${encodeURIComponent(id)}/reserve`));
      } else if (entry) {
        askRemoval(title, () => dispatch(removeUserEvent(entry)));
      } else {
        dispatch(addUserEvent({ event, force: true }));
      }
    };
    const isRequested = requestedIds.has(String(id)) && !isAdded;
    const label = isAdded ? appMessages.removeEventFromMyItinerary : appMessages.addEventToMyItinerary;
    return {
      type: isRequested ? "PENDING" : isAdded ? "CHECKMARK" : "ADD",
      label: formatMessage(label, { event: title }),
      disabled: isRequested,
      isBusy: busyIds.includes(String(id)),
      onClick: press,
    };
  };
}

import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import { brandTheme } from "#brand/theme/brandTheme";
import { useIntl } from "#brand/useIntl";
import { ACTION_TYPES } from "#core/actionTypes";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { originTypeXDining, pageHappeningOnBoard } from "#core/constants";
import { htmlToPlainText } from "#core/htmlToPlainText";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchAnchorPageAction } from "#state/actions/content";
import { addUserEvent, removeUserEvent, startRefreshAllEvents, throttledScheduleRefresh } from "#state/actions/events";
import { routerPush } from "#state/actions/router";
import { clearScrollToIndex } from "#state/actions/screen";
import { refreshCruiseItinerary } from "#state/actions/ship";
import { selectIsAuthenticated, selectPrincipal } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsSailing, selectUserFeatureState } from "#state/selectors/featureState";
import { selectShipDate } from "#state/selectors/ship";
import type { EventActionButtonProps } from "#ui/buttons/EventActionButton";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { type NativeModalController, withNativeModal } from "#ui/overlays/withNativeModal";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { cancelXDiningEvent } from "../actions";
import { selectBusyEventIds, selectRequestedEventIds } from "../myEvents/eventIds";
import { useEventDialogs } from "../myEvents/useEventDialogs";
import {
  selectEventsForSelectedDate,
  selectIsDisembarkationDateSelected,
  selectMyItineraryMapForSelectedDate,
  selectNoEventsMessage,
} from "../selectors";
import { useAreEventsAvailable } from "../useAreEventsAvailable";
import { useTrackEventClick } from "../useTrackEventClick";
import { DayEventsList } from "./DayEventsList";
import { EventAccordion } from "./EventAccordion";
import { EventListItem } from "./EventListItem";
import type { EventTag } from "./EventTags";
import { getEventDetailsHtml } from "./getEventDetailsHtml";
import { PlaceholderRows } from "./PlaceholderRows";

type ListedEvent = ReturnType<typeof selectEventsForSelectedDate>[number];

const EVENT_REQUESTS = [ACTION_TYPES.EVENTS_REFRESH, WAITING_FOR.GET_USER_SCHEDULE];

/** Page with the ship's events on the selected day. */
export const EventsListPage = withNativeModal(function EventsListPage({
  nativeModal,
}: {
  nativeModal: NativeModalController;
}) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  usePageTitle(formatMessage(appMessages.dailyPlanner));
  const featureState = useSelector(selectUserFeatureState);
  const areEventsAvailable = useAreEventsAvailable();
  useEffect(() => void dispatch(fetchAnchorPageAction(brandAssetFolder, "events")), [dispatch]);
  const today = useSelector(selectShipDate);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the available data depends on the date and `featureState`
  useEffect(() => {
    if (!areEventsAvailable) return;
    dispatch(refreshCruiseItinerary());
    dispatch(startRefreshAllEvents({ force: false }));
    dispatch(throttledScheduleRefresh({ force: false }));
  }, [dispatch, areEventsAvailable, featureState, today]);

  const isTicketingEnabled = useSelector(selectFeatureFlags).EVENT_TICKETING;
  const allEvents = useSelector(selectEventsForSelectedDate);
  const events = isTicketingEnabled
    ? allEvents
    : allEvents.filter(({ originType }) => originType !== originTypeXDining);
  const isLoading = useIsWaitingFor(EVENT_REQUESTS) && !events.length;
  const isCancellingReservation = useIsWaitingFor([cancelXDiningEvent.type]);
  const isLastDaySelected = useSelector(selectIsDisembarkationDateSelected);
  const noEventsMessage = useSelector(selectNoEventsMessage);
  const lastDayMessage = appMessages.emptyItineraryOnDisembarkDate;
  const getEventButtonProps = useEventButtonProps(nativeModal);

  if (!areEventsAvailable) return <AnchorPage pageId="events" pageRoot={brandAssetFolder} />;
  return (
    <>
      <HiddenPageHeading>{formatMessage(appMessages.events)}</HiddenPageHeading>
      <LoadingOverlay display={isCancellingReservation} />
      {isLoading ? (
        <PlaceholderRows count={6} />
      ) : (
        <DayEventsList
          page={pageHappeningOnBoard}
          items={events}
          keyOf={({ id }) => id}
          renderItem={(event) => (
            <EventAccordion
              title={htmlToPlainText(event.title)}
              details={getEventDetailsHtml(event)}
              summary={
                <EventListItem
                  event={event}
                  tags={isTicketingEnabled ? getEventTags(event) : []}
                  button={getEventButtonProps(event)}
                />
              }
            />
          )}
        >
          <PageMessage title={formatMessage(isLastDaySelected && lastDayMessage ? lastDayMessage : noEventsMessage)} />
        </DayEventsList>
      )}
    </>
  );
});

const getEventTags = ({ allowReservation, isSoldOut }: ListedEvent): EventTag[] =>
  [
    allowReservation && {
      content: intl.formatMessage(appMessages.reservationRequired),
      backgroundColor: brandTheme.tileBadge.secondaryBackground,
    },
    isSoldOut && { content: intl.formatMessage(appMessages.soldOut) },
  ].filter((tag) => !!tag);

/**
 * Returns a function that creates the props for an event's button. The button adds the event to the guest's itinerary
 * or removes it.
 */
function useEventButtonProps(nativeModal: NativeModalController) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { ensureKnownGuest, askRemoval } = useEventDialogs(nativeModal);
  const trackEventClick = useTrackEventClick();
  const savedEventsById = useSelector(selectMyItineraryMapForSelectedDate);
  const requestedEventIds = useSelector(selectRequestedEventIds);
  const busyEventIds = useSelector(selectBusyEventIds);
  const isAuthenticated = useSelector(selectIsAuthenticated);
  const principal = useSelector(selectPrincipal);
  const isSailing = useSelector(selectIsSailing);
  const isUnknownGuest = isAuthenticated && !principal && !isSailing;

  return (event: ListedEvent): EventActionButtonProps | undefined => {
    const { id, addedToItinerary: isAdded, bookingId, originType } = event;
    const title = htmlToPlainText(event.title);
    const isTicketed = originType === originTypeXDining;
    const isFull = event.isSoldOut || (isTicketed && !event.isAvailable);
    if (!isAdded && (isUnknownGuest || isFull)) return undefined;

    const handleClick = () => {
      dispatch(clearScrollToIndex(pageHappeningOnBoard));
      trackEventClick(isAdded ? "Remove Event" : "Add Event", { id, title });
      if (!ensureKnownGuest()) return;
      const entry = savedEventsById[id];
      if (isAdded && isTicketed) {
        askRemoval(title, () => bookingId && dispatch(cancelXDiningEvent({ bookingId })));
      } else if (isTicketed) {
        dispatch(routerPush(`/events/${encodeURIComponent(id)}/reserve`));
      } else if (entry) {
        askRemoval(title, () => dispatch(removeUserEvent(entry)));
      } else {
        dispatch(addUserEvent(event));
      }
    };
    const isAdditionPending = requestedEventIds.has(String(id)) && !isAdded;
    const type = isAdded ? "CHECKMARK" : "ADD";
    const label = isAdded ? appMessages.removeEventFromMyItinerary : appMessages.addEventToMyItinerary;
    return {
      type: isAdditionPending ? "PENDING" : type,
      label: formatMessage(label, { event: title }),
      disabled: isAdditionPending,
      isBusy: busyEventIds.includes(String(id)),
      onClick: handleClick,
    };
  };
}

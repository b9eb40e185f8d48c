import { useEffect } from "react";
import { useDispatch, useSelector } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import { brandAssetFolder } from "#core/brandAssetFolder";
import { pageMyItinerary } from "#core/constants";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { FEATURE_STATES } from "#core/states";
import { WAITING_FOR } from "#core/waitingFor";
import { fetchAnchorPageAction } from "#state/actions/content";
import { cancelXDiningReservation } from "#state/actions/dining";
import { removeUserEvent, startRefreshAllEvents, throttledScheduleRefresh } from "#state/actions/events";
import { getPreCruiseItineraryAction } from "#state/actions/excursions";
import { fetchPurchasesAction } from "#state/actions/purchases";
import { clearScrollToIndex } from "#state/actions/screen";
import { refreshCruiseItinerary } from "#state/actions/ship";
import type { Reservation } from "#state/rules/schedule";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectIsInPreBookingWindow, selectUserIsPreCruise } from "#state/selectors/bookings";
import { selectIsSailing, selectUserFeatureState } from "#state/selectors/featureState";
import { selectIsScheduleKnown, selectMyItineraryByDate } from "#state/selectors/schedule";
import { AnchorPage } from "#ui/content/AnchorPage";
import { useFeatureState } from "#ui/hooks/useFeatureState";
import { useIsOffline } from "#ui/hooks/useIsOffline";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePageTitle } from "#ui/hooks/usePageTitle";
import { PageMessage } from "#ui/layout/PageMessage";
import { LoadingOverlay } from "#ui/loading/LoadingOverlay";
import { AddBookingModal } from "#ui/overlays/AddBookingModal";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { type NativeModalController, withNativeModal } from "#ui/overlays/withNativeModal";
import { HiddenPageHeading } from "#ui/text/HiddenPageHeading";
import { cancelXDiningEvent, updateUserEvent } from "../actions";
import { useEventDialogs } from "../myEvents/useEventDialogs";
import {
  selectHasEventsForSelectedDate,
  selectItineraryIsDefaultView,
  selectMyItineraryForSelectedDate,
} from "../selectors";
import { useTrackEventClick } from "../useTrackEventClick";
import { DayEventsList } from "./DayEventsList";
import { detectEventChanges } from "./detectEventChanges";
import { getEventName } from "./EventListItem";
import { ItineraryDayList } from "./ItineraryDayList";
import { getReservationKey, MyEventRow } from "./MyEventRow";
import { PlaceholderRows } from "./PlaceholderRows";

const { EVENT, SHOREX, XDINING, XDINING_EVENT } = SCHEDULE_ITEM_TYPES;

const ITINERARY_REQUESTS = [WAITING_FOR.GET_USER_ITINERARY, WAITING_FOR.GET_USER_SCHEDULE];
const CANCELLATION_REQUESTS = [cancelXDiningEvent.type, cancelXDiningReservation.type];

/** Page with everything that the guest has booked or saved, either for the selected day or for all days. */
export const MyItineraryPage = withNativeModal(function MyItineraryPage({
  nativeModal,
}: {
  nativeModal: NativeModalController;
}) {
  const { formatMessage } = useIntl();
  const title = formatMessage(appMessages.myItinerary);
  usePageTitle(title);
  const featureState = useFeatureState();
  const isPreCruise = useSelector(selectUserIsPreCruise);
  useFetchItinerary();

  const isDefaultView = useSelector(selectItineraryIsDefaultView);
  const isTicketingEnabled = useSelector(selectFeatureFlags).EVENT_TICKETING;
  const allItems = useSelector(selectMyItineraryForSelectedDate);
  const items = isTicketingEnabled ? allItems : allItems.filter(({ type }) => type !== XDINING_EVENT);
  const hasNothingPlanned = !Object.keys(useSelector(selectMyItineraryByDate)).length;
  const isScheduleKnown = useSelector(selectIsScheduleKnown);
  const isEmpty = isDefaultView ? !items.length : hasNothingPlanned;
  const isLoading = (useIsWaitingFor(ITINERARY_REQUESTS) && isEmpty) || !isScheduleKnown;
  const isOffline = useIsOffline();
  const isCancellingReservation = useIsWaitingFor(CANCELLATION_REQUESTS);
  const handlers = useMyEventHandlers(nativeModal);

  const hasNoCruise = featureState === FEATURE_STATES.AUTHENTICATED && !isPreCruise;
  if (hasNoCruise || featureState === FEATURE_STATES.UNAUTHENTICATED) {
    return <AnchorPage pageId="itinerary" pageRoot={brandAssetFolder} />;
  }
  if (featureState === FEATURE_STATES.ON_SHIP_NO_MATCH) return <AddBookingModal />;
  if (featureState === FEATURE_STATES.ON_SHIP_UNAUTH) return <RedirectModal />;
  // Offline, the plans can't be loaded, so placeholders would never disappear.
  if (!isScheduleKnown && isOffline) return <PageMessage title={formatMessage(appMessages.connectionRequired)} />;
  if (isLoading) return <PlaceholderRows count={3} />;
  const loadingOverlay = <LoadingOverlay display={isCancellingReservation} />;
  if (!isDefaultView) {
    return (
      <>
        {loadingOverlay}
        <ItineraryDayList {...handlers} />
      </>
    );
  }
  return (
    <>
      {loadingOverlay}
      <HiddenPageHeading>{title}</HiddenPageHeading>
      <DayEventsList
        page={pageMyItinerary}
        items={items}
        keyOf={getReservationKey}
        renderItem={(item) => <MyEventRow item={item} {...handlers} />}
        scrollToAlignment="center"
      >
        <NothingPlannedMessage />
      </DayEventsList>
    </>
  );
});

function useFetchItinerary() {
  const dispatch = useDispatch();
  // Unlike `useFeatureState`, this value can change while the app checks the network. If it does, the data is requested
  // again afterwards.
  const featureState = useSelector(selectUserFeatureState);
  useEffect(() => {
    switch (featureState) {
      case FEATURE_STATES.AUTHENTICATED:
        dispatch(getPreCruiseItineraryAction());
        dispatch(fetchPurchasesAction());
        dispatch(fetchAnchorPageAction(brandAssetFolder, "itinerary"));
        return;
      case FEATURE_STATES.UNAUTHENTICATED:
        dispatch(fetchAnchorPageAction(brandAssetFolder, "itinerary"));
        return;
      default:
        dispatch(refreshCruiseItinerary());
        dispatch(startRefreshAllEvents({ force: false }));
        dispatch(throttledScheduleRefresh({ force: false }));
    }
  }, [dispatch, featureState]);
}

function NothingPlannedMessage() {
  const { formatMessage } = useIntl();
  const isSailing = useSelector(selectIsSailing);
  const hasEvents = useSelector(selectHasEventsForSelectedDate);
  if (isSailing) {
    return (
      <PageMessage title={formatMessage(appMessages.haveNotConfirmedPlans)}>
        {appMessages.addEventsToItinerary && formatMessage(appMessages.addEventsToItinerary)}
      </PageMessage>
    );
  }
  return (
    <PageMessage
      title={formatMessage(hasEvents ? appMessages.addEventsToCalendar : appMessages.comeBackLaterForItinerary)}
    />
  );
}

/**
 * Returns the handlers for a row's buttons. Some entries can be removed on this page. For others, a dialog says where
 * to cancel them.
 */
function useMyEventHandlers(nativeModal: NativeModalController) {
  const { formatMessage } = useIntl();
  const dispatch = useDispatch();
  const { ask, askRemoval, tell } = useEventDialogs(nativeModal);
  const trackEventClick = useTrackEventClick();
  const isPreBooking = useSelector(selectIsInPreBookingWindow);
  const isSailing = useSelector(selectIsSailing);

  const remove = (item: Reservation) => dispatch(removeUserEvent(item));

  const onRemove = (item: Reservation) => {
    const title = getEventName(item);
    trackEventClick("Remove Event", { id: item.event?.id ?? item.id, title });
    dispatch(clearScrollToIndex(pageMyItinerary));
    const alert = formatMessage(appMessages.alert);
    switch (item.type) {
      case EVENT:
        return askRemoval(title, () => remove(item));
      case XDINING_EVENT:
        return askRemoval(title, () => item.id !== undefined && dispatch(cancelXDiningEvent({ bookingId: item.id })));
      case SHOREX: {
        const message =
          isPreBooking || isSailing ? appMessages.shorexCantBeCancelled : appMessages.preCruiseThreeDayCancellation;
        return tell({ title: alert, message: formatMessage(message) });
      }
      case XDINING:
        return tell({ title: alert, message: formatMessage(appMessages.diningCantBeCancelled) });
    }
  };

  const onAlert = (item: Reservation) => {
    const changed = {
      title: formatMessage(appMessages.eventChanged),
      message: detectEventChanges(item)
        .map((message) => formatMessage(message))
        .join(" "),
    };
    if (item.event?.active !== false) {
      // After the guest has read about the changes, save the event again with its new details.
      return tell({ ...changed, onConfirm: () => dispatch(updateUserEvent(item)) });
    }
    const labels = [appMessages.removeFromMyItinerary, appMessages.cancel];
    ask({
      ...changed,
      buttons: labels.map((label) => ({ label: formatMessage(label) })),
      onConfirm: () => remove(item),
    });
  };
  return { onRemove, onAlert };
}

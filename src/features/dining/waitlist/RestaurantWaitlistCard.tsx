import styled from "@emotion/styled";
import { useEffect, useState } from "react";
import { useDispatch, useSelector } from "react-redux";
import { useLocation } from "react-router";
import { WAITLIST_STATES, type WaitlistState } from "#core/states";
import { routerReplace } from "#state/actions/router";
import type { RootState } from "#state/RootState";
import { selectHasRouteAccess } from "#state/selectors/account";
import { selectFeatureFlags } from "#state/selectors/app";
import { selectShipDate } from "#state/selectors/ship";
import { virtualQueueModalActions } from "#state/slices/modals";
import type { Restaurant } from "#state/types/venues";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { Spinner } from "#ui/loading/LoadingOverlay";
import { RedirectModal } from "#ui/overlays/RedirectModal";
import { fetchBookingWaitlistStatusAction, fetchUserBookingsAction } from "../actions";
import { selectRestaurantAvailability } from "../selectors";
import {
  selectVirtualQueueBookingStatus,
  selectVirtualQueueLoadingBooking,
  selectVirtualQueueUserBooking,
  selectVirtualQueueWaitlistData,
} from "./selectors";
import { WAITLIST_CARD_STATE, WaitlistCard } from "./WaitlistCard";
import { getReadyTableNumber, toWaitlistData } from "./waitlistRules";
import { formatOrdinal, formatWaitTime } from "./waitTimes";

const { ADDED, DEFAULT, DISABLED, READY } = WAITLIST_CARD_STATE;

const POLL_INTERVAL_MS = 60_000;
/** Wait time that the card shows if the server has sent no estimate. */
const UNKNOWN_WAIT_TIME = "<1 hour";

/**
 * Returns whether the restaurant has a waitlist, whether the waitlist is open tonight, and its event id on the server.
 */
function useTonightsWaitlist({ restaurantKey, additionalLocationCodes }: Restaurant) {
  const today = useSelector(selectShipDate);
  const entry = useSelector(selectRestaurantAvailability).find(
    ({ allowWaitlist, restaurantCode, eventCode = "" }) =>
      allowWaitlist &&
      (restaurantCode === restaurantKey || eventCode === restaurantKey || additionalLocationCodes.includes(eventCode)),
  );
  const day = entry?.diningDays[today ?? ""];
  const eventId = day?.eventId ?? day?.diningAvailabilityList[0]?.eventId;
  return {
    hasWaitlist: !!entry,
    isOpen: !!day && day.available !== false,
    eventId: typeof eventId === "string" ? Number.parseInt(eventId, 10) : eventId,
  };
}

/** Updates the position on the waitlist every minute. Without a `bookingId`, nothing is requested. */
function usePollWaitlistPosition(bookingId: string | number | undefined) {
  const dispatch = useDispatch();
  useEffect(() => {
    if (!bookingId) return;
    const timer = setInterval(
      () => dispatch(fetchBookingWaitlistStatusAction({ bookingId, isPoll: true })),
      POLL_INTERVAL_MS,
    );
    return () => clearInterval(timer);
  }, [dispatch, bookingId]);
}

/**
 * Card with the guest's position on the waitlist, or with a button for joining. The position is updated every minute.
 */
export function RestaurantWaitlistCard({ restaurant }: { restaurant: Restaurant }) {
  const dispatch = useDispatch();
  const { pathname, search } = useLocation();
  const { X_DINING } = useSelector(selectFeatureFlags);
  const hasWaitlistAccess = useSelector((state: RootState) => selectHasRouteAccess(state));
  // The guest's waitlist entry, which may be for another restaurant.
  const booking = useSelector(selectVirtualQueueUserBooking);
  const status = useSelector(selectVirtualQueueBookingStatus);
  const storedData = useSelector(selectVirtualQueueWaitlistData);
  // The loading flag in the state isn't enough: the throttle may drop the request whose response clears that flag, and
  // the spinner would never disappear. So also check whether a request is running.
  const isFetchingBookings = useIsWaitingFor([fetchUserBookingsAction.type]);
  const isLoading = useSelector(selectVirtualQueueLoadingBooking) && isFetchingBookings && !booking;
  const { hasWaitlist, isOpen, eventId } = useTonightsWaitlist(restaurant);
  const [isSignInOpen, setIsSignInOpen] = useState(false);

  useEffect(() => {
    dispatch(fetchUserBookingsAction());
  }, [dispatch]);

  const table = booking && getReadyTableNumber(booking);
  usePollWaitlistPosition(table ? undefined : booking?.id);

  const openWaitlistScreen = (screen: WaitlistState) => {
    dispatch(virtualQueueModalActions.setModalState(true));
    const query = new URLSearchParams(search);
    query.set("virtualQueue", screen);
    // Keep the scroll position of the page behind the dialog.
    dispatch(routerReplace({ pathname, search: `?${query}` }, { ignoreScrollToTop: true }));
  };
  const joinWaitlist = () => {
    if (!hasWaitlistAccess) return setIsSignInOpen(true);
    if (eventId) dispatch(virtualQueueModalActions.setEventId(eventId));
    openWaitlistScreen(WAITLIST_STATES.ADD_TO_WAITLIST);
  };
  const viewDetails = () => {
    if (booking && (status || table)) {
      const data = toWaitlistData(booking, status);
      // The server's booking doesn't contain the kind of table, so keep what the guest chose on this device.
      const isStored = String(storedData?.response.bookingId) === String(booking.id);
      const action = (isStored && storedData?.action) || data.action;
      dispatch(virtualQueueModalActions.setWaitlistData({ ...data, action }));
    }
    openWaitlistScreen(table ? WAITLIST_STATES.TABLE_READY : WAITLIST_STATES.ADDED_TO_WAITLIST);
  };

  if (isLoading) return <SmallSpinner />;
  if (!hasWaitlist && !booking) return null;
  const actions = { onJoinClick: joinWaitlist, onViewDetailsClick: viewDetails };
  if (table) return <WaitlistCard {...actions} state={READY} waitTime={formatWaitTime(0)} position={String(table)} />;
  const remainingMinutes = status?.queueRemaining;
  const waitTime = remainingMinutes === undefined ? UNKNOWN_WAIT_TIME : formatWaitTime(remainingMinutes);
  if (booking) {
    return (
      <WaitlistCard {...actions} state={ADDED} waitTime={waitTime} position={formatOrdinal(status?.queuePosition)} />
    );
  }
  return (
    <>
      <WaitlistCard {...actions} state={X_DINING && isOpen ? DEFAULT : DISABLED} waitTime={UNKNOWN_WAIT_TIME} />
      {isSignInOpen && !hasWaitlistAccess && <RedirectModal onCancel={() => setIsSignInOpen(false)} />}
    </>
  );
}

const SmallSpinner = styled(Spinner)({ margin: "-3rem auto", scale: "0.4" });

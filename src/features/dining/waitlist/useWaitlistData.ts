import { useRef } from "react";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import type { WaitlistBooking, WaitlistData, WaitlistStatus } from "#state/RootState";
import { selectParty } from "#state/selectors/account";
import { selectRestaurants } from "#state/selectors/cruise";
import {
  selectVirtualQueueBookingStatus,
  selectVirtualQueueUserBooking,
  selectVirtualQueueWaitlistData,
} from "./selectors";
import { getReadyTableNumber, toWaitlistData } from "./waitlistRules";

const isWaitlistData = (data: unknown): data is WaitlistData =>
  typeof data === "object" && data !== null && "action" in data && "response" in data;

/** Replaces the position and wait time with those in `status`, which the waitlist card updates every minute. */
const addLatestPosition = ({ action, response }: WaitlistData, status: WaitlistStatus | null): WaitlistData => ({
  action,
  response: {
    ...response,
    ...(status && { waitlistPosition: status.queuePosition, estimatedWaitTime: status.queueRemaining }),
  },
});

/** Returns the waitlist entry from the state, from the link that opened the page, or from the server, in that order. */
function findWaitlistData(
  stored: WaitlistData | null,
  locationState: unknown,
  booking: WaitlistBooking | null,
  status: WaitlistStatus | null,
) {
  // Someone else in the party may have joined the waitlist on another device. The data stored on this device may then
  // be from an earlier evening.
  const isOutdated = !!booking && String(booking.id) !== String(stored?.response.bookingId);
  if (stored && !isOutdated) return addLatestPosition(stored, status);
  if (isWaitlistData(locationState)) return locationState;
  return booking ? toWaitlistData(booking, status) : undefined;
}

/** Returns the last known position and wait time, because a failed update removes them from the state. */
function useLatestStatus() {
  const status = useSelector(selectVirtualQueueBookingStatus);
  const latestStatusRef = useRef(status);
  if (status) latestStatusRef.current = status;
  return latestStatusRef.current;
}

/** Returns the data for the waitlist's screens: the waitlist entry, its restaurant, the lead guest, and the table. */
export function useWaitlistData() {
  const { state } = useLocation();
  const storedData = useSelector(selectVirtualQueueWaitlistData);
  const booking = useSelector(selectVirtualQueueUserBooking);
  const status = useLatestStatus();
  const queue = findWaitlistData(storedData, state, booking, status);
  const restaurant = useSelector(selectRestaurants)[queue?.action.restaurantKey ?? ""];
  const party = useSelector(selectParty);
  // Show the first guest who belongs to the party. The app doesn't know the names of guests from other cabins.
  const leadGuestId = queue?.action.selectedGuests?.find((id) => party.some(({ userID }) => userID === id));
  const lead = party.find(({ userID }) => userID === leadGuestId);
  // The data may have been stored before the table was ready, so also check the booking.
  const table = queue?.response.tableNumber ?? (booking && getReadyTableNumber(booking));
  return { queue, restaurant, lead, table };
}

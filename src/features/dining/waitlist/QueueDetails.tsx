import styled from "@emotion/styled";
import { useSelector } from "react-redux";
import { useLocation } from "react-router";
import { appMessages } from "#brand/messages/appMessages";
import { useIntl } from "#brand/useIntl";
import type { WaitlistBooking, WaitlistData, WaitlistStatus } from "#state/RootState";
import { selectParty } from "#state/selectors/account";
import { selectRestaurants } from "#state/selectors/cruise";
import {
  selectVirtualQueueBookingStatus,
  selectVirtualQueueUserBooking,
  selectVirtualQueueWaitlistData,
} from "#state/selectors/modals";
import { AboutIcon } from "#ui/icons/AboutIcon";
import { LabelValue } from "#ui/text/LabelValue";
import { LabelValueList } from "#ui/text/LabelValueList";
import { Body2, H3 } from "#ui/text/Typography";
import { InteractiveTooltip } from "#ui/tooltips/InteractiveTooltip";
import { getReadyTableNumber } from "./waitlistRules";

/** What a booking says of the place in the line, or of the table that is ready. */
export function toWaitlistData(booking: WaitlistBooking, status: WaitlistStatus | null): WaitlistData {
  const { id: bookingId, restaurantKey, passengers = [], tableNumbers } = booking;
  const tableNumber = getReadyTableNumber(booking);
  const waitEstimate = { waitlistPosition: status?.queuePosition, estimatedWaitTime: status?.queueRemaining };
  return {
    action: { restaurantKey, selectedGuests: passengers, tablePreference: "FIRST_AVAILABLE", wheelchairs: 0 },
    response: tableNumber
      ? { bookingId, tableNumber }
      : { bookingId, ...waitEstimate, tableNumbers: tableNumbers ?? [] },
  };
}

const isWaitlistData = (data: unknown): data is WaitlistData =>
  typeof data === "object" && data !== null && "action" in data && "response" in data;

/** What a screen of the queue shows. Who comes by a link finds the place that the server knows of. */
export function useWaitlistData() {
  const { state } = useLocation();
  const storedData = useSelector(selectVirtualQueueWaitlistData);
  const booking = useSelector(selectVirtualQueueUserBooking);
  const status = useSelector(selectVirtualQueueBookingStatus);
  // The party can join from any of its phones: what this one has stored may be of another evening.
  const isStoredDataOutdated =
    !!booking && !!storedData && String(booking.id) !== String(storedData.response.bookingId);
  const queue = [!isStoredDataOutdated && storedData, state, booking && toWaitlistData(booking, status)].find(
    isWaitlistData,
  );
  const restaurant = useSelector(selectRestaurants)[queue?.action.restaurantKey ?? ""];
  const leadGuestId = queue?.action.selectedGuests?.[0];
  const lead = useSelector(selectParty).find(({ userID }) => userID === leadGuestId);
  // The place may have been stored before there was a table.
  const table = queue?.response.tableNumber ?? (booking && getReadyTableNumber(booking));
  return { queue, restaurant, lead, table };
}

const TABLE_PREFERENCE_MESSAGES = {
  FIRST_AVAILABLE: [
    appMessages.waitlistTablePreferenceFirstAvailable,
    appMessages.waitlistTablePreferenceFirstAvailableDesc,
  ],
  SHARED: [appMessages.waitlistTablePreferenceShared, appMessages.waitlistTablePreferenceSharedDesc],
  PRIVATE: [appMessages.waitlistTablePreferencePrivate, appMessages.waitlistTablePreferencePrivateDesc],
} as const;

interface Props {
  queue: WaitlistData;
  restaurant: { name: string; location?: string };
  requestedFor: string;
}

/** For whom the table is, and what kind of table. */
export function QueueDetails({ queue, restaurant, requestedFor }: Props) {
  const { formatMessage } = useIntl();
  const { selectedGuests = [], tablePreference = "", wheelchairs = 0 } = queue.action;
  const preference =
    TABLE_PREFERENCE_MESSAGES[tablePreference as keyof typeof TABLE_PREFERENCE_MESSAGES] ??
    TABLE_PREFERENCE_MESSAGES.FIRST_AVAILABLE;
  const [name, description] = preference.map((message) => formatMessage(message)) as [string, string];
  const label = formatMessage(appMessages.tablePreference);
  const [accessibleLabel = "", accessible = ""] = formatMessage(appMessages.requestedAccessibleTable).split(/:(.*)/);
  return (
    <div>
      <H3 component="h2" margin="0">
        {restaurant.name}
      </H3>
      <Body2 margin="0 0 0.75rem">
        {restaurant.location === "" ? formatMessage(appMessages.noLocation) : restaurant.location}
      </Body2>
      <LabelValueList>
        <LabelValue label={formatMessage(appMessages.requestedFor)} value={requestedFor} />
        <LabelValue
          label={formatMessage(appMessages.tableFor)}
          value={formatMessage(appMessages.numberOfPeople, { count: selectedGuests.length })}
        />
        <LabelValue
          label={label}
          value={
            <Preference>
              {name}
              <InteractiveTooltip title={description} aria-label={`${label}: ${description}`}>
                <AboutIcon width="18" height="18" />
              </InteractiveTooltip>
            </Preference>
          }
        />
        {wheelchairs > 0 && <LabelValue label={accessibleLabel} value={accessible.trim()} bold />}
      </LabelValueList>
    </div>
  );
}

const Preference = styled.span({ display: "inline-flex", alignItems: "center", gap: "0.5rem" });

import { appMessages } from "#brand/messages/appMessages";
import type { WaitlistBooking, WaitlistData, WaitlistStatus } from "#state/RootState";

const GUEST_KEY_PREFIX = "guest_";
export const getGuestFieldName = (id: string) => GUEST_KEY_PREFIX + id;

/** Returns the ids of the selected guests. */
export const getSelectedGuestIds = (selected: Record<string, boolean> = {}) =>
  Object.keys(selected)
    .filter((key) => selected[key])
    .map((key) => key.slice(GUEST_KEY_PREFIX.length));

/** Kinds of tables. Each has a `value` in the form, a name in requests (`sent`), and a name in the state (`stored`). */
export const TABLE_PREFERENCES = [
  {
    value: "firstAvailable",
    sent: "ANY",
    stored: "FIRST_AVAILABLE",
    label: appMessages.waitlistTablePreferenceFirstAvailable,
    description: appMessages.waitlistTablePreferenceFirstAvailableDesc,
  },
  {
    value: "shared",
    sent: "SHARED",
    stored: "SHARED",
    label: appMessages.waitlistTablePreferenceShared,
    description: appMessages.waitlistTablePreferenceSharedDesc,
  },
  {
    value: "private",
    sent: "PRIVATE",
    stored: "PRIVATE",
    label: appMessages.waitlistTablePreferencePrivate,
    description: appMessages.waitlistTablePreferencePrivateDesc,
  },
] as const;

/** Finds a preference by its form value or its stored name. Defaults to the first available table. */
export const findTablePreference = (name?: string) =>
  TABLE_PREFERENCES.find(({ value, stored }) => value === name || stored === name) ?? TABLE_PREFERENCES[0];

/**
 * Converts a booking to the data for the waitlist screens, which show the party's position, or the table once it is
 * ready.
 */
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

/** Returns the payload of `getWaitlistStatusAction`, which updates the position on the waitlist. */
export const toWaitlistRequest = ({ action, response }: WaitlistData) => ({
  restaurantKey: action.restaurantKey,
  bookingId: response.bookingId,
  tableNumbers: response.tableNumbers ?? [],
  tablePreference: findTablePreference(action.tablePreference).value,
  adaTable: !!action.wheelchairs,
  selectedGuests: Object.fromEntries(action.selectedGuests.map((id) => [getGuestFieldName(id), true])),
});

/** Groups the guests by cabin. The cabins are in the order in which they first appear. */
export function groupGuestsByCabin<Guest extends { cabin?: string }>(guests: readonly Guest[] = []) {
  const groups = new Map<string, Guest[]>();
  for (const guest of guests) {
    const cabin = guest.cabin || "Unknown";
    groups.set(cabin, [...(groups.get(cabin) ?? []), guest]);
  }
  return [...groups].map(([roomNumber, guests]) => ({ roomNumber, guests }));
}

interface BookingTables {
  tableNumbers?: (string | number)[] | null;
  tableNumbersString?: string;
}
/** Returns the number of the table that is ready, or a falsy value while the party is waiting. */
export const getReadyTableNumber = ({ tableNumbers, tableNumbersString }: BookingTables) =>
  tableNumbersString || tableNumbers?.[0];

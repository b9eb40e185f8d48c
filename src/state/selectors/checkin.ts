import type { RootState } from "../RootState";
import type { CheckinRecord, CheckinState } from "../types/checkin";
import { selectNextBooking } from "./bookings";
import { createSelector, emptyList, emptyRecord } from "./createSelector";

const normalizeBookingNumber = (record?: { bookingNumber?: string } | null) =>
  record?.bookingNumber?.trim().toUpperCase();

/** Returns the check-in data, or an empty object if it belongs to another booking. */
export function keepCheckinOfBooking(olci: CheckinState, booking: { bookingNumber?: string } | null): CheckinState {
  const checkinBookingNumber = normalizeBookingNumber(olci.checkin);
  const bookingNumber = normalizeBookingNumber(booking);
  return checkinBookingNumber && bookingNumber && checkinBookingNumber !== bookingNumber ? emptyRecord : olci;
}

/** Check-in data for the next booking. Empty while the stored data still belongs to an earlier booking. */
export const selectNextCheckin = createSelector(
  [(state: RootState) => state.account.olci, selectNextBooking],
  keepCheckinOfBooking,
);
const selectOnboardAccounts = (state: RootState) => selectNextCheckin(state).onboardAccounts;

export const selectCheckin = (state: RootState): CheckinRecord => selectNextCheckin(state).checkin ?? emptyRecord;
/** Whether the server has responded, even if there is no check-in data. */
export const selectIsCheckinKnown = (state: RootState) => !!selectNextCheckin(state).checkin;
export const selectCheckinPassengers = (state: RootState) =>
  selectOnboardAccounts(state)?.checkinPassengers ?? emptyList;
export const selectCheckinPayers = (state: RootState) => selectOnboardAccounts(state)?.checkinPayers ?? emptyList;
export const selectCoveredPassengers = (state: RootState) =>
  selectOnboardAccounts(state)?.coveredPassengers ?? emptyList;
export const selectEmergencyContacts = (state: RootState) => selectCheckin(state).emergencyContacts ?? emptyList;
export const selectCruiseDocuments = (state: RootState) => selectCheckin(state).cruiseDocuments ?? emptyList;
/**
 * Whether the itinerary's id starts with "O". For these itineraries, the document forms also ask for the place of
 * birth.
 */
export const selectIsWebItineraryO = (state: RootState) => !!selectCheckin(state).webItineraryId?.startsWith("O");

/** Converts each guest's `seqNumber` to a number, because the server sends a string. */
export const toCheckinGuests = (guests: CheckinRecord["checkinGuests"]) =>
  (guests ?? []).map((guest) => ({ ...guest, seqNumber: Number(guest.seqNumber) }));

export const selectCheckinGuests = createSelector(
  [(state: RootState) => selectCheckin(state).checkinGuests],
  toCheckinGuests,
);
export const selectOlciSelectedGuest = (state: RootState) => state.app.olci.selectedGuest;
export const selectSelectedGuestHomeAddress = (state: RootState) =>
  selectCheckinGuests(state)[selectOlciSelectedGuest(state)]?.addresses?.find(({ addressType }) => addressType === "H");

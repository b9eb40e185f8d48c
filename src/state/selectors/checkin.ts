import type { RootState } from "../RootState";
import type { CheckinRecord, CheckinState } from "../types/checkin";
import { selectNextBooking } from "./bookings";
import { createSelector, emptyList, emptyRecord } from "./createSelector";

const normalizeBookingNumber = (record?: { bookingNumber?: string } | null) =>
  record?.bookingNumber?.trim().toUpperCase();

/** Selects the check-in of the next booking. The stored one may still belong to an earlier booking, which doesn't count. */
export const selectNextCheckin = createSelector(
  [(state: RootState) => state.account.olci, selectNextBooking],
  (olci, booking): CheckinState => {
    const checkinBooking = normalizeBookingNumber(olci.checkin);
    const nextBooking = normalizeBookingNumber(booking);
    return checkinBooking && nextBooking && checkinBooking !== nextBooking ? emptyRecord : olci;
  },
);
const selectOnboardAccounts = (state: RootState) => selectNextCheckin(state).onboardAccounts;

export const selectCheckin = (state: RootState): CheckinRecord => selectNextCheckin(state).checkin ?? emptyRecord;
/** Whether the servers have answered, if only that there is no record. */
export const selectIsCheckinKnown = (state: RootState) => !!selectNextCheckin(state).checkin;
export const selectCheckinPassengers = (state: RootState) =>
  selectOnboardAccounts(state)?.checkinPassengers ?? emptyList;
export const selectCheckinPayers = (state: RootState) => selectOnboardAccounts(state)?.checkinPayers ?? emptyList;
export const selectCoveredPassengers = (state: RootState) =>
  selectOnboardAccounts(state)?.coveredPassengers ?? emptyList;
export const selectEmergencyContacts = (state: RootState) => selectCheckin(state).emergencyContacts ?? emptyList;
export const selectCruiseDocuments = (state: RootState) => selectCheckin(state).cruiseDocuments ?? emptyList;
/** "O" marks one of the two kinds of itineraries. */
export const selectIsWebItineraryO = (state: RootState) => !!selectCheckin(state).webItineraryId?.startsWith("O");

/** Converts the guests' `seqNumber`, which the server sends as a string. */
export const toCheckinGuests = (guests: CheckinRecord["checkinGuests"]) =>
  (guests ?? []).map((guest) => ({ ...guest, seqNumber: Number(guest.seqNumber) }));

export const selectCheckinGuests = createSelector(
  [(state: RootState) => selectCheckin(state).checkinGuests],
  toCheckinGuests,
);
export const selectOlciSelectedGuest = (state: RootState) => state.app.olci.selectedGuest;
export const selectSelectedGuestHomeAddress = (state: RootState) =>
  selectCheckinGuests(state)[selectOlciSelectedGuest(state)]?.addresses?.find(({ addressType }) => addressType === "H");

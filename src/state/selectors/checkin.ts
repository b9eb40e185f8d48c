import type { RootState } from "../RootState";
import type { CheckinRecord, CheckinState } from "../types/checkin";
import { selectNextBooking } from "./bookings";
import { createSelector, emptyRecord } from "./createSelector";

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
export const selectCheckin = (state: RootState): CheckinRecord => selectNextCheckin(state).checkin ?? emptyRecord;

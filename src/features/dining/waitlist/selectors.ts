import type { RootState } from "#state/RootState";

export const selectWaitlistError = (state: RootState) => state.account.waitlist.error;
export const selectWaitlistGuests = (state: RootState) => state.account.waitlist.guests;

export const selectVirtualQueueWaitlistData = ({ app: { modals } }: RootState) => modals.virtualQueue.waitlistData;
export const selectVirtualQueueEventId = ({ app: { modals } }: RootState) => modals.virtualQueue.eventId;
export const selectVirtualQueueUserBooking = ({ app: { modals } }: RootState) => modals.virtualQueue.userBooking;
export const selectVirtualQueueBookingStatus = ({ app: { modals } }: RootState) => modals.virtualQueue.bookingStatus;
export const selectVirtualQueueLoadingBooking = ({ app: { modals } }: RootState) =>
  modals.virtualQueue.isLoadingBooking;

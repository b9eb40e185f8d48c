import type { RootState } from "../RootState";

export const selectAppUpdateAlert = ({ app: { modals } }: RootState) => modals.appUpdate.displayAlert;
export const selectCreditCardModalOpen = ({ app: { modals } }: RootState) => modals.vovodivs.isOpen;
export const selectWifiModalOpen = ({ app: { modals } }: RootState) => modals.wifi.isOpen;
export const selectPackageBuyNowOpen = ({ app: { modals } }: RootState) => modals.bvz.buyNow.isOpen;
export const selectPackageConfirmationOpen = ({ app: { modals } }: RootState) => modals.bvz.confirmation.isOpen;
export const selectOlciModal = ({ app: { modals } }: RootState) => modals.olci;
export const selectDrawerModalOpen = ({ app: { modals } }: RootState) => modals.drawerModal.isOpen;
export const selectVenueHoursModalOpen = ({ app: { modals } }: RootState) => modals.venueHours.isOpen;
export const selectHomePortInfoOpen = ({ app: { modals } }: RootState) => modals.homePortInfo.isOpen;
export const selectItineraryPortInfoOpen = ({ app: { modals } }: RootState) => modals.itineraryPortInfo.isOpen;

export const selectVirtualQueueOpen = ({ app: { modals } }: RootState) => modals.virtualQueue.isOpen;
export const selectVirtualQueueWaitlistData = ({ app: { modals } }: RootState) => modals.virtualQueue.waitlistData;
export const selectVirtualQueueEventId = ({ app: { modals } }: RootState) => modals.virtualQueue.eventId;
export const selectVirtualQueueUserBooking = ({ app: { modals } }: RootState) => modals.virtualQueue.userBooking;
export const selectVirtualQueueBookingStatus = ({ app: { modals } }: RootState) => modals.virtualQueue.bookingStatus;
export const selectVirtualQueueLoadingBooking = ({ app: { modals } }: RootState) =>
  modals.virtualQueue.isLoadingBooking;

export const selectCrewAppreciationModalOpen = ({ app: { modals } }: RootState) => modals.crewAppreciation.isOpen;
export const selectCrewAppreciationReminder = ({ app: { modals } }: RootState) => modals.crewAppreciation.reminder;
export const selectCrewAppreciationReminderData = ({ app: { modals } }: RootState) =>
  modals.crewAppreciation.reminder.data;

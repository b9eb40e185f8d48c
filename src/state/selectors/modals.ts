import type { RootState } from "../RootState";

export const selectAppUpdateAlert = ({ app: { modals } }: RootState) => modals.appUpdate.displayAlert;
export const selectWifiModalOpen = ({ app: { modals } }: RootState) => modals.wifi.isOpen;
export const selectVenueHoursModalOpen = ({ app: { modals } }: RootState) => modals.venueHours.isOpen;
export const selectVirtualQueueOpen = ({ app: { modals } }: RootState) => modals.virtualQueue.isOpen;

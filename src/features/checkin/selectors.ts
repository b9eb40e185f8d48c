import type { RootState } from "#state/RootState";
import { isTokenExpired, selectRegisteredGuestToken } from "#state/selectors/account";
import { selectCheckin, selectNextCheckin } from "#state/selectors/checkin";
import { createSelector, emptyList } from "#state/selectors/createSelector";
import type { CheckinRecord } from "#state/types/checkin";

const selectOnboardAccounts = (state: RootState) => selectNextCheckin(state).onboardAccounts;
/** Whether the server has responded, even if there is no check-in data. */
export const selectIsCheckinKnown = (state: RootState) => !!selectNextCheckin(state).checkin;
export const selectCheckinPassengers = (state: RootState) =>
  selectOnboardAccounts(state)?.checkinPassengers ?? emptyList;
export const selectCheckinPayers = (state: RootState) => selectOnboardAccounts(state)?.checkinPayers ?? emptyList;
export const selectCoveredPassengers = (state: RootState) =>
  selectOnboardAccounts(state)?.coveredPassengers ?? emptyList;
export const selectEmergencyContacts = (state: RootState) => selectCheckin(state).emergencyContacts ?? emptyList;
export const selectCruiseDocuments = (state: RootState) => selectCheckin(state).cruiseDocuments ?? emptyList;
/** Whether the document forms ask for the place of birth. Only itineraries whose id starts with "O" require it. */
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

export const selectIsRegisteredGuestTokenExpired = (state: RootState) =>
  isTokenExpired(state, selectRegisteredGuestToken(state).expiration);
export const selectSecurityPhotos = (state: RootState) => state.account.securityPhotos.photos;
export const selectSecurityPhotosError = (state: RootState) => state.account.securityPhotos.error;
export const selectOlciModal = ({ app: { modals } }: RootState) => modals.olci;

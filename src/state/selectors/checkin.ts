import type { RootState } from "../RootState";
import type { CheckinRecord } from "../shapes/checkin";
import { createSelector, emptyList, emptyRecord } from "./createSelector";

export const selectCheckin = (state: RootState): CheckinRecord => state.account.olci.checkin ?? emptyRecord;
export const selectCheckinPassengers = (state: RootState) =>
  state.account.olci.onboardAccounts?.checkinPassengers ?? emptyList;
export const selectCheckinPayers = (state: RootState) => state.account.olci.onboardAccounts?.checkinPayers ?? emptyList;
export const selectCoveredPassengers = (state: RootState) =>
  state.account.olci.onboardAccounts?.coveredPassengers ?? emptyList;
export const selectEmergencyContacts = (state: RootState) => selectCheckin(state).emergencyContacts ?? emptyList;
export const selectCruiseDocuments = (state: RootState) => selectCheckin(state).cruiseDocuments ?? emptyList;
/** "O" marks one of the two kinds of itineraries. */
export const selectIsWebItineraryO = (state: RootState) => !!selectCheckin(state).webItineraryId?.startsWith("O");

export const selectCheckinGuests = createSelector(
  [(state: RootState) => selectCheckin(state).checkinGuests],
  (guests) => (guests ?? []).map((guest) => ({ ...guest, seqNumber: Number(guest.seqNumber) })),
);
export const selectOlciSelectedGuest = (state: RootState) => state.app.olci.selectedGuest;
export const selectSelectedGuestHomeAddress = (state: RootState) =>
  selectCheckinGuests(state)[selectOlciSelectedGuest(state)]?.addresses?.find(({ addressType }) => addressType === "H");

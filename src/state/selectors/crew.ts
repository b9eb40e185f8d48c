import type { RootState } from "../RootState";
import { createSelector } from "./createSelector";

export const selectCrew = (state: RootState) => state.crew;
export const selectCrewHasStatus = (state: RootState) => !!state.crew.status;

export const selectCrewSelectedUser = createSelector(
  [(state: RootState) => state.crew.selectedUsers],
  ({ principal, primaryUser }) => (principal ? primaryUser.find(({ userID }) => userID === principal) : null),
);

/** Excursions by guest. Adds the names of guests in the selected party. */
export const selectCrewGuestExcursions = createSelector(
  [(state: RootState) => state.crew.userSchedule.guestExcursions, (state: RootState) => state.crew.selectedUsers],
  (guestExcursions, { primaryUser }) =>
    guestExcursions.map((entry) => {
      const user = primaryUser.find(({ userID }) => userID === entry.userID);
      return { ...entry, name: user && `${user.firstName} ${user.lastName}` };
    }),
);

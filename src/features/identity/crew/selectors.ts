import type { RootState } from "#state/RootState";
import { createSelector } from "#state/selectors/createSelector";
import { selectCruiseItinerary } from "#state/selectors/itinerary";
import { selectShipDayStart } from "#state/selectors/ship";

export const selectCrew = (state: RootState) => state.crew;
export const selectTodayItinerary = createSelector([selectCruiseItinerary, selectShipDayStart], (days, today) =>
  today ? days.find(({ date }) => date.hasSame(today, "day")) : null,
);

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

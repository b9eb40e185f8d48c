import type { RootState } from "../RootState";
import { guestActionsAt } from "../rules/guestActions";
import { selectNextBooking } from "./bookings";
import { createSelector } from "./createSelector";
import { selectShipDateTime } from "./ship";

/** The entries of the home page's menu. Those of a booking show at their time. */
export const selectGuestActions = createSelector(
  [(state: RootState) => state.app.guestActionConfig.guestAction, selectNextBooking, selectShipDateTime],
  (config, booking, now) => {
    const actions = Object.values(config[booking ? "HAS_BOOKING" : "NO_BOOKING"] ?? {}).flat();
    if (!booking) return actions.map(({ icon, label, link }) => ({ icon, label, link, on: true as const }));
    return now ? guestActionsAt(actions, booking, now) : [];
  },
);

import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#state/RootState";

/** The events that the guest has asked for and the ship hasn't confirmed yet. */
export const selectRequestedEventIds = createSelector(
  [(state: RootState) => state.account.tickets],
  (tickets): ReadonlySet<string> =>
    new Set(tickets.map(({ request }) => String((request as { eventId?: string } | undefined)?.eventId))),
);

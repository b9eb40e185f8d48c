import { createSelector } from "@reduxjs/toolkit";
import { NETWORK_STATES } from "#core/states";
import type { RootState } from "#state/RootState";
import { selectNetworkState, selectWaiting } from "#state/selectors/app";

/**
 * The events that the guest has asked for and the ship hasn't confirmed yet. On board nobody asks what has become of
 * them: there the schedule says it.
 */
export const selectRequestedEventIds = createSelector(
  [
    (state: RootState) => state.account.tickets,
    (state: RootState) => selectNetworkState(state) === NETWORK_STATES.SHIP,
  ],
  (tickets, isOnShip): ReadonlySet<string> =>
    new Set(
      isOnShip ? [] : tickets.map(({ request }) => String((request as { eventId?: string } | undefined)?.eventId)),
    ),
);

const REMOVAL_PREFIX = "removal of ";
/** In `app.waiting` until the server has answered, or the guest has taken the removal back. */
export const getEventRemovalKey = (eventId: string) => REMOVAL_PREFIX + eventId;

// Compare their lists with `shallowEqual`: everything that is waited for makes new ones.

export const selectEventIdsBeingRemoved = (state: RootState) =>
  selectWaiting(state).flatMap((name) => (name.startsWith(REMOVAL_PREFIX) ? name.slice(REMOVAL_PREFIX.length) : []));

/** Those that are being added or removed. */
export function selectBusyEventIds(state: RootState) {
  const { status } = state.app.eventActivities;
  return [...Object.keys(status).filter((id) => status[id]?.isLoading), ...selectEventIdsBeingRemoved(state)];
}

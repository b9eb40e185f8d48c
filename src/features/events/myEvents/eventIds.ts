import { shallowEqual } from "react-redux";
import { NETWORK_STATES } from "#core/states";
import type { EventActivityStatus, RootState } from "#state/RootState";
import { selectNetworkState, selectWaiting } from "#state/selectors/app";
import { createSelector, emptyRecord } from "#state/selectors/createSelector";

/**
 * Returns the ids of the events that the guest has requested but the ship hasn't confirmed yet. On the ship's network,
 * the set is empty, because the schedule shows which events were confirmed.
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
/**
 * Returns the value that is in `app.waiting` while an event is being removed. It stays there until the server has
 * responded or the guest has undone the removal. The value is also there during an update, which removes the event and
 * adds it again.
 */
export const getEventRemovalKey = (eventId: string) => REMOVAL_PREFIX + eventId;

/** Reuses the previous list if the ids are the same, because `app.waiting` changes with every request. */
const sameIdsOptions = { memoizeOptions: { resultEqualityCheck: shallowEqual } };

export const selectEventIdsBeingRemoved = createSelector(
  [selectWaiting],
  (waiting) => waiting.flatMap((name) => (name.startsWith(REMOVAL_PREFIX) ? name.slice(REMOVAL_PREFIX.length) : [])),
  sameIdsOptions,
);

export const selectEventActivityStatusById = (state: RootState, id: string): EventActivityStatus =>
  state.app.eventActivities.status[id] ?? emptyRecord;
/** Ids of the events that are being added or removed. */
export const selectBusyEventIds = createSelector(
  [(state: RootState) => state.app.eventActivities.status, selectEventIdsBeingRemoved],
  (status, removedIds) => [...Object.keys(status).filter((id) => status[id]?.isLoading), ...removedIds],
  sameIdsOptions,
);

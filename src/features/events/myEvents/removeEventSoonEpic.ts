import { type Action, createAction, isAnyOf } from "@reduxjs/toolkit";
import { concat, filter, ignoreElements, map, merge, mergeMap, of, race, take, takeUntil, timer } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { isSignOutAction } from "#state/actions/account";
import { appPause } from "#state/actions/app";
import { addUserEvent, removeUserEvent, type SavedEvent } from "#state/actions/events";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectScheduleByType } from "#state/selectors/schedule";
import { EVENT_ACTIVITY_ACTIONS, eventActivitiesStatusActions } from "./eventActivities";
import { getEventRemovalKey, selectEventActivityStatusById } from "./eventIds";

/** Removes an event from the planner immediately, and from the server two seconds later. */
export const removeEventSoon = createAction<SavedEvent>("events/removeEventSoon");
export const undoEventRemoval = createAction<SavedEvent>("events/undoEventRemoval");

const { setEventActivityActionFailure, setEventActivityActionSuccess, startEventActivityAction } =
  eventActivitiesStatusActions;
const isEventActionResult = isAnyOf(setEventActivityActionSuccess, setEventActivityActionFailure);

const getEventId = ({ event }: SavedEvent) => event?.id ?? "";

const isEventBeingRemoved = (state: RootState, entry: SavedEvent) =>
  selectIsWaitingForAny(state, [getEventRemovalKey(getEventId(entry))]);

const isUndoFor = (entry: SavedEvent, action: Action) =>
  undoEventRemoval.match(action) && getEventId(action.payload) === getEventId(entry);

/** Sends the removal of an event to the server after two seconds. Until then, the guest can undo it. */
export const removeEventSoonEpic: AppEpic = (action$, state$) => {
  const signedOut$ = action$.pipe(filter(isSignOutAction));
  const remove = (entry: SavedEvent) => {
    const id = getEventId(entry);
    const undone$ = action$.pipe(filter((action) => isUndoFor(entry, action)));
    const removalEnded$ = action$.pipe(
      filter((action) => isEventActionResult(action) && action.payload.id === id),
      take(1),
      ignoreElements(),
    );
    return concat(
      of(
        startWaitingFor(getEventRemovalKey(id)),
        // Count the removal as successful before the request is sent. The request later sets its own result.
        startEventActivityAction({ id, eventAction: EVENT_ACTIVITY_ACTIONS.REMOVE }),
        setEventActivityActionSuccess({ id }),
      ),
      // Send the request immediately when the app moves to the background, because the OS may kill it there.
      race(timer(TIME_CONSTANTS.TWO_SECONDS_MS), action$.pipe(filter(appPause.match), take(1))).pipe(
        // An undo only stops the timer, but a sign-out also ends the wait for the result. If the guest taps "Undo"
        // after the request was sent, `undoEventRemovalEpic` adds the event again.
        takeUntil(undone$),
        // Listen for the result before sending the request. The event counts as being removed until the result arrives.
        mergeMap(() => merge(removalEnded$, of(removeUserEvent(entry)))),
        takeUntil(signedOut$),
      ),
      of(doneWaitingFor(getEventRemovalKey(id))),
    );
  };
  return action$.pipe(
    filter(removeEventSoon.match),
    filter(({ payload }) => !isEventBeingRemoved(state$.value, payload)),
    mergeMap(({ payload }) => remove(payload)),
  );
};

/**
 * Adds the event again if the server has already removed it. If the removal request is still running, first waits for
 * its response. If the request hasn't been sent, the schedule still contains the event, and there is nothing to do.
 */
export const undoEventRemovalEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(undoEventRemoval.match),
    mergeMap(({ payload }) =>
      state$.pipe(
        filter((state) => !isEventBeingRemoved(state, payload)),
        take(1),
        filter((state) => !selectScheduleByType(state).EVENT.some(({ event }) => event?.id === getEventId(payload))),
        map((state) => {
          // If the guest added the event on the old page and the next page is still opening, the undo would count as a
          // double tap. Only force the first request after a removal, so that the event isn't added twice.
          const { eventAction } = selectEventActivityStatusById(state, getEventId(payload));
          return { ...addUserEvent(payload.event), force: eventAction === EVENT_ACTIVITY_ACTIONS.REMOVE };
        }),
        takeUntil(action$.pipe(filter((action) => isSignOutAction(action) || isUndoFor(payload, action)))),
      ),
    ),
  );

import { createAction, isAnyOf } from "@reduxjs/toolkit";
import { concat, filter, ignoreElements, map, merge, mergeMap, of, race, take, takeUntil, timer } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { signsOut } from "#state/actions/account";
import { appPause } from "#state/actions/app";
import { addUserEvent, removeUserEvent, type SavedEvent } from "#state/actions/events";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny } from "#state/selectors/app";
import { selectScheduleByType } from "#state/selectors/schedule";
import { EVENT_ACTIVITY_ACTIONS, eventActivitiesStatusActions } from "./eventActivities";
import { removalMark } from "./eventIds";

/** The planner removes an event at once and tells the server a moment later. */
export const removeEventSoon = createAction<SavedEvent>("events/removeEventSoon");
export const undoEventRemoval = createAction<SavedEvent>("events/undoEventRemoval");

const { setEventActivityActionFailure, setEventActivityActionSuccess, startEventActivityAction } =
  eventActivitiesStatusActions;
const isAnswer = isAnyOf(setEventActivityActionSuccess, setEventActivityActionFailure);

const idOf = ({ event }: SavedEvent) => event?.id ?? "";

const isBeingRemoved = (state: RootState, entry: SavedEvent) =>
  selectIsWaitingForAny(state, [removalMark(idOf(entry))]);

export const removeEventSoonEpic: AppEpic = (action$, state$) => {
  const signedOut$ = action$.pipe(filter(signsOut));
  /** Those that haven't left yet. */
  const held = new Set<string>();

  const remove = (entry: SavedEvent) => {
    const id = idOf(entry);
    held.add(id);
    const undone$ = action$.pipe(filter((action) => undoEventRemoval.match(action) && idOf(action.payload) === id));
    const answered$ = action$.pipe(
      filter((action) => isAnswer(action) && action.payload.id === id),
      take(1),
      ignoreElements(),
    );
    return concat(
      of(
        startWaitingFor(removalMark(id)),
        startEventActivityAction({ id, eventAction: EVENT_ACTIVITY_ACTIONS.REMOVE }),
        setEventActivityActionSuccess({ id }),
      ),
      // A phone may end an app that has been left.
      race(timer(TIME_CONSTANTS.TWO_SECONDS_MS), action$.pipe(filter(appPause.match), take(1))).pipe(
        takeUntil(undone$),
        mergeMap(() => {
          held.delete(id);
          return merge(answered$, of(removeUserEvent(entry)));
        }),
        takeUntil(signedOut$),
      ),
      of(doneWaitingFor(removalMark(id))),
    );
  };
  const removals$ = action$.pipe(
    filter(removeEventSoon.match),
    filter(({ payload }) => !isBeingRemoved(state$.value, payload)),
    mergeMap(({ payload }) => remove(payload)),
  );

  // What has left already is added again, once the server has answered to the removal.
  const additions$ = action$.pipe(
    filter(undoEventRemoval.match),
    filter(({ payload }) => !held.delete(idOf(payload))),
    mergeMap(({ payload }) =>
      state$.pipe(
        filter((state) => !isBeingRemoved(state, payload)),
        take(1),
        filter((state) => !selectScheduleByType(state).EVENT.some(({ event }) => event?.id === idOf(payload))),
        map(() => addUserEvent({ event: payload.event, force: true })),
        takeUntil(signedOut$),
      ),
    ),
  );
  return merge(additions$, removals$);
};

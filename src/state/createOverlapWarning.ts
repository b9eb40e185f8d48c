import type { Action } from "@reduxjs/toolkit";
import { appMessages } from "#brand/messages/appMessages";
import { dailyPlannerActions } from "./actions/events";
import { routerPush } from "./actions/router";
import { showWarnToast } from "./actions/toasts";
import type { RootState } from "./RootState";
import { hasScheduleOverlap } from "./rules/hasScheduleOverlap";
import { selectFeatureFlags } from "./selectors/app";
import { selectScheduleByType } from "./selectors/schedule";
import { drawerModalActions } from "./slices/modals";

/**
 * If an excursion that was just booked overlaps with other plans, returns the action that shows a warning. The
 * warning's Undo button opens the booking in the planner, so guests without the planner get no warning.
 */
export function createOverlapWarning(
  state: RootState,
  start: string | undefined,
  departureId: string | number,
  response: unknown,
  bookingId = departureId,
) {
  const schedule = selectScheduleByType(state);
  // The schedule may already contain this excursion: somebody else in the party may have booked it, or the response to
  // this booking was lost.
  const otherExcursions = schedule.SHOREX.filter(({ idTourDprt }) => String(idTourDprt) !== String(departureId));
  const hasScheduleConflict = start && hasScheduleOverlap({ ...schedule, SHOREX: otherExcursions }, start);
  if (!selectFeatureFlags(state).DAILY_PLANNER || !hasScheduleConflict) return undefined;
  const undoActions = [
    dailyPlannerActions.setIdToRemove(bookingId),
    routerPush("/itinerary"),
    drawerModalActions.setModalState(true),
  ];
  const message = appMessages.activityOverlapsWithAnotherActivity.defaultMessage;
  // The action is a thunk. The store accepts thunks, but the types for epics only allow plain actions.
  return showWarnToast({ message, undoData: response, undoActions }) as unknown as Action;
}

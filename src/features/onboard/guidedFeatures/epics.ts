import type { Action } from "@reduxjs/toolkit";
import { DateTime } from "luxon";
import { ofType } from "redux-observable";
import { concat, mergeMap, of, timer } from "rxjs";
import { logEpic } from "#core/loggers";
import { NETWORK_STATES, RATING_PROMPT_STATES } from "#core/states";
import { createContentEpic } from "#net/createContentEpic";
import type { AppEpic } from "#net/EpicDependencies";
import { logoutComplete } from "#state/actions/account";
import { appResume, appStart } from "#state/actions/app";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { getCurrentShipTime } from "#state/getCurrentShipTime";
import type { GuidedFeatureSchedule, RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { selectNextBooking } from "#state/selectors/bookings";
import {
  type GuidedFeatureRecord,
  type GuidedFeatureScheduleRecord,
  guidedFeatureActions,
} from "#state/slices/guidedFeatures";
import { isGuidedFeatureFinished, isGuidedFeatureSchedulable, mapGuidedFeatureDateTime } from "./guidedFeatureTime";

const { activeActions, featureActions, scheduleActions } = guidedFeatureActions;
const { fetchGuidedPages, fetchGuidedPagesSuccess } = featureActions;
const { fetchGuidedFeatureSchedule, fetchGuidedFeatureScheduleSuccess } = scheduleActions;
const { scheduleAllGuidedFeatures, setScheduledFeatureStatus } = scheduleActions;

// A guide is a dialog with one or more pages, e.g. about the ship's Wi-Fi. The content service and most names in the
// code call it a "guided feature". A schedule entry opens a guide at a set time.

const fetchGuidedFeatures = createContentEpic({
  name: "fetchGuidedFeatures",
  triggeringActions: [appResume, appStart, logoutComplete, fetchGuidedPages],
  contentPath: (_action, _state, { anchorSearch }) => anchorSearch({ type: "guidedPages" }),
  waitingIdentifier: fetchGuidedPages.type,
  successActionCreator: ({ results }: { results: GuidedFeatureRecord[] }) => fetchGuidedPagesSuccess(results),
});

const fetchGuidedFeaturesSchedule = createContentEpic({
  name: "fetchGuidedFeaturesSchedule",
  triggeringActions: [appResume, appStart, fetchGuidedPagesSuccess, fetchGuidedFeatureSchedule],
  contentPath: (_action, _state, { anchorSearch }) =>
    anchorSearch({ type: "guidedFeaturesSchedule", query: "data.active:true" }),
  waitingIdentifier: fetchGuidedFeatureSchedule.type,
  successActionCreator: ({ results }: { results: GuidedFeatureScheduleRecord[] }) =>
    fetchGuidedFeatureScheduleSuccess(results),
});

const formatLogLabel = (id: string, { guidedFeature }: GuidedFeatureSchedule) => `[${guidedFeature.name}](${id})`;

/**
 * Returns today's guided features, each with the number of milliseconds until it opens. If `ids` is
 * set, only these schedule entries are included.
 */
function findTodaysFeatures(state: RootState, ids?: readonly string[]) {
  const booking = selectNextBooking(state);
  const isOnShip = selectNetworkState(state) === NETWORK_STATES.SHIP || !!booking?.currentCruise;
  const shipTime = isOnShip ? getCurrentShipTime(state) : null;
  const now = shipTime ?? DateTime.local();
  logEpic("Schedule guided features", now.toISO(), isOnShip);

  return Object.entries(state.app.guidedFeatures.schedule)
    .filter(([id, entry]) => (!ids || ids.includes(id)) && isGuidedFeatureSchedulable(entry, booking))
    .flatMap(([scheduleId, entry]) => {
      const time = mapGuidedFeatureDateTime(entry, booking, now.zone);
      logEpic(formatLogLabel(scheduleId, entry), "Mapped DateTime", time.toISO());
      if (time.toISODate() !== now.toISODate()) return [];
      const delay = Math.max(0, time.toMillis() - now.toMillis());
      logEpic(formatLogLabel(scheduleId, entry), "schedule", delay);
      return [{ scheduleId, delay }];
    });
}

function getOpeningActions(state: RootState, scheduleId: string): Action[] {
  const { schedule, features } = state.app.guidedFeatures;
  const entry = schedule[scheduleId];
  // Since the timer started, the guest may have signed out, or closed the feature after another timer had opened it.
  if (!entry || !features[entry.guidedFeature.id] || isGuidedFeatureFinished(entry)) return [];
  logEpic(formatLogLabel(scheduleId, entry), "Trigger feature");
  return [
    activeActions.guidedFeatureSetActive(entry.guidedFeature.id, scheduleId),
    setScheduledFeatureStatus(scheduleId, RATING_PROMPT_STATES.OPENED),
  ];
}

/** Opens today's guided features at their scheduled time, on top of the current page. */
const scheduleGuidedFeaturesEpic: AppEpic = (action$, state$) => {
  // `app.waiting` contains this name until the first timer ends, but no screen waits for it.
  const waitingFor = scheduleAllGuidedFeatures.type;
  return action$.pipe(
    ofType(appResume.type, appStart.type, fetchGuidedFeatureScheduleSuccess.type, scheduleAllGuidedFeatures.type),
    mergeMap((action) =>
      findTodaysFeatures(state$.value, scheduleAllGuidedFeatures.match(action) ? action.payload : undefined),
    ),
    // Each resume of the app and each loaded schedule starts new timers. The earlier timers keep running, but a guide
    // that the guest has closed doesn't open again.
    mergeMap(({ scheduleId, delay }) =>
      concat(
        of(startWaitingFor(waitingFor), setScheduledFeatureStatus(scheduleId, RATING_PROMPT_STATES.SCHEDULED)),
        timer(delay).pipe(mergeMap(() => [...getOpeningActions(state$.value, scheduleId), doneWaitingFor(waitingFor)])),
      ),
    ),
  );
};

export const epics = [fetchGuidedFeatures, fetchGuidedFeaturesSchedule, scheduleGuidedFeaturesEpic];

import type { Action } from "@reduxjs/toolkit";
import { catchError, concat, defer, EMPTY, filter, map, mergeMap, type Observable, of, takeUntil } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { formActions } from "#forms/formActions";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { mobileJsonHeaders } from "#net/headers";
import { recoverLostResponse } from "#net/recoverLostResponse";
import { isStillOnTriggerPage, rememberTriggerPage } from "#net/triggerPage";
import { isSignOutAction } from "#state/actions/account";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import { selectCheckin } from "#state/selectors/checkin";
import { olciModalActions } from "#state/slices/modals";
import type { CheckinRecord } from "#state/types/checkin";
import { areCheckinChangesSaved } from "./areCheckinChangesSaved";
import { type Checkin, type CheckinRecordBody, selectFullCheckin } from "./record";
import { fetchCheckin, getCheckinPath, omitRequestDetails } from "./requests";

type ResultActionCreator = ((payload: unknown) => Action) & { type: string };

interface SaveOptions<Trigger> {
  name: string;
  trigger: { match(action: Action): action is Trigger & Action };
  success: ResultActionCreator;
  failure: ResultActionCreator;
  /** Returns the name of the form that the save belongs to. Its values are removed only after a successful save. */
  getFormName?: (action: NoInfer<Trigger>) => string | undefined;
  /** Returns the navigation that follows a successful save, if the guest is still on the page. */
  getNextPage?: (action: NoInfer<Trigger>, checkin: Checkin) => Action | undefined;
}

interface SaveDescriptor<Trigger> extends SaveOptions<Trigger> {
  method: "putJson" | "postJson" | "deleteJson";
  /** Returns undefined if there is nothing to save. */
  buildRequest: (action: Trigger, checkin: Checkin, state: RootState) => { path: string; body?: unknown } | undefined;
  /** Whether the server has saved the change although its response was lost. `now` is the server's current check-in. */
  isSaved: (now: Checkin, before: Checkin, action: NoInfer<Trigger>) => boolean;
}

/**
 * Stored records that are outdated, because a successful save has changed them on the server. A refused save doesn't
 * add its record: another phone may have changed it, and the guest must see that change before saving again.
 */
const outdatedRecords = new WeakSet<CheckinRecord>();

/**
 * Returns the check-in that a save is based on. If the stored one is outdated, fetches it again, because a save with
 * the old record would be refused or undo the previous save.
 */
function fetchCheckinIfOutdated(state: RootState, dependencies: EpicDependencies): Observable<Checkin> {
  const storedCheckin = selectFullCheckin(state);
  if (!outdatedRecords.has(selectCheckin(state))) return of(storedCheckin);
  return fetchCheckin(state, dependencies).pipe(
    map((checkin) => checkin ?? storedCheckin),
    catchError(() => of(storedCheckin)),
  );
}

/**
 * Creates the epic for one kind of save. There is no throttle, because an overlay keeps the guest from tapping twice.
 * The save ends with an action of one of the `resultActionTypes`.
 */
export function createSaveEpic<Trigger>({
  name,
  trigger,
  method,
  buildRequest,
  isSaved,
  success,
  failure,
  getFormName,
  getNextPage,
}: SaveDescriptor<Trigger>) {
  const epic: AppEpic = (action$, state$, dependencies) => {
    const runSave = (action: Trigger & Action) => {
      const state = state$.value;
      rememberTriggerPage(action, state);
      return concat(
        of(startWaitingFor(action.type)),
        fetchCheckinIfOutdated(state, dependencies).pipe(
          mergeMap((checkin) => sendSave(action, checkin, state)),
          takeUntil(action$.pipe(filter(isSignOutAction))),
        ),
        of(doneWaitingFor(action.type)),
      );
    };

    /** `state` is the state at the time of the tap. Since then, the selected guest may have changed. */
    const sendSave = (action: Trigger & Action, checkin: Checkin, state: RootState): Observable<Action> => {
      const request = buildRequest(action, checkin, state);
      if (!request) return EMPTY;
      const formName = getFormName?.(action);
      const findSavedCheckin = () =>
        fetchCheckin(state, dependencies).pipe(map((now) => now && isSaved(now, checkin, action) && now));
      return defer(() => dependencies[method](request.path, { headers: mobileJsonHeaders, body: request.body })).pipe(
        recoverLostResponse<unknown>(findSavedCheckin),
        mergeMap((response) => {
          outdatedRecords.add(selectCheckin(state$.value));
          const navigation = isStillOnTriggerPage(action, state$.value) && getNextPage?.(action, checkin);
          if (!navigation) return [success(response)];
          return [success(response), navigation, ...(formName ? [formActions.destroy(formName)] : [])];
        }),
        catchError((error: ApiError) => {
          const errorDetails = omitRequestDetails(error);
          // On another page, the form of this name may already belong to another guest.
          const shownForm = isStillOnTriggerPage(action, state$.value) ? formName : undefined;
          return [
            failure(errorDetails),
            olciModalActions.setModalErrorMessage({ error: error.data, formName: shownForm }),
            ...(shownForm ? [formActions.stopSubmit(shownForm, { _error: errorDetails })] : []),
          ];
        }),
      );
    };

    return action$.pipe(
      filter(trigger.match),
      filter(() => !!selectCheckin(state$.value).bookingNumber),
      mergeMap(runSave),
    );
  };
  Object.defineProperty(epic, "name", { value: name });
  return Object.assign(epic, { resultActionTypes: [success.type, failure.type] });
}

interface RecordSaveDescriptor<Trigger> extends SaveOptions<Trigger> {
  buildBody: (checkin: Checkin, action: NoInfer<Trigger>) => CheckinRecordBody;
}

/** Creates the epic for a save that sends the whole check-in record with one guest's changes. */
export const createRecordSaveEpic = <Trigger>({ buildBody, ...options }: RecordSaveDescriptor<Trigger>) =>
  createSaveEpic<Trigger>({
    ...options,
    method: "putJson",
    buildRequest: (action, checkin, state) => ({
      path: getCheckinPath(checkin.record.bookingNumber, state),
      body: buildBody(checkin, action),
    }),
    isSaved: (now, before, action) => areCheckinChangesSaved(now, before, buildBody(before, action)),
  });

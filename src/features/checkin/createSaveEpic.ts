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
import { findSubmittedForm } from "./selectGuest";

type ResultActionCreator = ((payload: unknown) => Action) & { type: string };

interface SaveOptions<Trigger> {
  name: string;
  trigger: { match(action: Action): action is Trigger & Action };
  success: ResultActionCreator;
  failure: ResultActionCreator;
  /** Returns the name of the submitted form. The form is removed after a successful save. */
  getFormName?: (action: NoInfer<Trigger>) => string | undefined;
  /**
   * Returns the action that opens the next page after a successful save. Only called if the guest is still on the page.
   */
  getNextPage?: (action: NoInfer<Trigger>, checkin: Checkin) => Action | undefined;
}

interface SaveDescriptor<Trigger> extends SaveOptions<Trigger> {
  method: "putJson" | "postJson" | "deleteJson";
  /** Returns undefined if there is nothing to save. */
  buildRequest: (action: Trigger, checkin: Checkin, state: RootState) => { path: string; body?: unknown } | undefined;
  /**
   * Whether the server has saved the change. Called when the response was lost. `now` is the server's current check-in.
   */
  isSaved: (now: Checkin, before: Checkin, action: NoInfer<Trigger>) => boolean;
}

/**
 * Check-in records that are outdated because a successful save has changed them on the server. After a rejected save,
 * the record isn't added. Another device may have changed the check-in, and the guest must see that change before
 * saving again.
 */
const outdatedRecords = new WeakSet<CheckinRecord>();

/**
 * Returns the check-in that a save should be based on. Fetches it again if the stored check-in is outdated. Otherwise,
 * the save would be rejected or undo the previous save.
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
 * Creates an epic that saves one kind of check-in data, e.g. flights. Saves aren't throttled, because a loading overlay
 * prevents double taps. The epic's `resultActionTypes` are the types of the actions that it dispatches when a save
 * succeeds or fails.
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

    /** `state` is the state when the guest submitted the form. Another guest may have been selected since. */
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
          // Remove the form even if the guest has left the page. Otherwise, its values would count as unsaved changes,
          // and later replace newer data from another device.
          const savedForm = navigation ? formName : formName && findSubmittedForm(formName, state, state$.value);
          return [
            success(response),
            ...(navigation ? [navigation] : []),
            ...(savedForm ? [formActions.destroy(savedForm)] : []),
          ];
        }),
        catchError((error: ApiError) => {
          const errorDetails = omitRequestDetails(error);
          // If the guest has left the page, don't show the error in the form. The form with this name may now belong to
          // another guest.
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

/** Creates an epic that saves one guest's changes by sending the whole check-in record. */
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

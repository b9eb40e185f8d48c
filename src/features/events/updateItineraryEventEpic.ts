import {
  catchError,
  concat,
  concatMap,
  defer,
  exhaustMap,
  filter,
  finalize,
  from,
  groupBy,
  map,
  mergeMap,
  type Observable,
  takeUntil,
} from "rxjs";
import { intl } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { AppEpic } from "#net/EpicDependencies";
import { findLostReply } from "#net/findLostReply";
import { shipJsonHeaders } from "#net/headers";
import type { RequestOptions } from "#net/RequestOptions";
import { signsOut } from "#state/actions/account";
import { epicError } from "#state/actions/errors";
import { addEventFailure, removeEventFailure, updateUserEventRemove } from "#state/actions/events";
import { openErrorToastMessage, openSuccessToastMessage } from "#state/actions/toasts";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { selectPrincipal } from "#state/selectors/account";
import { updateUserEvent } from "./actions";
import {
  eventAdded,
  findSavedEvent,
  lookAgain,
  myEventPath,
  myEventsPath,
  REMOVE_EVENT_FROM_ITINERARY,
  type SavedEventReply,
} from "./api";
import { eventActivitiesStatusActions } from "./eventActivities";

const UPDATE = "UPDATE_EVENT_FROM_ITINERARY";
const ADD = "ADD_EVENT_FROM_ITINERARY";

/** What still waits for a network mustn't go out once the guest has signed out. */
const abortable = (request: (options: RequestOptions) => Observable<unknown>) =>
  defer(() => {
    const controller = new AbortController();
    return request({ headers: shipJsonHeaders, controller }).pipe(finalize(() => controller.abort()));
  });

/** Saves an event anew, with the details that the ship has changed: removes it and adds it again. */
export const updateItineraryEventEpic: AppEpic = (action$, state$, dependencies) => {
  const { deleteJson, postJson } = dependencies;
  const signedOut$ = action$.pipe(filter(signsOut));

  const update = (action: ReturnType<typeof updateUserEvent>) => {
    const { eventId: id = "", userEventId } = action;
    const failed = (description: string, error: unknown) => [
      openErrorToastMessage(intl.formatMessage(appMessages.errorUpdatingToMyItinerary)),
      lookAgain(),
      epicError("updateItineraryEventEpic", { action, error, description }),
    ];
    const add$ = abortable((options) =>
      postJson(myEventsPath(state$.value), { ...options, body: { eventId: id } }),
    ).pipe(
      findLostReply<unknown>(() => findSavedEvent(id, state$.value, dependencies)),
      mergeMap((reply) => {
        const toast = openSuccessToastMessage(intl.formatMessage(appMessages.updatedEventForYou));
        return eventAdded(id, reply as SavedEventReply, toast).filter((next) => !!next);
      }),
      catchError((error) => [
        addEventFailure(error),
        ...failed("Failed to add new event when updating itinerary event", error),
        eventActivitiesStatusActions.setEventActivityActionFailure({ id, error }),
      ]),
    );
    const remove$ = abortable((options) => deleteJson(myEventPath(state$.value, userEventId), options)).pipe(
      findLostReply<unknown>(() => findSavedEvent(id, state$.value, dependencies).pipe(map((entry) => !entry))),
      concatMap(() =>
        concat(
          from([updateUserEventRemove(id), doneWaitingFor(REMOVE_EVENT_FROM_ITINERARY), startWaitingFor(ADD)]),
          add$,
        ),
      ),
      catchError((error) => [
        removeEventFailure(error),
        ...failed("Failed to remove existing event when updating itinerary event", error),
      ]),
    );
    return concat(
      from([startWaitingFor(UPDATE), startWaitingFor(REMOVE_EVENT_FROM_ITINERARY)]),
      remove$.pipe(takeUntil(signedOut$)),
      // Also after a failure or a sign-out.
      from([REMOVE_EVENT_FROM_ITINERARY, ADD, UPDATE].map(doneWaitingFor)),
    );
  };
  return action$.pipe(
    filter(updateUserEvent.match),
    filter(() => !!selectPrincipal(state$.value)),
    // Each event by itself, and what is saved anew not once more before it is done.
    groupBy(({ eventId }) => eventId),
    mergeMap((own$) => own$.pipe(exhaustMap(update))),
  );
};

import type { Action } from "@reduxjs/toolkit";
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  from,
  identity,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  retry,
  switchMap,
  take,
  takeUntil,
  tap,
  throwError,
  timeout,
} from "rxjs";
import { logEpic } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { isSignOutAction } from "#state/actions/account";
import { epicError } from "#state/actions/errors";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { selectNetworkState } from "#state/selectors/app";
import type { ActionsToDispatch, ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";
import { describeRequest } from "./createHttpClient";
import { createTriggerRepeater } from "./createTriggerRepeater";
import { createTriggerThrottle, isGuestChange } from "./createTriggerThrottle";
import { isNextPageOpening } from "./displayedPage";
import type { AppEpic } from "./EpicDependencies";
import { getCurrentApiRoot } from "./NetworkApi";
import type { RequestOptions } from "./RequestOptions";
import { recoverLostResponse } from "./recoverLostResponse";
import { rememberTriggerPage } from "./triggerPage";

const { FIVE_SECONDS_MS, THIRTY_SECONDS_MS } = TIME_CONSTANTS;

const getActionType = (trigger: EpicTrigger) => (typeof trigger === "string" ? trigger : trigger.type);

interface ApiCall<T extends EpicTrigger> {
  action: TriggeringAction<T>;
  path: string;
  /** The call's name in `app.waiting`. */
  waitingFor: string;
}

/** Emits the actions that `create` returns. Calls `create` on subscription so that it reads the latest state. */
const emitActions = (create: () => ActionsToDispatch): Observable<Action> =>
  defer(() => {
    const actions = create() ?? [];
    return from("type" in actions ? [actions] : actions.filter((action) => !!action));
  });

/** Creates an epic that sends a request for each triggering action and emits actions for the response. */
export function createApiEpic<const T extends EpicTrigger, Reply>(descriptor: ApiEpicDescriptor<T, Reply>): AppEpic {
  const { name, type: apiType = "getJson", apiPath, apiOptions = {}, options = {}, lostReply } = descriptor;
  const acceptsNoContent = options.acceptsNoContent ?? !apiType.startsWith("get");
  const timeoutMs = ("timeout" in apiOptions && apiOptions.timeout) || THIRTY_SECONDS_MS;

  const isRepeatedWhenOnline = apiType.startsWith("get") && options.triggeredBy !== "guest";
  const triggerTypes = new Set(descriptor.triggeringActions.map(getActionType));
  const cancelTypes = new Set(descriptor.cancellingActions?.map(getActionType));
  const isSignOutCall = triggerTypes.has("logout");
  /** Requests for different changes run side by side. A new request for data replaces the one that is running. */
  const canRunSideBySide = isGuestChange(descriptor);
  const forEachTrigger: typeof switchMap = canRunSideBySide ? mergeMap : switchMap;

  const epic: AppEpic = (action$, state$, dependencies) => {
    const runningCalls = new Set<ApiCall<T>>();

    const ownCancelActions$ = action$.pipe(filter(({ type }) => cancelTypes.has(type)));
    // Cancel requests at the start and at the end of a sign-out. A request sent in between could sign the guest in
    // again. The sign-out request itself isn't cancelled, not even by a second tap on the button.
    const cancelActions$ = action$.pipe(
      filter((action) => cancelTypes.has(action.type) || (isSignOutAction(action) && !isSignOutCall)),
    );

    const getRequestPath = (action: TriggeringAction<T>) =>
      typeof apiPath === "string" ? apiPath : apiPath(action, state$.value, dependencies);

    const triggerThrottle = createTriggerThrottle<T>(descriptor, {
      action$,
      getPath: getRequestPath,
      getNetworkState: () => selectNetworkState(state$.value),
      isNextPageOpening: () => isNextPageOpening(state$.value),
    });

    const triggerRepeater = isRepeatedWhenOnline
      ? createTriggerRepeater<TriggeringAction<T>>(action$, state$, cancelActions$, () => runningCalls.size > 0)
      : undefined;

    const isAllowed = (action: TriggeringAction<T>) => !options.filter || options.filter(action, state$.value);

    const waitUntilReady = (action: TriggeringAction<T>) =>
      state$.pipe(
        filter((state) => !options.delayWhen || options.delayWhen(action, state, dependencies)),
        take(1),
        map(() => action),
        // A sign-out doesn't end the wait, so the call may be made after another guest has signed in. If that would be
        // wrong, `delayWhen` has to check the guest, like in `verifyTokenResetStateEpic`.
        takeUntil(ownCancelActions$),
      );

    const getRequestOptions = ({ action, path }: ApiCall<T>): Observable<RequestOptions> =>
      defer(() => {
        if (typeof apiOptions !== "function") return of(apiOptions);
        const requestOptions = apiOptions(action, state$.value, dependencies);
        return requestOptions instanceof Promise ? requestOptions : of(requestOptions);
      }).pipe(
        // If `apiOptions` fails, the request is still sent, but without its headers and body.
        catchError(() => of({})),
        map((requestOptions) => ({ ...requestOptions, timeout: timeoutMs })),
        // If the options are a promise, the guest may sign out before it resolves. In that case, don't send the
        // request.
        takeUntil(cancelActions$.pipe(tap(() => triggerThrottle.trackRequest("cancelled", path)))),
      );

    /** Emits the response, or nothing if the call is cancelled. */
    const sendRequest = ({ action, path }: ApiCall<T>, requestOptions: RequestOptions) => {
      const controller = new AbortController();
      const cancelled$ = cancelActions$.pipe(
        tap((other) => {
          logEpic("Aborting", other, { path });
          triggerThrottle.trackRequest("cancelled", path);
          controller.abort({ reason: "Epic was cancelled", action: other, path });
        }),
      );
      const stateWhenSent = state$.value;
      return defer(() => dependencies[apiType](path, { ...requestOptions, controller })).pipe(
        retry({ count: options.retries ?? 0, delay: FIVE_SECONDS_MS }),
        timeout(timeoutMs),
        // After a timeout, the phone may still be trying to connect. Abort the request so that it isn't sent later.
        tap({ error: (error) => controller.abort(error) }),
        lostReply
          ? recoverLostResponse<unknown>(() => lostReply(action, state$.value, dependencies, stateWhenSent))
          : identity,
        tap(() => {
          triggerRepeater?.responded();
          triggerThrottle.trackRequest("responded", path);
        }),
        // `takeUntil` comes before the success actions, because one of them may cancel running calls. The others must
        // still be emitted.
        takeUntil(cancelled$),
      );
    };

    /** Sends the request and emits the actions for its success or failure, or none if it is cancelled. */
    const runRequest = (call: ApiCall<T>, requestOptions: RequestOptions) => {
      const { action, path, waitingFor } = call;
      return sendRequest(call, requestOptions).pipe(
        mergeMap((reply) => {
          // The API client returns the number 204 for an empty response. Don't pass it on as the requested data.
          if (reply === 204 && !acceptsNoContent) throw new TypeError("No content");
          return emitActions(() =>
            descriptor.successActionCreator?.(reply as Reply, state$.value, action, dependencies),
          );
        }),
        catchError((error) => {
          // Don't count a 5xx response, because a proxy sends it if the server doesn't respond.
          if (error.status < 500) triggerRepeater?.responded();
          triggerThrottle.trackRequest("failed", path);
          const requestDetails = { ...describeRequest(requestOptions), server: getCurrentApiRoot() };
          // Redact everything in one call. A token found in the action is then also removed from the URL in the error.
          const failure = { action, apiPath: path, apiType, error, requestDetails, waitingOn: waitingFor };
          return concat(
            of(epicError(name, redactCredentials(failure))),
            emitActions(() => descriptor.failureActionCreator?.(error, state$.value, action, dependencies)),
          );
        }),
      );
    };

    const makeApiCall = (action: TriggeringAction<T>) => {
      const path = getRequestPath(action);
      const waitingFor = descriptor.waitingIdentifier ?? action.type;
      const call = { action, path, waitingFor };
      const [replacedCall] = canRunSideBySide ? [] : runningCalls;
      if (replacedCall) {
        runningCalls.delete(replacedCall);
        triggerThrottle.trackRequest("cancelled", replacedCall.path);
      }
      runningCalls.add(call);
      triggerRepeater?.requestStarted(action);
      triggerThrottle.trackRequest("started", path);

      return concat(
        replacedCall && replacedCall.waitingFor !== waitingFor ? of(doneWaitingFor(replacedCall.waitingFor)) : EMPTY,
        getRequestOptions(call).pipe(
          switchMap((requestOptions) =>
            concat(
              of(startWaitingFor(waitingFor)),
              emitActions(() => descriptor.onStartActionCreator?.(action, state$.value, dependencies)),
              runRequest(call, requestOptions),
              emitActions(() => descriptor.onCompleteActionCreator?.(action, state$.value, dependencies)),
            ),
          ),
        ),
        emitActions(() => {
          runningCalls.delete(call);
          const isStillWaiting = [...runningCalls].some((other) => other.waitingFor === waitingFor);
          return isStillWaiting ? null : doneWaitingFor(waitingFor);
        }),
      );
    };

    const trigger$ = action$.pipe(filter((action): action is TriggeringAction<T> => triggerTypes.has(action.type)));
    return merge(trigger$, triggerRepeater?.repeatedTrigger$ ?? EMPTY).pipe(
      tap((action) => {
        triggerRepeater?.triggered(action);
        rememberTriggerPage(action, state$.value);
        descriptor.onStartEffect?.(action, state$.value, dependencies);
      }),
      filter(isAllowed),
      triggerThrottle.dropEarlyTriggers,
      // A trailing throttle delays the last trigger. Check `filter` again, because the guest may have signed out since.
      options.throttle?.trailing ? filter(isAllowed) : identity,
      switchMap(waitUntilReady),
      forEachTrigger(makeApiCall),
      // Clear the waiting flags if one of the descriptor's functions throws. The root epic then restarts this epic.
      catchError((error) =>
        concat(
          [...runningCalls].map(({ waitingFor }) => doneWaitingFor(waitingFor)),
          throwError(() => error),
        ),
      ),
    );
  };
  return Object.defineProperty(epic, "name", { value: name });
}

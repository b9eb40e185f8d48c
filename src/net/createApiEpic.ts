import { type Action, isAnyOf } from "@reduxjs/toolkit";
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
  throttle,
  throwError,
  timeout,
  timer,
} from "rxjs";
import { logEpic } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";
import { NETWORK_STATES } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { clearToken, logout, logoutComplete, logoutSuccess } from "#state/actions/account";
import { voyageChangeReset } from "#state/actions/app";
import { epicError } from "#state/actions/errors";
import { updateNetworkState } from "#state/actions/network";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { selectNetworkState } from "#state/selectors/app";
import type { ActionsToDispatch, ApiEpicDescriptor, EpicTrigger, TriggeringAction } from "./ApiEpicDescriptor";
import type { AppEpic } from "./EpicDependencies";
import { describeRequest, getCurrentApiRoot } from "./NetworkApi";
import type { RequestOptions } from "./RequestOptions";
import { recoverLostResponse } from "./recoverLostResponse";
import { rememberTriggerPage } from "./sentFrom";

const { FIVE_SECONDS_MS, THIRTY_SECONDS_MS, TWO_MINUTES_MS } = TIME_CONSTANTS;

const getActionType = (trigger: EpicTrigger) => (typeof trigger === "string" ? trigger : trigger.type);

const isForcedRequest = ({ force, payload }: { force?: boolean; payload?: unknown }) =>
  force || (payload as { force?: boolean } | undefined)?.force;

/**
 * What was fetched before is gone from the state, so it may be asked for again at once. A sign-out empties the state in
 * two steps, and some things are asked for between them.
 */
const clearsFetchedData = isAnyOf(logoutSuccess, logoutComplete, clearToken, voyageChangeReset);

/** Emits what a descriptor's function gives, which is called only when its turn has come. */
const emitActions = (create: () => ActionsToDispatch): Observable<Action> =>
  defer(() => {
    const actions = create() ?? [];
    return from("type" in actions ? [actions] : actions.filter((action) => !!action));
  });

/** Turns the description of a server call into the epic that makes it. */
export function createApiEpic<const T extends EpicTrigger, Reply>(descriptor: ApiEpicDescriptor<T, Reply>): AppEpic {
  const { name, type = "getJson", apiPath, apiOptions = {}, options = {}, lostReply } = descriptor;
  const { time = FIVE_SECONDS_MS, leading = true, trailing, throttleUrlTime, lastPathOnly } = options.throttle ?? {};
  const acceptsNoContent = options.acceptsNoContent ?? !type.startsWith("get");
  const pathThrottleMs = throttleUrlTime === true ? TWO_MINUTES_MS : throttleUrlTime || 0;
  const timeoutMs = ("timeout" in apiOptions && apiOptions.timeout) || THIRTY_SECONDS_MS;

  const triggerTypes = new Set(descriptor.triggeringActions.map(getActionType));
  const ownCancelTypes = new Set(descriptor.cancellingActions?.map(getActionType));
  const cancelTypes = new Set(ownCancelTypes);
  // Not only at its beginning: what starts while the server hasn't answered to the sign-out would sign the guest in
  // again. The request that a sign-out makes itself must not fall to a second press of the same button.
  if (!triggerTypes.has("logout")) for (const end of [logout, logoutSuccess, clearToken]) cancelTypes.add(end.type);

  const epic: AppEpic = (action$, state$, dependencies) => {
    /** When each path was last asked for or answered. One that failed may be asked for again at once. */
    const lastRequestTimes = new Map<string, number>();
    let runningCall: { path: string; waitingFor: string } | undefined;
    /** Then the next call needn't wait for more than a network. */
    let hasFailedOffline = false;

    const getRequestPath = (action: TriggeringAction<T>) =>
      typeof apiPath === "string" ? apiPath : apiPath(action, state$.value, dependencies);

    const shouldRequest = (action: TriggeringAction<T>) => {
      if (options.filter && !options.filter(action, state$.value)) return false;
      if (!pathThrottleMs || isForcedRequest(action)) return true;
      const lastTime = lastRequestTimes.get(getRequestPath(action)) ?? Number.NEGATIVE_INFINITY;
      // A clock that was set back mustn't lock the path.
      return Math.abs(Date.now() - lastTime) >= (action.delay || pathThrottleMs);
    };

    let pathRequestedInTick: string | undefined;

    /** Several triggers at once ask one time, but a path that is forced isn't answered by another one's reply. */
    const isFirstInTick = (action: TriggeringAction<T>) => {
      const path = getRequestPath(action);
      if (pathRequestedInTick !== undefined && (path === pathRequestedInTick || !isForcedRequest(action))) return false;
      pathRequestedInTick = path;
      setTimeout(() => {
        pathRequestedInTick = undefined;
      });
      return true;
    };

    const waitUntilReady = (action: TriggeringAction<T>) =>
      state$.pipe(
        filter((state) => !options.delayWhen || options.delayWhen(action, state, dependencies)),
        take(1),
        map(() => action),
        takeUntil(action$.pipe(filter((other) => ownCancelTypes.has(other.type)))),
      );

    const cancelActions$ = action$.pipe(filter((other) => cancelTypes.has(other.type)));

    const getRequestOptions = (action: TriggeringAction<T>): Observable<RequestOptions> =>
      defer(() => {
        const given = typeof apiOptions === "function" ? apiOptions(action, state$.value, dependencies) : apiOptions;
        return given instanceof Promise ? given : of(given);
      }).pipe(
        catchError(() => of({})),
        // They may take a while: nothing goes out for a guest who has signed out meanwhile.
        takeUntil(cancelActions$),
      );

    /** Sends the request and emits what its success or failure leads to; nothing when it is cancelled. */
    const request = (action: TriggeringAction<T>, path: string, waitingFor: string, given: RequestOptions) => {
      const controller = new AbortController();
      const requestOptions = { ...given, timeout: timeoutMs, controller };
      const cancelled$ = cancelActions$.pipe(
        tap((other) => {
          logEpic("Aborting", other, { path });
          lastRequestTimes.delete(path);
          controller.abort({ reason: "Epic was cancelled", action: other, path });
        }),
      );
      return defer(() => dependencies[type](path, requestOptions)).pipe(
        retry({ count: options.repeats ?? 0, delay: FIVE_SECONDS_MS }),
        timeout(timeoutMs),
        // What still waits for a network mustn't go out once it counts as failed.
        tap({ error: (error) => controller.abort(error) }),
        lostReply ? recoverLostResponse<unknown>(() => lostReply(action, state$.value, dependencies)) : identity,
        tap(() => lastRequestTimes.set(path, Date.now())),
        // Before the answer's own actions: one of them may end all that runs, and the others still count.
        takeUntil(cancelled$),
        mergeMap((reply) => {
          // The status of an answer without content mustn't pass for what was asked for.
          if (reply === 204 && !acceptsNoContent) throw new TypeError("No content");
          return emitActions(() =>
            descriptor.successActionCreator?.(reply as Reply, state$.value, action, dependencies),
          );
        }),
        catchError((error) => {
          lastRequestTimes.delete(path);
          hasFailedOffline = selectNetworkState(state$.value) === NETWORK_STATES.OFFLINE;
          const requestDetails = { ...describeRequest(requestOptions), server: getCurrentApiRoot() };
          // As one record: a token that the action carries may stand in the address that the error names.
          const failure = { action, apiPath: path, apiType: type, error, requestDetails, waitingOn: waitingFor };
          return concat(
            of(epicError(name, redactCredentials(failure))),
            emitActions(() => descriptor.failureActionCreator?.(error, state$.value, action, dependencies)),
          );
        }),
        tap((emitted) => descriptor.onCompleteEffect?.(emitted, action, state$.value, dependencies)),
      );
    };

    const makeApiCall = (action: TriggeringAction<T>) => {
      const path = getRequestPath(action);
      const waitingFor = descriptor.waitingIdentifier ?? action.type;
      const previousCall = runningCall;
      runningCall = { path, waitingFor };
      hasFailedOffline = false;
      if (lastPathOnly) lastRequestTimes.clear();
      else if (previousCall && previousCall.path !== path) lastRequestTimes.delete(previousCall.path);
      lastRequestTimes.set(path, Date.now());

      const end$ = defer(() => {
        runningCall = undefined;
        return of(doneWaitingFor(waitingFor));
      });
      return concat(
        previousCall && previousCall.waitingFor !== waitingFor ? of(doneWaitingFor(previousCall.waitingFor)) : EMPTY,
        getRequestOptions(action).pipe(
          switchMap((given) =>
            concat(
              of(startWaitingFor(waitingFor)),
              emitActions(() => descriptor.onStartActionCreator?.(action, state$.value, dependencies)),
              request(action, path, waitingFor, given),
              emitActions(() => descriptor.onCompleteActionCreator?.(action, state$.value, dependencies)),
            ),
          ),
        ),
        end$,
      );
    };

    const throttleReset$ = action$.pipe(
      // Another voyage takes away what was fetched. What is sent only now and then isn't due again.
      filter((action) => type.startsWith("get") || time <= FIVE_SECONDS_MS || !voyageChangeReset.match(action)),
      filter((action) => clearsFetchedData(action) || (hasFailedOffline && updateNetworkState.match(action))),
    );
    return action$.pipe(
      tap((action) => {
        if (!clearsFetchedData(action)) return;
        lastRequestTimes.clear();
        pathRequestedInTick = undefined;
      }),
      filter((action): action is TriggeringAction<T> => triggerTypes.has(action.type)),
      tap((action) => {
        rememberTriggerPage(action, state$.value);
        descriptor.onStartEffect?.(action, state$.value, dependencies);
      }),
      filter(shouldRequest),
      pathThrottleMs
        ? filter(isFirstInTick)
        : throttle(() => merge(timer(time), throttleReset$), { leading, trailing }),
      // The last of several comes later; the guest may have signed out by then.
      filter((action) => !trailing || shouldRequest(action)),
      switchMap(waitUntilReady),
      switchMap(makeApiCall),
      // A function of the descriptor threw: the busy mark ends, and the root epic reports the error and starts anew.
      catchError((error) =>
        concat(
          runningCall ? of(doneWaitingFor(runningCall.waitingFor)) : EMPTY,
          throwError(() => error),
        ),
      ),
    );
  };
  return Object.defineProperty(epic, "name", { value: name });
}

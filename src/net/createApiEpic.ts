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
import type { Actions, ApiEpicDescriptor, Trigger, Triggered } from "./ApiEpicDescriptor";
import type { AppEpic } from "./EpicDependencies";
import { findLostReply } from "./findLostReply";
import { currentServer, describeRequest } from "./NetworkApi";
import type { RequestOptions } from "./RequestOptions";
import { rememberPage } from "./sentFrom";

const { FIVE_SECONDS_MS, THIRTY_SECONDS_MS, TWO_MINUTES_MS } = TIME_CONSTANTS;

const typeOf = (trigger: Trigger) => (typeof trigger === "string" ? trigger : trigger.type);

const isForced = ({ force, payload }: { force?: boolean; payload?: unknown }) =>
  force || (payload as { force?: boolean } | undefined)?.force;

/**
 * What was fetched before is gone from the state, so it may be asked for again at once. A sign-out empties the state in
 * two steps, and some things are asked for between them.
 */
const forgetsAnswers = isAnyOf(logoutSuccess, logoutComplete, clearToken, voyageChangeReset);

/** Emits what a descriptor's function gives, which is called only when its turn has come. */
const emit = (create: () => Actions): Observable<Action> =>
  defer(() => {
    const actions = create() ?? [];
    return from("type" in actions ? [actions] : actions.filter((action) => !!action));
  });

/** Turns the description of a server call into the epic that makes it. */
export function createApiEpic<const T extends Trigger, Reply>(descriptor: ApiEpicDescriptor<T, Reply>): AppEpic {
  const { name, type = "getJson", apiPath, apiOptions = {}, options = {}, lostReply } = descriptor;
  const { time = FIVE_SECONDS_MS, leading = true, trailing, throttleUrlTime, lastPathOnly } = options.throttle ?? {};
  const acceptsNoContent = options.acceptsNoContent ?? !type.startsWith("get");
  const pathWindow = throttleUrlTime === true ? TWO_MINUTES_MS : throttleUrlTime || 0;
  const timeLimit = ("timeout" in apiOptions && apiOptions.timeout) || THIRTY_SECONDS_MS;

  const triggers = new Set(descriptor.triggeringActions.map(typeOf));
  const ownCancellers = new Set(descriptor.cancellingActions?.map(typeOf));
  const cancellers = new Set(ownCancellers);
  // Not only at its beginning: what starts while the server hasn't answered to the sign-out would sign the guest in
  // again. The request that a sign-out makes itself must not fall to a second press of the same button.
  if (!triggers.has("logout")) for (const end of [logout, logoutSuccess, clearToken]) cancellers.add(end.type);

  const epic: AppEpic = (action$, state$, dependencies) => {
    /** When each path was last asked for or answered. One that failed may be asked for again at once. */
    const pathTimes = new Map<string, number>();
    let running: { path: string; waitingFor: string } | undefined;
    /** Then the next call needn't wait for more than a network. */
    let hasFailedOffline = false;

    const pathFor = (action: Triggered<T>) =>
      typeof apiPath === "string" ? apiPath : apiPath(action, state$.value, dependencies);

    const isAdmitted = (action: Triggered<T>) => {
      if (options.filter && !options.filter(action, state$.value)) return false;
      if (!pathWindow || isForced(action)) return true;
      const lastTime = pathTimes.get(pathFor(action)) ?? Number.NEGATIVE_INFINITY;
      // A clock that was set back mustn't lock the path.
      return Math.abs(Date.now() - lastTime) >= (action.delay || pathWindow);
    };

    let pathOfTurn: string | undefined;

    /** Several triggers at once ask one time, but a path that is forced isn't answered by another one's reply. */
    const isFirstOfTurn = (action: Triggered<T>) => {
      const path = pathFor(action);
      if (pathOfTurn !== undefined && (path === pathOfTurn || !isForced(action))) return false;
      pathOfTurn = path;
      setTimeout(() => {
        pathOfTurn = undefined;
      });
      return true;
    };

    const untilReady = (action: Triggered<T>) =>
      state$.pipe(
        filter((state) => !options.delayWhen || options.delayWhen(action, state, dependencies)),
        take(1),
        map(() => action),
        takeUntil(action$.pipe(filter((other) => ownCancellers.has(other.type)))),
      );

    const cancels$ = action$.pipe(filter((other) => cancellers.has(other.type)));

    const optionsFor = (action: Triggered<T>): Observable<RequestOptions> =>
      defer(() => {
        const given = typeof apiOptions === "function" ? apiOptions(action, state$.value, dependencies) : apiOptions;
        return given instanceof Promise ? given : of(given);
      }).pipe(
        catchError(() => of({})),
        // They may take a while: nothing goes out for a guest who has signed out meanwhile.
        takeUntil(cancels$),
      );

    /** Sends the request and emits what its success or failure leads to; nothing when it is cancelled. */
    const request = (action: Triggered<T>, path: string, waitingFor: string, given: RequestOptions) => {
      const controller = new AbortController();
      const requestOptions = { ...given, timeout: timeLimit, controller };
      const cancelled$ = cancels$.pipe(
        tap((other) => {
          logEpic("Aborting", other, { path });
          pathTimes.delete(path);
          controller.abort({ reason: "Epic was cancelled", action: other, path });
        }),
      );
      return defer(() => dependencies[type](path, requestOptions)).pipe(
        retry({ count: options.repeats ?? 0, delay: FIVE_SECONDS_MS }),
        timeout(timeLimit),
        // What still waits for a network mustn't go out once it counts as failed.
        tap({ error: (error) => controller.abort(error) }),
        lostReply ? findLostReply<unknown>(() => lostReply(action, state$.value, dependencies)) : identity,
        tap(() => pathTimes.set(path, Date.now())),
        // Before the answer's own actions: one of them may end all that runs, and the others still count.
        takeUntil(cancelled$),
        mergeMap((reply) => {
          // The status of an answer without content mustn't pass for what was asked for.
          if (reply === 204 && !acceptsNoContent) throw new TypeError("No content");
          return emit(() => descriptor.successActionCreator?.(reply as Reply, state$.value, action, dependencies));
        }),
        catchError((error) => {
          pathTimes.delete(path);
          hasFailedOffline = selectNetworkState(state$.value) === NETWORK_STATES.OFFLINE;
          const requestDetails = { ...describeRequest(requestOptions), server: currentServer() };
          // As one record: a token that the action carries may stand in the address that the error names.
          const failure = { action, apiPath: path, apiType: type, error, requestDetails, waitingOn: waitingFor };
          return concat(
            of(epicError(name, redactCredentials(failure))),
            emit(() => descriptor.failureActionCreator?.(error, state$.value, action, dependencies)),
          );
        }),
        tap((emitted) => descriptor.onCompleteEffect?.(emitted, action, state$.value, dependencies)),
      );
    };

    const call = (action: Triggered<T>) => {
      const path = pathFor(action);
      const waitingFor = descriptor.waitingIdentifier ?? action.type;
      const replaced = running;
      running = { path, waitingFor };
      hasFailedOffline = false;
      if (lastPathOnly) pathTimes.clear();
      else if (replaced && replaced.path !== path) pathTimes.delete(replaced.path);
      pathTimes.set(path, Date.now());

      const end$ = defer(() => {
        running = undefined;
        return of(doneWaitingFor(waitingFor));
      });
      return concat(
        replaced && replaced.waitingFor !== waitingFor ? of(doneWaitingFor(replaced.waitingFor)) : EMPTY,
        optionsFor(action).pipe(
          switchMap((given) =>
            concat(
              of(startWaitingFor(waitingFor)),
              emit(() => descriptor.onStartActionCreator?.(action, state$.value, dependencies)),
              request(action, path, waitingFor, given),
              emit(() => descriptor.onCompleteActionCreator?.(action, state$.value, dependencies)),
            ),
          ),
        ),
        end$,
      );
    };

    const isOver$ = action$.pipe(
      // Another voyage takes away what was fetched. What is sent only now and then isn't due again.
      filter((action) => type.startsWith("get") || time <= FIVE_SECONDS_MS || !voyageChangeReset.match(action)),
      filter((action) => forgetsAnswers(action) || (hasFailedOffline && updateNetworkState.match(action))),
    );
    return action$.pipe(
      tap((action) => {
        if (!forgetsAnswers(action)) return;
        pathTimes.clear();
        pathOfTurn = undefined;
      }),
      filter((action): action is Triggered<T> => triggers.has(action.type)),
      tap((action) => {
        rememberPage(action, state$.value);
        descriptor.onStartEffect?.(action, state$.value, dependencies);
      }),
      filter(isAdmitted),
      pathWindow ? filter(isFirstOfTurn) : throttle(() => merge(timer(time), isOver$), { leading, trailing }),
      // The last of several comes later; the guest may have signed out by then.
      filter((action) => !trailing || isAdmitted(action)),
      switchMap(untilReady),
      switchMap(call),
      // A function of the descriptor threw: the busy mark ends, and the root epic reports the error and starts anew.
      catchError((error) =>
        concat(
          running ? of(doneWaitingFor(running.waitingFor)) : EMPTY,
          throwError(() => error),
        ),
      ),
    );
  };
  return Object.defineProperty(epic, "name", { value: name });
}

import type { Action } from "@reduxjs/toolkit";
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  from,
  isObservable,
  map,
  mergeMap,
  type Observable,
  of,
  switchMap,
  take,
  takeUntil,
  tap,
  throttleTime,
  throwError,
  timeout,
} from "rxjs";
import type { ApiError } from "#core/ApiError";
import { logEpic } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { epicError } from "#state/actions/errors";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import type { RootState } from "#state/RootState";
import type { AppEpic, EpicDependencies, Requests } from "./EpicDependencies";
import { currentServer, describeRequest } from "./NetworkApi";
import type { RequestOptions } from "./RequestOptions";

/** An action creator that carries its type, or the bare type. */
export type Trigger = string | (((...args: never[]) => Action) & { type: string });
/** What a descriptor's functions get: the trigger's own action, which may overrule the window of its path. */
export type Triggered<T> = (T extends (...args: never[]) => infer Created ? Created : { type: T & string }) & {
  /** Asks again even if the path was asked for a moment ago. May stand in the `payload` too. */
  force?: boolean;
  /** Milliseconds that replace the window. */
  delay?: number;
};
/** One action, a list whose empty entries are skipped, or nothing. */
export type Actions = Action | readonly (Action | false | null | undefined | "")[] | null | undefined;
type Call<T> = [action: Triggered<T>, state: RootState, dependencies: EpicDependencies];
type Ended<T> = [state: RootState, action: Triggered<T>, dependencies: EpicDependencies];

/**
 * A call to a server, from the actions that start it to those that it leads to.
 *
 * The reply's type stands on the parameter of `successActionCreator`. Its actions must not contain a trigger of the
 * same call: the new call would replace this one before the rest of the list is out.
 */
export interface ApiEpicDescriptor<T extends Trigger, Reply> {
  /** Names the call in error reports. */
  name: string;
  triggeringActions: readonly T[];
  /** How the request is sent; "getJson" unless given. */
  type?: keyof Requests;
  apiPath: string | ((...call: Call<T>) => string);
  /** A function may also promise the options; its `timeout` doesn't count. */
  apiOptions?:
    | RequestOptions
    | ((...call: Call<T>) => RequestOptions | Promise<RequestOptions> | Observable<RequestOptions>);
  /** Break off a running request, as a sign-out always does. */
  cancellingActions?: readonly Trigger[];
  options?: {
    /** Drops the action when false. */
    filter?: (action: Triggered<T>, state: RootState) => boolean;
    /**
     * Of several triggers within `time` (5 s) the first starts a call. With `throttleUrlTime` the time counts for each
     * path by itself, from its last request or answer: true for two minutes, else milliseconds.
     */
    throttle?: { time?: number; leading?: boolean; trailing?: boolean; throttleUrlTime?: boolean | number };
    /** Holds the action until this is true. */
    delayWhen?: (...call: Call<T>) => boolean;
  };
  /** The name in `app.waiting` while the call runs; the trigger's type unless given. */
  waitingIdentifier?: string;
  /** Runs for every trigger, also for those that are dropped. */
  onStartEffect?: (...call: Call<T>) => void;
  onStartActionCreator?: (...call: Call<T>) => Actions;
  successActionCreator?: (reply: Reply, ...ended: Ended<T>) => Actions;
  failureActionCreator?: (error: ApiError, ...ended: Ended<T>) => Actions;
  /** Runs for every action that success or failure emits. */
  onCompleteEffect?: (emitted: Action, ...call: Call<T>) => void;
  onCompleteActionCreator?: (...call: Call<T>) => Actions;
}

const typeOf = (trigger: Trigger) => (typeof trigger === "string" ? trigger : trigger.type);

/** Turns the description of a server call into the epic that makes it. */
export function createApiEpic<const T extends Trigger, Reply>(descriptor: ApiEpicDescriptor<T, Reply>): AppEpic {
  const { name, type = "getJson", apiPath, apiOptions = {}, options = {} } = descriptor;
  const { time = TIME_CONSTANTS.FIVE_SECONDS_MS, leading = true, trailing, throttleUrlTime } = options.throttle ?? {};
  const urlWindow = throttleUrlTime === true ? TIME_CONSTANTS.TWO_MINUTES_MS : throttleUrlTime || 0;
  const timeLimit = ("timeout" in apiOptions && apiOptions.timeout) || TIME_CONSTANTS.THIRTY_SECONDS_MS;

  const triggers = new Set(descriptor.triggeringActions.map(typeOf));
  const cancellers = new Set(descriptor.cancellingActions?.map(typeOf));
  // The request that a sign-out makes must not fall to a second press of the same button.
  if (!triggers.has("logout")) cancellers.add("logout");

  const epic: AppEpic = (action$, state$, dependencies) => {
    /** When each path was last asked for or answered. One that failed may be asked for again at once. */
    const requestTimes = new Map<string, number>();
    const noteTime = (path: string) => urlWindow && requestTimes.set(path, Date.now());
    let running: { path: string; waitingFor: string } | undefined;

    const pathFor = (action: Triggered<T>) =>
      typeof apiPath === "string" ? apiPath : apiPath(action, state$.value, dependencies);

    const emit = (create: () => Actions): Observable<Action> =>
      defer(() => {
        const actions = create() ?? [];
        return from("type" in actions ? [actions] : actions.filter((action) => !!action));
      });

    const isAdmitted = (action: Triggered<T>) => {
      if (options.filter && !options.filter(action, state$.value)) return false;
      if (!urlWindow || isForced(action)) return true;
      const lastTime = requestTimes.get(pathFor(action));
      return lastTime === undefined || Date.now() - lastTime >= (action.delay || urlWindow);
    };

    const untilReady = (action: Triggered<T>) =>
      state$.pipe(
        filter((state) => !options.delayWhen || options.delayWhen(action, state, dependencies)),
        take(1),
        map(() => action),
      );

    const optionsFor = (action: Triggered<T>): Observable<RequestOptions> => {
      if (typeof apiOptions !== "function") return of(apiOptions);
      return defer(() => {
        const given = apiOptions(action, state$.value, dependencies);
        return given instanceof Promise || isObservable(given) ? given : of(given);
      }).pipe(catchError(() => of({})));
    };

    const request = (action: Triggered<T>, path: string, waitingFor: string, given: RequestOptions) => {
      const controller = new AbortController();
      const requestOptions = { ...given, timeout: timeLimit, controller };
      const cancelled$ = action$.pipe(
        filter((other) => cancellers.has(other.type)),
        tap((other) => {
          logEpic("Aborting", other, { path });
          requestTimes.delete(path);
          controller.abort({ reason: "Epic was cancelled", action: other, path });
        }),
      );
      return defer(() => dependencies[type](path, requestOptions)).pipe(
        timeout(timeLimit),
        tap(() => noteTime(path)),
        mergeMap((reply) =>
          emit(() => descriptor.successActionCreator?.(reply as Reply, state$.value, action, dependencies)),
        ),
        catchError((error) => {
          requestTimes.delete(path);
          const requestDetails = { ...describeRequest(requestOptions), server: currentServer() };
          // As one record: a token that the action carries may stand in the address that the error names.
          const failure = { action, apiPath: path, apiType: type, error, requestDetails, waitingOn: waitingFor };
          return concat(
            of(epicError(name, redactCredentials(failure))),
            emit(() => descriptor.failureActionCreator?.(error, state$.value, action, dependencies)),
          );
        }),
        takeUntil(cancelled$),
        tap((emitted) => descriptor.onCompleteEffect?.(emitted, action, state$.value, dependencies)),
      );
    };

    const call = (action: Triggered<T>) => {
      const path = pathFor(action);
      const waitingFor = descriptor.waitingIdentifier ?? action.type;
      const replaced = running;
      running = { path, waitingFor };
      if (replaced && replaced.path !== path) requestTimes.delete(replaced.path);
      noteTime(path);
      return concat(
        replaced && replaced.waitingFor !== waitingFor ? of(doneWaitingFor(replaced.waitingFor)) : EMPTY,
        optionsFor(action).pipe(
          switchMap((given) =>
            concat(
              of(startWaitingFor(waitingFor)),
              emit(() => descriptor.onStartActionCreator?.(action, state$.value, dependencies)),
              request(action, path, waitingFor, given),
              emit(() => descriptor.onCompleteActionCreator?.(action, state$.value, dependencies)),
              defer(() => {
                running = undefined;
                return of(doneWaitingFor(waitingFor));
              }),
            ),
          ),
        ),
      );
    };

    return action$.pipe(
      filter((action): action is Triggered<T> => triggers.has(action.type)),
      tap((action) => descriptor.onStartEffect?.(action, state$.value, dependencies)),
      filter(isAdmitted),
      urlWindow ? throttleTime(0) : throttleTime(time, undefined, { leading, trailing }),
      mergeMap(untilReady),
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

const isForced = (action: { force?: boolean; payload?: unknown }) =>
  action.force || (action.payload as { force?: boolean } | undefined)?.force;

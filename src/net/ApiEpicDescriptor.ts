import type { Action } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import type { RootState } from "#state/RootState";
import type { EpicDependencies, RequestMethods } from "./EpicDependencies";
import type { RequestOptions } from "./RequestOptions";
import type { RecoveredResponse } from "./recoverLostResponse";

/** Action creator with a `type`, or the type itself. */
export type EpicTrigger = string | (((...args: never[]) => Action) & { type: string });
/**
 * Action that triggered the call, as passed to the descriptor's functions. Its `force` and `delay` override the
 * throttle.
 */
export type TriggeringAction<T> = (T extends (...args: never[]) => infer Created ? Created : { type: T & string }) & {
  /** Sends the request even if the path was requested a moment ago. May also be in the `payload`. */
  force?: boolean;
  /** Throttle time in milliseconds for this action only. */
  delay?: number;
};
/** One action, a list of actions, or nothing. Falsy entries in the list are skipped. */
export type ActionsToDispatch = Action | readonly (Action | false | null | undefined | "")[] | null | undefined;
type RequestCallbackArguments<T> = [action: TriggeringAction<T>, state: RootState, dependencies: EpicDependencies];
/** Arguments that follow the reply or the error. Here, the state comes before the action. */
type ResultCallbackArguments<T> = [state: RootState, action: TriggeringAction<T>, dependencies: EpicDependencies];

/**
 * Describes a call to a server: the actions that trigger it, the request, and the actions that follow.
 *
 * A request that changes data is sent immediately. The app only ignores a trigger while a request to the same path is
 * running, and for a second after it succeeded, or until the next page has appeared, so that a double tap doesn't make
 * the change twice. Requests to other paths run side by side. To allow several requests to the same path, use
 * `runEpicPerKey`.
 *
 * All other calls are throttled (`options.throttle`): requests for data, and changes that the app sends by itself, whose
 * descriptors set a `throttle`. If a new call starts while another is running, the older call's response is ignored.
 *
 * For calls to the content service, use `createContentEpic`. If the action `refresh` triggers a call,
 * `selectIsWaitingForAny(state, [refresh.type])` returns whether the call is running, and `refresh({ force: true })`
 * bypasses the throttle. `isStillOnTriggerPage` checks whether the guest is still on the page that dispatched the
 * action.
 *
 * Declare the reply's type on the parameter of `successActionCreator`. This function must not return an action that
 * triggers the same call. Otherwise, the new call would cancel this one before its remaining actions are emitted.
 */
export interface ApiEpicDescriptor<T extends EpicTrigger, Reply> {
  /** Name of the call in error reports. */
  name: string;
  triggeringActions: readonly T[];
  /** Name of the function that sends the request. Defaults to "getJson". */
  type?: keyof RequestMethods;
  apiPath: string | ((...call: RequestCallbackArguments<T>) => string);
  /**
   * Request options, or a function that returns them directly or as a promise. A `timeout` from a function is ignored.
   */
  apiOptions?: RequestOptions | ((...call: RequestCallbackArguments<T>) => RequestOptions | Promise<RequestOptions>);
  /** Actions that cancel a running request. A sign-out always cancels it. */
  cancellingActions?: readonly EpicTrigger[];
  options?: {
    /** Ignores the triggering action if this returns false. */
    filter?: (action: TriggeringAction<T>, state: RootState) => boolean;
    /**
     * Limits how often the triggers can start a call. By default, only the first trigger in 5 seconds starts a request
     * for data. If the guest triggers it with a tap, set `time` to 0: no tap is then ignored, and the newest one counts.
     */
    throttle?: {
      /**
       * Duration in milliseconds, for all paths together. Defaults to 5000. For GET requests, the throttle also ends
       * when the app changes from the cloud's servers to the ship's.
       */
      time?: number;
      /** Whether the first trigger starts a call. Defaults to true. */
      leading?: boolean;
      /** Whether the last trigger starts a call when the time is over. Defaults to false. */
      trailing?: boolean;
      /**
       * Replaces the three options above. Throttles each path separately, from its last request or response. Set it to
       * true for two minutes, or to a number of milliseconds.
       */
      throttleUrlTime?: boolean | number;
      /**
       * Only with `throttleUrlTime`: whether a request for another path ends the throttle, because its response
       * replaces the previous one in the state.
       */
      lastPathOnly?: boolean;
    };
    /**
     * The call waits until this returns true, not while it returns true. If several calls are waiting, only the newest
     * one is made.
     */
    delayWhen?: (...call: RequestCallbackArguments<T>) => boolean;
    /**
     * By default, a GET request that got no response or a 5xx response is sent again when the app is online again, if the
     * guest is still on the page. Set this to false if the request follows a tap, because the guest has already been told
     * that it failed.
     */
    repeatsWhenOnline?: false;
    /** How many times a failed request is retried, at intervals of 5 s, before the call fails. */
    repeats?: number;
    /** Whether an empty response is a success. Defaults to false for GET requests, and to true for all others. */
    acceptsNoContent?: boolean;
  };
  /** The call's name in `app.waiting` while it is running. Defaults to the trigger's type. */
  waitingIdentifier?: string;
  /** Called for every trigger, even if the throttle or `filter` ignores it. */
  onStartEffect?: (...call: RequestCallbackArguments<T>) => void;
  onStartActionCreator?: (...call: RequestCallbackArguments<T>) => ActionsToDispatch;
  /**
   * Called when the response to a change is lost. Checks whether the server has made the change. Emits a replacement
   * for the lost response, or a falsy value if the change wasn't made. `stateWhenSent` is the state before the change,
   * for comparison. See `recoverLostResponse`.
   *
   * If the check fails too, the guest sees an error, and the next tap sends the request again. For payments and onboard
   * orders, this could create duplicates. `purchasesInDoubt.ts` and `preventDuplicateOrders.ts` therefore remember
   * unconfirmed payments and orders, even after a restart, and check them before sending them again.
   */
  lostReply?: (
    ...call: [...RequestCallbackArguments<T>, stateWhenSent: RootState]
  ) => RecoveredResponse<NoInfer<Reply>>;
  successActionCreator?: (reply: Reply, ...ended: ResultCallbackArguments<T>) => ActionsToDispatch;
  failureActionCreator?: (error: ApiError, ...ended: ResultCallbackArguments<T>) => ActionsToDispatch;
  /** Called for every action that the call emits after it succeeds or fails. */
  onCompleteEffect?: (emitted: Action, ...call: RequestCallbackArguments<T>) => void;
  /** Creates the call's last actions, whether it succeeded, failed or was cancelled. */
  onCompleteActionCreator?: (...call: RequestCallbackArguments<T>) => ActionsToDispatch;
}

import type { Action } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import type { RootState } from "#state/RootState";
import type { EpicDependencies, RequestMethods } from "./EpicDependencies";
import type { RequestOptions } from "./RequestOptions";
import type { RecoveredResponse } from "./recoverLostResponse";

/** Action creator with a `type`, or the type itself. */
export type EpicTrigger = string | (((...args: never[]) => Action) & { type: string });
/** Action that triggered the call, as passed to the descriptor's functions. */
export type TriggeringAction<T> = (T extends (...args: never[]) => infer Created ? Created : { type: T & string }) & {
  /**
   * Sends the request even if the protection against double taps or `throttleUrlTime` would ignore the trigger. Has no
   * effect on `throttle.time`. May also be in the `payload`.
   */
  force?: boolean;
};
/** One action, a list of actions, or nothing. Falsy entries in the list are skipped. */
export type ActionsToDispatch = Action | readonly (Action | false | null | undefined | "")[] | null | undefined;
type RequestCallbackArguments<T> = [action: TriggeringAction<T>, state: RootState, dependencies: EpicDependencies];
/** Arguments that follow the reply or the error. Here, the state comes before the action. */
type ResultCallbackArguments<T> = [state: RootState, action: TriggeringAction<T>, dependencies: EpicDependencies];

/**
 * Describes a call to a server: the actions that trigger it, the request, and the actions that follow.
 *
 * There are three kinds of calls:
 *
 * - **The guest changes something**, e.g. pays or books. This is the default for POST, PUT and DELETE. The request is
 *   sent immediately. To prevent a double tap from making the change twice, further triggers for the same path are
 *   ignored, even if they contain other data. This applies while the request is running and for a second after it
 *   succeeded. If the app then opens another page, it applies until that page has appeared. Requests to other paths run
 *   side by side. To send several requests to the same path, use `runEpicPerKey`.
 * - **The guest requests data**, e.g. searches. Set `triggeredBy: "guest"` for such a GET request. It is sent
 *   immediately and replaces the running request, whose response is then ignored.
 * - **The app sends a request**, e.g. when a page opens. This is the default for GET. For POST, PUT and DELETE, set
 *   `triggeredBy: "app"`. The triggers are throttled (`options.throttle`), and a new request replaces the running one.
 *   If a GET request gets no response or a 5xx response, its last trigger is repeated the next time that the app
 *   connects to the ship or the cloud, if the guest is still on the same page. The triggers `appStart` and `appResume`
 *   aren't repeated.
 *
 * Offline, a request fails immediately. After a sign-out or one of the `cancellingActions`, the app ignores the
 * responses to running requests. The server may still carry them out.
 *
 * For calls to the content service, use `createContentEpic`. If the action `refresh` triggers a call,
 * `selectIsWaitingForAny(state, [refresh.type])` returns whether the call is running. `isStillOnTriggerPage` checks
 * whether the guest is still on the page that dispatched the action.
 *
 * Declare the reply's type on the parameter of `successActionCreator`.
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
  /** Actions that cancel a running request, in addition to a sign-out. */
  cancellingActions?: readonly EpicTrigger[];
  options?: {
    /** Ignores the triggering action if this returns false. */
    filter?: (action: TriggeringAction<T>, state: RootState) => boolean;
    /**
     * Whether a tap by the guest triggers the call, or the app itself. Decides what happens to repeated triggers, as
     * explained above. Defaults to "app" for GET requests, and to "guest" for all others.
     */
    triggeredBy?: "guest" | "app";
    /** Limits how often a request is sent. Has no effect on POST, PUT and DELETE requests by the guest. */
    throttle?: {
      /**
       * Duration in milliseconds. Only the first trigger within this time sends a request, even if the others have
       * different paths. Defaults to 5000, or to 0 for a GET request by the guest. With 0, only triggers in the same
       * tick are combined. For GET requests, the throttle also ends when the app changes from the cloud's servers to
       * the ship's.
       */
      time?: number;
      /** Whether the last trigger that was ignored during this time sends a request at the end. */
      trailing?: boolean;
      /**
       * Replaces the two options above. Throttles each path separately, from its last request or response. Takes a
       * duration in milliseconds, or true for two minutes.
       */
      throttleUrlTime?: true | number;
      /**
       * Only with `throttleUrlTime`: whether a request for another path ends the throttle, because its response
       * replaces the previous one in the state.
       */
      lastPathOnly?: boolean;
    };
    /**
     * The call waits until this returns true, not while it returns true. If several calls are waiting, only the newest
     * one is made. A sign-out doesn't end the wait.
     */
    delayWhen?: (...call: RequestCallbackArguments<T>) => boolean;
    /** How many times a failed request is retried, at intervals of 5 s, within the timeout of the call. */
    retries?: number;
    /**
     * Whether a response without content is a success, i.e. with the status 204 or the body `null`. Defaults to false
     * for GET requests, and to true for all others. If a request for JSON gets an empty body with another status, it
     * fails.
     */
    acceptsNoContent?: boolean;
  };
  /**
   * The call's name in `app.waiting` while it is running. Defaults to the trigger's type. If calls share a name, the
   * first one to end removes it.
   */
  waitingIdentifier?: string;
  /** Called for every trigger, even if the throttle or `filter` ignores it. */
  onStartEffect?: (...call: RequestCallbackArguments<T>) => void;
  onStartActionCreator?: (...call: RequestCallbackArguments<T>) => ActionsToDispatch;
  /**
   * Called when the response to a change is lost. Checks whether the server has made the change. Emits a replacement
   * for the lost response, or a falsy value if the change wasn't made. `stateWhenSent` is the state before the change,
   * for comparison. See `recoverLostResponse`.
   *
   * If the check fails too, the guest sees an error, and the next tap sends the request again. This mustn't happen with
   * payments and onboard orders, so `purchasesInDoubt.ts` and `preventDuplicateOrders.ts` remember those that are
   * unconfirmed, even after a restart.
   */
  lostReply?: (
    ...call: [...RequestCallbackArguments<T>, stateWhenSent: RootState]
  ) => RecoveredResponse<NoInfer<Reply>>;
  /**
   * Creates the actions that follow a response. None of them may trigger the same call. Otherwise, the new request
   * would replace this one before its remaining actions are emitted.
   */
  successActionCreator?: (reply: Reply, ...ended: ResultCallbackArguments<T>) => ActionsToDispatch;
  failureActionCreator?: (error: ApiError, ...ended: ResultCallbackArguments<T>) => ActionsToDispatch;
  /** Creates the call's last actions, whether it succeeded, failed or was cancelled. Not called if it was replaced. */
  onCompleteActionCreator?: (...call: RequestCallbackArguments<T>) => ActionsToDispatch;
}

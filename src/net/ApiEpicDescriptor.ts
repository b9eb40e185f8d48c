import type { Action } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import type { RootState } from "#state/RootState";
import type { EpicDependencies, RequestMethods } from "./EpicDependencies";
import type { RequestOptions } from "./RequestOptions";
import type { RecoveredResponse } from "./recoverLostResponse";

/** An action creator that carries its type, or the bare type. */
export type EpicTrigger = string | (((...args: never[]) => Action) & { type: string });
/** What a descriptor's functions get: the trigger's own action, which may overrule the window of its path. */
export type TriggeringAction<T> = (T extends (...args: never[]) => infer Created ? Created : { type: T & string }) & {
  /** Asks again even if the path was asked for a moment ago. May stand in the `payload` too. */
  force?: boolean;
  /** Milliseconds that replace the window. */
  delay?: number;
};
/** One action, a list whose empty entries are skipped, or nothing. */
export type ActionsToDispatch = Action | readonly (Action | false | null | undefined | "")[] | null | undefined;
type RequestCallbackArguments<T> = [action: TriggeringAction<T>, state: RootState, dependencies: EpicDependencies];
type ResultCallbackArguments<T> = [state: RootState, action: TriggeringAction<T>, dependencies: EpicDependencies];

/**
 * A call to a server, from the actions that start it to those that it leads to. A newer call takes the place of one
 * that still runs, whose answer no longer counts.
 *
 * A call to the content service is described to `createContentEpic`. A screen learns that a call runs from
 * `selectIsWaitingForAny(state, [refresh.type])`; `refresh({ force: true })` asks again within the window too.
 * `isStillOnTriggerPage` says whether the guest hasn't left the page that sent the trigger.
 *
 * The reply's type stands on the parameter of `successActionCreator`. Its actions must not contain a trigger of the
 * same call: the new call would replace this one before the rest of the list is out.
 */
export interface ApiEpicDescriptor<T extends EpicTrigger, Reply> {
  /** Names the call in error reports. */
  name: string;
  triggeringActions: readonly T[];
  /** How the request is sent; "getJson" unless given. */
  type?: keyof RequestMethods;
  apiPath: string | ((...call: RequestCallbackArguments<T>) => string);
  /** A function may also promise the options; its `timeout` doesn't count. */
  apiOptions?: RequestOptions | ((...call: RequestCallbackArguments<T>) => RequestOptions | Promise<RequestOptions>);
  /** Break off a running request, as a sign-out always does. */
  cancellingActions?: readonly EpicTrigger[];
  options?: {
    /** Drops the action when false. */
    filter?: (action: TriggeringAction<T>, state: RootState) => boolean;
    /**
     * Of several triggers within `time` (5 s) the first starts a call. With `throttleUrlTime` the time counts for each
     * path by itself, from its last request or answer: true for two minutes, else milliseconds. With `lastPathOnly` it
     * ends when another path is asked for, whose answer takes the former one's place in the state.
     */
    throttle?: {
      time?: number;
      leading?: boolean;
      trailing?: boolean;
      throttleUrlTime?: boolean | number;
      lastPathOnly?: boolean;
    };
    /** Holds the newest action until this is true. */
    delayWhen?: (...call: RequestCallbackArguments<T>) => boolean;
    /** How often a question that failed is asked anew before that counts, each time 5 s later. */
    repeats?: number;
    /** Whether an answer without content is a success. Not for a GET unless given, for all others unless denied. */
    acceptsNoContent?: boolean;
  };
  /** The name in `app.waiting` while the call runs; the trigger's type unless given. */
  waitingIdentifier?: string;
  /** Runs for every trigger, also for those that are dropped. */
  onStartEffect?: (...call: RequestCallbackArguments<T>) => void;
  onStartActionCreator?: (...call: RequestCallbackArguments<T>) => ActionsToDispatch;
  /**
   * For a change whose response was lost: checks whether the server has made the change, and emits the reply to continue
   * with, or a falsy value if it hasn't. `stateWhenSent` is for a comparison with the state before the change. See
   * `recoverLostResponse`.
   *
   * If the check fails too, the guest sees an error, and the next tap sends the request again. That isn't safe for
   * payments and for orders on board. `purchasesInDoubt.ts` and `preventDuplicateOrders.ts` remember these, also after a
   * restart, and check them before they are sent again.
   */
  lostReply?: (
    ...call: [...RequestCallbackArguments<T>, stateWhenSent: RootState]
  ) => RecoveredResponse<NoInfer<Reply>>;
  successActionCreator?: (reply: Reply, ...ended: ResultCallbackArguments<T>) => ActionsToDispatch;
  failureActionCreator?: (error: ApiError, ...ended: ResultCallbackArguments<T>) => ActionsToDispatch;
  /** Runs for every action that success or failure emits. */
  onCompleteEffect?: (emitted: Action, ...call: RequestCallbackArguments<T>) => void;
  /** Comes last, whatever became of the request. */
  onCompleteActionCreator?: (...call: RequestCallbackArguments<T>) => ActionsToDispatch;
}

import type { Action } from "@reduxjs/toolkit";
import type { ApiError } from "#core/ApiError";
import type { RootState } from "#state/RootState";
import type { EpicDependencies, Requests } from "./EpicDependencies";
import type { FoundReply } from "./findLostReply";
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
 * A call to a server, from the actions that start it to those that it leads to. A newer call takes the place of one
 * that still runs, whose answer no longer counts.
 *
 * A call to the content service is described to `createContentEpic`. A screen learns that a call runs from
 * `selectIsWaitingForAny(state, [refresh.type])`; `refresh({ force: true })` asks again within the window too.
 * `isStillThere` says whether the guest hasn't left the page that sent the trigger.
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
  apiOptions?: RequestOptions | ((...call: Call<T>) => RequestOptions | Promise<RequestOptions>);
  /** Break off a running request, as a sign-out always does. */
  cancellingActions?: readonly Trigger[];
  options?: {
    /** Drops the action when false. */
    filter?: (action: Triggered<T>, state: RootState) => boolean;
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
    delayWhen?: (...call: Call<T>) => boolean;
    /** How often a question that failed is asked anew before that counts, each time 5 s later. */
    repeats?: number;
    /** Whether an answer without content is a success. Not for a GET unless given, for all others unless denied. */
    acceptsNoContent?: boolean;
  };
  /** The name in `app.waiting` while the call runs; the trigger's type unless given. */
  waitingIdentifier?: string;
  /** Runs for every trigger, also for those that are dropped. */
  onStartEffect?: (...call: Call<T>) => void;
  onStartActionCreator?: (...call: Call<T>) => Actions;
  /**
   * For a change that the server may have made although its answer got lost: asks what the server has, and gives the reply
   * to go on with when that holds what was sent. The call lasts until then. See `findLostReply`.
   */
  lostReply?: (...call: Call<T>) => FoundReply<NoInfer<Reply>>;
  successActionCreator?: (reply: Reply, ...ended: Ended<T>) => Actions;
  failureActionCreator?: (error: ApiError, ...ended: Ended<T>) => Actions;
  /** Runs for every action that success or failure emits. */
  onCompleteEffect?: (emitted: Action, ...call: Call<T>) => void;
  /** Comes last, whatever became of the request. */
  onCompleteActionCreator?: (...call: Call<T>) => Actions;
}

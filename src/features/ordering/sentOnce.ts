import type { Action } from "@reduxjs/toolkit";
import { defer, map, merge, mergeMap, type Observable, of, Subject, tap } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { isRefusal } from "#core/isRefusal";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { findLostReply } from "#net/findLostReply";
import type { RootState } from "#state/RootState";
import { unansweredOrdersActions } from "./reducers";

const { orderSent, orderAnswered } = unansweredOrdersActions;

/** Then there is time left to ask what has become of it. */
const ANSWER_TIME_MS = 20_000;

type Id = string | number;

interface Orders<Order, Sent> {
  idOf: (order: Order) => Id;
  /** Says the same of what was sent and of what the ship then lists. */
  describe: (order: Sent) => string;
  /** Those that the app knows. */
  select: (state: RootState) => readonly Order[];
  /** Asks the ship for them. */
  fetch: (dependencies: EpicDependencies, state: RootState) => Observable<readonly Order[]>;
}

/**
 * For a call that orders something. When its answer is lost the order may have been taken all the same: the ship is asked
 * for it, then and before the same order goes out again, also after the app was closed. If it has it, that is the answer.
 */
export function sentOnce<Sent, Order extends Sent>(
  epic: AppEpic,
  { idOf, describe, select, fetch }: Orders<Order, Sent>,
): AppEpic {
  const once: AppEpic = (action$, state$, dependencies) => {
    const marks$ = new Subject<Action>();

    const postJson: EpicDependencies["postJson"] = (path, options) =>
      defer(() => {
        const order = describe(options?.body as Sent);
        const settle = () => marks$.next(orderAnswered(order));
        const former = state$.value.app.ordering.unanswered[order];
        // Who orders the same an hour later wants it once more.
        const isRepeated = !!former && Math.abs(Date.now() - former.since) < TIME_CONSTANTS.THIRTY_MINUTES_MS;
        const known = isRepeated ? former.known : select(state$.value).map(idOf);

        const found$ = defer(() => fetch(dependencies, state$.value)).pipe(
          map((orders) => orders.find((made) => !known.includes(idOf(made)) && describe(made) === order)),
        );
        const send$ = defer(() => {
          marks$.next(orderSent({ order, known, since: Date.now() }));
          return dependencies.postJson(path, { ...options, timeout: ANSWER_TIME_MS });
        }).pipe(
          tap({ error: (error: ApiError) => isRefusal(error) && settle() }),
          findLostReply<unknown>(() => found$),
        );
        return (isRepeated ? found$.pipe(mergeMap((made) => (made ? of(made) : send$))) : send$).pipe(tap(settle));
      });
    return merge(epic(action$, state$, { ...dependencies, postJson }), marks$);
  };
  return Object.defineProperty(once, "name", { value: epic.name });
}

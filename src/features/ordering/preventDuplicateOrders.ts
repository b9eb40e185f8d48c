import type { Action } from "@reduxjs/toolkit";
import { defer, map, merge, mergeMap, type Observable, of, Subject, tap } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { recoverLostResponse } from "#net/recoverLostResponse";
import type { RootState } from "#state/RootState";
import { unansweredOrdersActions } from "./reducers";

const { orderSent, orderAnswered } = unansweredOrdersActions;

/** Then there is time left to ask what has become of it. */
const RESPONSE_TIMEOUT_MS = 20_000;

type Id = string | number;

interface OrderLookup<Order, Sent> {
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
export function preventDuplicateOrders<Sent, Order extends Sent>(
  epic: AppEpic,
  { idOf, describe, select, fetch }: OrderLookup<Order, Sent>,
): AppEpic {
  const sendOnceEpic: AppEpic = (action$, state$, dependencies) => {
    const marks$ = new Subject<Action>();

    const postJson: EpicDependencies["postJson"] = (path, options) =>
      defer(() => {
        const order = describe(options?.body as Sent);
        const markAnswered = () => marks$.next(orderAnswered(order));
        const previousAttempt = state$.value.app.ordering.unanswered[order];
        // Who orders the same an hour later wants it once more.
        const isRepeated =
          !!previousAttempt && Math.abs(Date.now() - previousAttempt.since) < TIME_CONSTANTS.THIRTY_MINUTES_MS;
        const knownIds = isRepeated ? previousAttempt.known : select(state$.value).map(idOf);

        const found$ = defer(() => fetch(dependencies, state$.value)).pipe(
          map((orders) => orders.find((made) => !knownIds.includes(idOf(made)) && describe(made) === order)),
        );
        const send$ = defer(() => {
          marks$.next(orderSent({ order, known: knownIds, since: Date.now() }));
          return dependencies.postJson(path, { ...options, timeout: RESPONSE_TIMEOUT_MS });
        }).pipe(
          tap({ error: (error: ApiError) => isDefiniteFailure(error) && markAnswered() }),
          recoverLostResponse<unknown>(() => found$),
        );
        return (isRepeated ? found$.pipe(mergeMap((made) => (made ? of(made) : send$))) : send$).pipe(
          tap(markAnswered),
        );
      });
    return merge(epic(action$, state$, { ...dependencies, postJson }), marks$);
  };
  return Object.defineProperty(sendOnceEpic, "name", { value: epic.name });
}

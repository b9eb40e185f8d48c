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

/** Shorter than the API call's own timeout, to leave time for checking whether the ship has the order. */
const RESPONSE_TIMEOUT_MS = 20_000;

type Id = string | number;

interface OrderLookup<Sent, Order> {
  idOf: (order: Order) => Id;
  /**
   * Returns a string that identifies the order's content. It must be the same for the request's body and for the order
   * that the ship lists afterwards.
   */
  describe: (order: Sent) => string;
  /** Whether the order is done, e.g. picked up. If the guest then sends the same order, it isn't a retry. */
  isDone: (order: Order) => boolean;
  /** Returns the orders that are already in the store. */
  select: (state: RootState) => readonly Order[];
  /** Requests the guest's orders from the ship. */
  fetch: (dependencies: EpicDependencies, state: RootState) => Observable<readonly Order[]>;
}

/**
 * Wraps the epic of an API call that places an order so that a lost response doesn't lead to a duplicate order. If the
 * response is lost, the app checks whether the ship has the order. When the guest retries the order, even after a
 * restart, the app checks again before sending it. If the order is found, it is used as the response.
 */
export function preventDuplicateOrders<Sent, Order extends Sent>(
  epic: AppEpic,
  { idOf, describe, isDone, select, fetch }: OrderLookup<Sent, Order>,
): AppEpic {
  const sendOnceEpic: AppEpic = (action$, state$, dependencies) => {
    /** Emits the actions that track orders without a response. */
    const unansweredOrders$ = new Subject<Action>();

    /** The wrapped epic sends its order with this function instead of the usual `postJson`. */
    const postJson: EpicDependencies["postJson"] = (path, options) =>
      defer(() => {
        const content = describe(options?.body as Sent);
        const markAnswered = () => unansweredOrders$.next(orderAnswered(content));
        const previousAttempt = state$.value.app.ordering.unanswered[content];
        // After half an hour, an order for the same items counts as a new order, not as a retry.
        const isRetry =
          !!previousAttempt && Math.abs(Date.now() - previousAttempt.since) < TIME_CONSTANTS.THIRTY_MINUTES_MS;
        const knownIds = isRetry ? previousAttempt.known : select(state$.value).map(idOf);

        const findOrder$ = defer(() => fetch(dependencies, state$.value)).pipe(
          map((orders) =>
            orders.find((other) => !knownIds.includes(idOf(other)) && !isDone(other) && describe(other) === content),
          ),
        );
        const sendOrder$ = defer(() => {
          unansweredOrders$.next(orderSent({ order: content, known: knownIds, since: Date.now() }));
          return dependencies.postJson(path, { ...options, timeout: RESPONSE_TIMEOUT_MS });
        }).pipe(
          tap({ error: (error: ApiError) => isDefiniteFailure(error) && markAnswered() }),
          recoverLostResponse<unknown>(() => findOrder$),
        );
        const sendUnlessFound$ = findOrder$.pipe(mergeMap((foundOrder) => (foundOrder ? of(foundOrder) : sendOrder$)));
        return (isRetry ? sendUnlessFound$ : sendOrder$).pipe(tap(markAnswered));
      });
    return merge(epic(action$, state$, { ...dependencies, postJson }), unansweredOrders$);
  };
  return Object.defineProperty(sendOnceEpic, "name", { value: epic.name });
}

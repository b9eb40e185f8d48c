import { catchError, defer, map, type Observable, retry, throwError, timeout } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { TIME_CONSTANTS } from "#core/timeConstants";

/** Emits a response that replaces the lost one, or a falsy value if the server hasn't made the change. */
export type RecoveredResponse<Reply> = Observable<Reply | false | null | undefined>;

/**
 * Operator for a request that changes data. If the response is lost, the server may still have made the change, so
 * `findResponse` loads the data from the server. If the data contains the change, the request succeeds after all.
 * Otherwise, it fails with its original error. If the server rejected the change, or the request was never sent, the
 * request fails immediately.
 *
 *     putJson(path, { body }).pipe(
 *       recoverLostResponse(() => getJson(path).pipe(map((record) => isSaved(record, body) && record))),
 *     )
 *
 * With `createApiEpic`, use the `lostReply` option instead.
 */
export const recoverLostResponse = <Reply>(findResponse: () => RecoveredResponse<Reply>) =>
  catchError<Reply, Observable<Reply>>((error: ApiError) => {
    const rethrowError = () => throwError(() => error);
    if (isDefiniteFailure(error)) return rethrowError();
    return defer(findResponse).pipe(
      // On a ship, a lost connection may take up to half a minute to recover.
      retry({ count: 5, delay: TIME_CONSTANTS.FIVE_SECONDS_MS }),
      timeout(TIME_CONSTANTS.THIRTY_SECONDS_MS),
      map((reply) => {
        if (!reply) throw error;
        return reply;
      }),
      catchError(rethrowError),
    );
  });

import { catchError, defer, map, type Observable, retry, throwError, timeout } from "rxjs";
import type { ApiError } from "#core/ApiError";
import { isDefiniteFailure } from "#core/isDefiniteFailure";
import { TIME_CONSTANTS } from "#core/timeConstants";

/** What a look at the server gives: the reply that stands for the lost one, or nothing when what was sent isn't there. */
export type RecoveredResponse<Reply> = Observable<Reply | false | null | undefined>;

/**
 * For a change that the server may have made although its answer got lost. `look` asks what the server has; when that
 * holds what was sent, the change goes on as if it had been answered, else it fails with its own error. A refused change,
 * and one that never left the phone, fails at once.
 *
 *     putJson(path, { body }).pipe(
 *       recoverLostResponse(() => getJson(path).pipe(map((record) => holds(record, body) && record))),
 *     )
 *
 * A call made by `createApiEpic` has `lostReply` for it.
 */
export const recoverLostResponse = <Reply>(look: () => RecoveredResponse<Reply>) =>
  catchError<Reply, Observable<Reply>>((error: ApiError) => {
    const rethrowError = () => throwError(() => error);
    if (isDefiniteFailure(error)) return rethrowError();
    return defer(look).pipe(
      // The line that lost the answer may need a moment: on a ship rather half a minute than ten seconds.
      retry({ count: 5, delay: TIME_CONSTANTS.FIVE_SECONDS_MS }),
      timeout(TIME_CONSTANTS.THIRTY_SECONDS_MS),
      map((reply) => {
        if (!reply) throw error;
        return reply;
      }),
      catchError(rethrowError),
    );
  });

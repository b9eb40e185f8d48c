import { type Observable, of, switchMap, timer } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";

/**
 * After a lost response, `look$` checks whether the server has done what the request asked for. If it emits a falsy
 * value, subscribes again after ten seconds: the server may still be working on the request.
 */
export const checkTwice = <Found>(check$: Observable<Found>) =>
  check$.pipe(
    switchMap((found) => (found ? of(found) : timer(2 * TIME_CONSTANTS.FIVE_SECONDS_MS).pipe(switchMap(() => check$)))),
  );

import { type Observable, of, switchMap, timer } from "rxjs";
import { TIME_CONSTANTS } from "#core/timeConstants";

/**
 * Checks whether the server has made a change whose response was lost. If `check$` emits a falsy value, the check is
 * repeated after ten seconds, because the server may still be working on the request.
 */
export const checkTwice = <Found>(check$: Observable<Found>) =>
  check$.pipe(
    switchMap((found) => (found ? of(found) : timer(2 * TIME_CONSTANTS.FIVE_SECONDS_MS).pipe(switchMap(() => check$)))),
  );

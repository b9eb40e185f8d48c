import { delay, filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { cartActions } from "#state/actions/cart";
import { doneWaitingFor } from "#state/actions/waiting";
import { calls } from "./api";

/** Ends the mark of an addition once the screens have seen it: actions of one turn are drawn together. */
const endAdditionEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(cartActions.addItemToCartSuccess.match),
    delay(0),
    map(() => doneWaitingFor(cartActions.addItemToCartSuccess.type)),
  );

export const epics = [...calls, endAdditionEpic];

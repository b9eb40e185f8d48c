import { filter, map, mergeMap } from "rxjs";
import { appMessages } from "#brand/messages/appMessages";
import { TIME_CONSTANTS } from "#core/timeConstants";
import type { AppEpic } from "#net/EpicDependencies";
import { openWarnToastMessage } from "#state/actions/toasts";
import { calls } from "./api";
import { guestOrderActions } from "./reducers";

/** Shows a toast when the guest adds an item to the order or removes it. */
const orderToggleToastEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(guestOrderActions.addRemoveToOrder.match),
    map(({ payload: { venueId, itemId } }) => state$.value.app.ordering.guestOrder[venueId]?.[itemId]),
    mergeMap((item) => {
      if (!item) return [];
      const { defaultMessage } = item.addedToOrder ? appMessages.addedToCart : appMessages.removedFromCart;
      return [openWarnToastMessage(defaultMessage, { autoClose: TIME_CONSTANTS.THREE_SECONDS_MS })];
    }),
  );

export const epics: readonly AppEpic[] = [...calls, orderToggleToastEpic];

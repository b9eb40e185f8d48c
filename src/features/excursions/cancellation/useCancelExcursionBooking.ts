import { useEffect, useState } from "react";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import type { startShorexBookingCancellation } from "#state/actions/excursions";
import { fetchPurchasesAction, getRefundKey } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { parseGuestItemId } from "#state/rules/schedule";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import type { UserSchedule } from "#state/types/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";

type CancellationAction = ReturnType<typeof startShorexBookingCancellation>;

const FETCH_PURCHASES_REQUESTS = [fetchPurchasesAction.type];

/**
 * Returns a function that cancels an excursion. It first reloads the purchases, because someone may have cancelled on
 * another device since the page opened. The request is only sent if all selected guests are still booked.
 */
export function useCancelExcursionBooking() {
  const store = useStore<RootState>();
  const isFetchingPurchases = useIsWaitingFor(FETCH_PURCHASES_REQUESTS);
  /** Cancellation to send after the purchases have been reloaded, and the schedule from before the reload. */
  const [pendingCheck, setPendingCheck] = useState<{ cancellation: CancellationAction; oldSchedule: UserSchedule }>();

  const cancel = (cancellation: CancellationAction) => {
    const { schedule } = store.getState().account;
    // If this cancellation was sent before and got no response, it may have succeeded. The guests would then be missing
    // from the schedule, so send the request without the check. The server call itself first checks whether the earlier
    // attempt succeeded.
    const { inDoubt } = selectPurchasing(store.getState());
    if (getRefundKey(cancellation.guestItemIds) in inDoubt) return store.dispatch(cancellation);
    store.dispatch(fetchPurchasesAction({ force: true }));
    // Offline or at the pier, the purchases can't be loaded. Send the cancellation without the check.
    const isFetching = selectIsWaitingForAny(store.getState(), FETCH_PURCHASES_REQUESTS);
    if (isFetching) setPendingCheck({ cancellation, oldSchedule: schedule });
    else store.dispatch(cancellation);
  };

  useEffect(() => {
    if (!pendingCheck || isFetchingPurchases) return;
    setPendingCheck(undefined);
    const { cancellation, oldSchedule } = pendingCheck;
    const { schedule } = store.getState().account;
    const bookedItemIds = schedule.SHOREX.flatMap(({ guestItemId = [] }) => guestItemId).map(
      (entry) => parseGuestItemId(entry).itemId,
    );
    const areGuestsStillBooked = cancellation.guestItemIds.every((id) => bookedItemIds.includes(id));
    const isScheduleRefreshed = schedule !== oldSchedule;
    if (isScheduleRefreshed && areGuestsStillBooked) return void store.dispatch(cancellation);
    const error = isScheduleRefreshed ? appMessages.guestsCancelledMeanwhile : appMessages.networkProblem;
    store.dispatch(formActions.stopSubmit(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST, { _error: error }));
  }, [pendingCheck, isFetchingPurchases, store]);
  return cancel;
}

import { useEffect, useState } from "react";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { fetchPurchasesAction, getRefundKey } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { parseGuestItemId } from "#state/rules/schedule";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import type { UserSchedule } from "#state/types/account";
import { useDispatchWithRetry } from "#ui/hooks/useDispatchWithRetry";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";

type CancellationAction = ReturnType<typeof startShorexBookingCancellation>;

const FETCH_PURCHASES_REQUESTS = [fetchPurchasesAction.type];

/**
 * Returns a function that cancels an excursion. Somebody may have cancelled on another phone since the page opened. So
 * it first reloads the purchases, and only sends the request if all selected guests are still booked.
 */
export function useCancelExcursionBooking() {
  const store = useStore<RootState>();
  const { send, isHeldBack } = useDispatchWithRetry(startShorexBookingCancellation.type);
  const isFetchingPurchases = useIsWaitingFor(FETCH_PURCHASES_REQUESTS);
  const [confirmed, setConfirmed] = useState<{ cancellation: CancellationAction; schedule: UserSchedule }>();

  const cancel = (cancellation: CancellationAction) => {
    const { schedule } = store.getState().account;
    // If this cancellation was sent before and got no response, it may have succeeded. The guests would then be missing
    // in the schedule. Send it without this check: the server call itself first finds out whether it succeeded.
    const { inDoubt } = selectPurchasing(store.getState());
    if (getRefundKey(cancellation.guestItemIds) in inDoubt) return send(cancellation);
    store.dispatch(fetchPurchasesAction({ force: true }));
    // Offline or at the pier, the purchases can't be loaded. Send the cancellation without the check.
    if (selectIsWaitingForAny(store.getState(), FETCH_PURCHASES_REQUESTS)) setConfirmed({ cancellation, schedule });
    else send(cancellation);
  };

  useEffect(() => {
    if (!confirmed || isFetchingPurchases) return;
    setConfirmed(undefined);
    const { schedule } = store.getState().account;
    const bookedItemIds = schedule.SHOREX.flatMap(({ guestItemId = [] }) => guestItemId).map(
      (entry) => parseGuestItemId(entry).itemId,
    );
    const areGuestsStillBooked = confirmed.cancellation.guestItemIds.every((id) => bookedItemIds.includes(id));
    const isScheduleRefreshed = schedule !== confirmed.schedule;
    if (isScheduleRefreshed && areGuestsStillBooked) return send(confirmed.cancellation);
    const error = isScheduleRefreshed ? appMessages.guestsCancelledMeanwhile : appMessages.networkProblem;
    store.dispatch(formActions.stopSubmit(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST, { _error: error }));
  }, [confirmed, isFetchingPurchases, send, store]);
  return { cancel, isHeldBack };
}

import { useEffect, useState } from "react";
import { useStore } from "react-redux";
import { appMessages } from "#brand/messages/appMessages";
import { FORM_NAMES } from "#core/formNames";
import { formActions } from "#forms/formActions";
import { startShorexBookingCancellation } from "#state/actions/excursions";
import { fetchPurchasesAction, nameOfRefund } from "#state/actions/purchases";
import type { RootState } from "#state/RootState";
import { selectIsWaitingForAny, selectPurchasing } from "#state/selectors/app";
import type { UserSchedule } from "#state/shapes/account";
import { useIsWaitingFor } from "#ui/hooks/useIsWaitingFor";
import { usePatientDispatch } from "#ui/hooks/usePatientDispatch";

type Cancellation = ReturnType<typeof startShorexBookingCancellation>;

const LOOKING = [fetchPurchasesAction.type];

/** Another phone may have cancelled since the page opened: what the guest confirms goes out if all of it is still booked. */
export function useCancellation() {
  const store = useStore<RootState>();
  const { send, isHeldBack } = usePatientDispatch(startShorexBookingCancellation.type);
  const isLooking = useIsWaitingFor(LOOKING);
  const [confirmed, setConfirmed] = useState<{ cancellation: Cancellation; schedule: UserSchedule }>();

  const cancel = (cancellation: Cancellation) => {
    const { schedule } = store.getState().account;
    // One that nobody has answered is looked for by itself, and may have taken the guests away.
    const { inDoubt } = selectPurchasing(store.getState());
    if (nameOfRefund(cancellation.guestItemIds) in inDoubt) return send(cancellation);
    store.dispatch(fetchPurchasesAction({ force: true }));
    // Without a line, or at the pier, nobody can be asked: the refund's own answer tells.
    if (selectIsWaitingForAny(store.getState(), LOOKING)) setConfirmed({ cancellation, schedule });
    else send(cancellation);
  };

  useEffect(() => {
    if (!confirmed || isLooking) return;
    setConfirmed(undefined);
    const { schedule } = store.getState().account;
    // Each behind its guest: "7001:42".
    const booked = schedule.SHOREX.flatMap(({ guestItemId = [] }) => guestItemId);
    const isBooked = confirmed.cancellation.guestItemIds.every((id) =>
      booked.some((entry) => entry.endsWith(`:${id}`)),
    );
    const isKnown = schedule !== confirmed.schedule;
    if (isKnown && isBooked) return send(confirmed.cancellation);
    const error = isKnown ? appMessages.guestsCancelledMeanwhile : appMessages.networkProblem;
    store.dispatch(formActions.stopSubmit(FORM_NAMES.CANCEL_BOOKINGS_GUEST_LIST, { _error: error }));
  }, [confirmed, isLooking, send, store]);
  return { cancel, isHeldBack };
}

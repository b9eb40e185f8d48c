import { filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { diningReservationFailure } from "#state/actions/dining";
import { openErrorToastMessage } from "#state/actions/toasts";
import { diningErrorMessage } from "#state/rules/bookingErrorMessages";
import { calls } from "./api";
import { calls as reservationCalls } from "./reservation/api";
import { startWaitlistSubmissionEpic, calls as waitlistCalls } from "./waitlist/api";

/**
 * Shows a toast when the ship first accepts a table request but rejects it later. By then, the guest has left the form,
 * and the app can't send notifications in a browser.
 */
const showDiningReservationErrorEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    filter(diningReservationFailure.match),
    filter(({ ticketId }) => !!ticketId),
    map(({ error }) => openErrorToastMessage(getIntl(state$.value).formatMessage(diningErrorMessage(error)))),
  );

export const epics: readonly AppEpic[] = [
  ...calls,
  ...reservationCalls,
  ...waitlistCalls,
  startWaitlistSubmissionEpic,
  showDiningReservationErrorEpic,
];

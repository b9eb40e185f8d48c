import { filter, map } from "rxjs";
import type { AppEpic } from "#net/EpicDependencies";
import { diningReservationFailure } from "#state/actions/dining";
import { openErrorToastMessage } from "#state/actions/toasts";
import { diningErrorMessage } from "#state/rules/bookingErrorMessages";
import { calls } from "./api";
import { calls as reservationCalls } from "./reservation/api";
import { startWaitlistSubmissionEpic, calls as waitlistCalls } from "./waitlist/api";

/**
 * Shows a toast when the ship first accepts a request for a table, but refuses it later. The guest has left the form by
 * then, and in a browser, there is no notification.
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

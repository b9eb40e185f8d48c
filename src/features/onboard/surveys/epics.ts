import { catchError, concat, defer, EMPTY, filter, map, mergeMap, of, takeUntil } from "rxjs";
import type { IntlShape } from "#brand/intl";
import { appMessages } from "#brand/messages/appMessages";
import type { ApiError } from "#core/ApiError";
import { NOTIFICATION_TYPES } from "#core/kinds";
import { NETWORK_STATES } from "#core/states";
import { isNativePlatform } from "#native/bridge";
import type { AppEpic } from "#net/EpicDependencies";
import { fillPath } from "#net/fillPath";
import { mobileJsonHeaders } from "#net/headers";
import { getSurveyUrl, isSignOutAction } from "#state/actions/account";
import { populateUserSchedule } from "#state/actions/events";
import { inboxActions } from "#state/actions/inbox";
import { refreshPrebookingNotificationsSuccess } from "#state/actions/notifications";
import { doneWaitingFor, startWaitingFor } from "#state/actions/waiting";
import { buildShorexSurveyNotification } from "#state/buildShorexSurveyNotification";
import type { RootState } from "#state/RootState";
import { selectNetworkState } from "#state/selectors/app";
import { selectUserShorex } from "#state/selectors/schedule";
import type { InboxMessage } from "#state/types/chat";
import { getSurveyUrlSuccess } from "../actions";

/**
 * Loads the URL of a voyage survey. The cards for two voyages may request their surveys in the same tick, and one
 * request must not cancel the other.
 */
const getSurveyUrlEpic: AppEpic = (action$, state$, { getJson }) =>
  action$.pipe(
    filter(getSurveyUrl.match),
    filter(() => selectNetworkState(state$.value) === NETWORK_STATES.CLOUD),
    mergeMap(({ tollardId, voyageId, bookingId }) => {
      const path = "/guest/v1.0.0/survey/tollardId/:tollardId/voyageId/:voyageId/bookingNumber/:bookingNumber";
      const response$ = defer(() =>
        getJson(fillPath(path, { tollardId, voyageId, bookingNumber: bookingId }), { headers: mobileJsonHeaders }),
      ).pipe(
        map((reply) => getSurveyUrlSuccess((reply as { url?: string }).url, bookingId)),
        // A 404 response means that the survey no longer exists. After other errors, keep the stored URL.
        catchError((error: ApiError) => (error.status === 404 ? of(getSurveyUrlSuccess(undefined, bookingId)) : EMPTY)),
        takeUntil(action$.pipe(filter(isSignOutAction))),
      );
      return concat(of(startWaitingFor(getSurveyUrl.type)), response$, of(doneWaitingFor(getSurveyUrl.type)));
    }),
  );

const INVITATION_UPDATE_ACTION_TYPES: string[] = [
  // The app never dispatches this action. Testers can dispatch it with `window.testHooks.store`.
  "TEST_POPULATE_USER_SCHEDULE",
  populateUserSchedule.type,
  refreshPrebookingNotificationsSuccess.type,
];

/** Creates the inbox message that invites the guest to take an excursion survey. */
function createSurveyInvitation(
  excursion: ReturnType<typeof selectUserShorex>[number],
  state: RootState,
  intl: IntlShape,
): InboxMessage | undefined {
  const reminder = buildShorexSurveyNotification(excursion, state, intl);
  if (!reminder) return undefined;
  const { name } = excursion;
  const { idTourDprt, notifyTime, destination: url } = reminder.data;
  return {
    id: String(idTourDprt),
    type: NOTIFICATION_TYPES.MESSAGE,
    title: reminder.title,
    body: intl.formatMessage(appMessages.medalliaInboxMessage, { title: name }),
    name,
    // The inbox doesn't show the message until the excursion has ended.
    created: notifyTime,
    deliverTime: notifyTime,
    sentShipDateTime: notifyTime,
    link: { url, text: intl.formatMessage(appMessages.medaliaSurveyButton) },
    shorex: true,
  };
}

/** Replaces the survey invitations in the inbox when the schedule or the cruise line's notifications have loaded. */
const medalliaSurveyMessagesEpic: AppEpic = (action$, state$, { getIntl }) =>
  action$.pipe(
    filter(({ type }) => INVITATION_UPDATE_ACTION_TYPES.includes(type) && isNativePlatform()),
    map(() => {
      const state = state$.value;
      const intl = getIntl(state);
      const otherMessages = Object.values(state.app.inbox.messages).filter(({ shorex }) => !shorex);
      const invitations = selectUserShorex(state).flatMap(
        (excursion) => createSurveyInvitation(excursion, state, intl) ?? [],
      );
      // This action replaces all messages in the inbox, so it must include the others.
      return inboxActions.messagesActions.fetchMessagesSuccess([...otherMessages, ...invitations]);
    }),
  );

export const epics = [getSurveyUrlEpic, medalliaSurveyMessagesEpic];

import type { Action } from "@reduxjs/toolkit";
import { isAnyOf } from "@reduxjs/toolkit";
import { catchError, EMPTY, filter, from, ignoreElements, mergeMap, type Observable, of, tap } from "rxjs";
import { logFcm } from "#core/loggers";
import { firebasePlugins } from "#native/firebasePlugins";
import type { AppEpic, EpicDependencies } from "#net/EpicDependencies";
import { epicError } from "#state/actions/errors";
import { updateFeatureFlag } from "#state/actions/featureFlags";
import { fcmTopicSubscribe, fcmTopicUnsubscribe } from "#state/actions/notifications";
import { openInfoToastMessage } from "#state/actions/toasts";
import type { RootState } from "#state/RootState";
import { selectFcmTopics, selectFeatureFlags } from "#state/selectors/app";
import {
  fcmCheckSubscriptions,
  fcmMessageReceivedFailure,
  fcmMessageReceivedSuccess,
  type PushMessage,
} from "../actions";

const isPushMessagingAvailable = () => firebasePlugins.isAvailable("messaging");
const isPushEnabled = (state: RootState) => !!selectFeatureFlags(state).FCM_PUSH_NOTIFICATION;

async function importAndHandlePushMessage(message: PushMessage, dependencies: EpicDependencies) {
  const { handlePushMessage } = await import("./handlePushMessage");
  return handlePushMessage(message, dependencies);
}

function processPushMessage(message: PushMessage, dependencies: EpicDependencies): Observable<Action> {
  const { messageType, notification, tap, title, body } = message;
  logFcm("Message received success", message);
  logFcm(`Message type: ${messageType}`);
  if (messageType === "data" && !notification) {
    logFcm("Data message received");
    return of(openInfoToastMessage("Data Push Message Recieved"));
  }
  if (messageType === "data") logFcm("notification in data");
  // Ignore messages without text, unless the guest has tapped them: Android leaves out the text of a tapped message.
  else if (messageType !== "notification" && !tap && !title && !body) return EMPTY;
  return from(importAndHandlePushMessage(message, dependencies)).pipe(mergeMap((actions) => actions));
}

const fcmMessageReceivedEpic: AppEpic = (action$, state$, dependencies) =>
  action$.pipe(
    filter(fcmMessageReceivedSuccess.match),
    filter(() => isPushMessagingAvailable() && isPushEnabled(state$.value)),
    mergeMap(({ message }) =>
      processPushMessage(message, dependencies).pipe(
        catchError((error) => of(epicError("fcmMessageReceivedEpic", error))),
      ),
    ),
  );

const fcmMessageFailureEpic: AppEpic = (action$, state$, { logEvent }) =>
  action$.pipe(
    filter(fcmMessageReceivedFailure.match),
    filter(() => isPushMessagingAvailable() && isPushEnabled(state$.value)),
    tap(({ error }) => {
      logFcm("message received failure", error);
      logEvent("FCM_MESSAGE_RECEIVED_FAILURE", { error });
    }),
    ignoreElements(),
  );

const fcmTopicSubscribeEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(fcmTopicSubscribe.match),
    filter(isPushMessagingAvailable),
    tap(({ topic }) => {
      logFcm("FCM subscribe", topic);
      firebasePlugins.subscribeToTopic({ topic });
    }),
    ignoreElements(),
  );

const fcmTopicUnsubscribeEpic: AppEpic = (action$) =>
  action$.pipe(
    filter(fcmTopicUnsubscribe.match),
    filter(isPushMessagingAvailable),
    tap(({ topic }) => {
      logFcm("FCM unsubscribe", topic);
      firebasePlugins.unsubscribeFromTopic({ topic });
    }),
    ignoreElements(),
  );

const fcmSyncSubscriptionsEpic: AppEpic = (action$, state$) =>
  action$.pipe(
    filter(isAnyOf(fcmCheckSubscriptions, updateFeatureFlag)),
    filter((action) => !updateFeatureFlag.match(action) || action.featureFlag === "FCM_PUSH_NOTIFICATION"),
    filter(isPushMessagingAvailable),
    tap(() => {
      const isEnabled = isPushEnabled(state$.value);
      const topics = selectFcmTopics(state$.value);
      logFcm("FCM enabled", isEnabled, topics);
      for (const topic of topics) {
        logFcm(isEnabled ? "subscribe" : "unsubscribe", topic);
        if (isEnabled) firebasePlugins.subscribeToTopic({ topic });
        else firebasePlugins.unsubscribeFromTopic({ topic });
      }
    }),
    ignoreElements(),
  );

export const epics = [
  fcmMessageReceivedEpic,
  fcmMessageFailureEpic,
  fcmTopicSubscribeEpic,
  fcmTopicUnsubscribeEpic,
  fcmSyncSubscriptionsEpic,
];

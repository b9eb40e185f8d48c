import { defer, from, type Observable } from "rxjs";
import { logAnalyticsEvent, logCaughtError } from "#analytics/analyticsService";
import { intl } from "#brand/intl";
import { logEpic } from "#core/loggers";
import { authSuccessProcessor } from "#features/identity/signIn/authSuccessProcessor";
import { runInSequence } from "#features/messaging/notifications/runInSequence";
import { updateBadge } from "#native/badge";
import { biometricsApi } from "#native/biometrics";
import { hourFormatPlugin } from "#native/hourFormatPlugin";
import {
  cancelAllLocalNotifications,
  cancelLocalNotification,
  clearAllLocalNotifications,
  clearLocalNotification,
  getPendingNotifications,
} from "#native/notifications/localNotifications";
import { anchorSearch } from "#net/anchorSearch";
import type { ContentUrl, EpicDependencies } from "#net/EpicDependencies";
import { getNetworkApi, type NetworkApi } from "#net/NetworkApi";
import type { RequestOptions } from "#net/RequestOptions";

/** Creates a function that sends requests with the API client. Each subscription sends a new request. */
const createRequest =
  <Reply>(send: (api: NetworkApi, path: string, options?: RequestOptions) => Promise<Reply>) =>
  (path: string, options?: RequestOptions): Observable<Reply> =>
    defer(() => send(getNetworkApi(), path, options));

async function getVerifiedContentUrl(key: string, path: string): Promise<ContentUrl> {
  try {
    const fileUrl = await getNetworkApi().getContentURL(path);
    const headers = { "x-mobile-app": "ship" };
    const { ok } = await fetch(fileUrl, { method: "HEAD", headers, cache: "no-store" });
    if (ok) return { key, fileUrl };
  } catch {
    // Continue below, as if the server had responded that the file doesn't exist.
  }
  logEpic("Get menu failed at", path);
  return { key, fileUrl: null };
}

async function isTwentyFourHourClock() {
  try {
    return hourFormatPlugin.isAvailable() && (await hourFormatPlugin.is24Hour());
  } catch (error) {
    console.log("24 hour error", error);
    return false;
  }
}

const MAX_NOTIFICATION_ID = 2147483647;
let nextNotificationId = Date.now() % MAX_NOTIFICATION_ID || 1;

/**
 * Returns a new id for a notification. The ids count down so that they don't collide with the ids of reminders, which
 * count up from the highest id on the phone.
 */
function generateNumericalId() {
  if (nextNotificationId < 1) nextNotificationId = MAX_NOTIFICATION_ID;
  return nextNotificationId--;
}

/** Replaces `crypto.randomUUID`, which is only available on HTTPS pages. */
const generateUUID = () =>
  "10000000-1000-4000-8000-100000000000".replace(/[018]/g, (digit) => {
    const [random = 0] = crypto.getRandomValues(new Uint8Array(1));
    return (Number(digit) ^ (random & (15 >> (Number(digit) / 4)))).toString(16);
  });

/** Services that epics can use, e.g. server requests and notifications. */
export const epicDependencies: EpicDependencies = {
  getJson: createRequest((api, path, options) => api.getJson(path, options)),
  postJson: createRequest((api, path, options) => api.postJson(path, options)),
  putJson: createRequest((api, path, options) => api.putJson(path, options)),
  deleteJson: createRequest((api, path, options) => api.deleteJson(path, options)),
  getJsonAem: createRequest((api, path, options) => api.fetchJsonAemGet(path, options)),
  postJsonAem: createRequest((api, path, options) => api.fetchJsonAem(path, options)),
  getJsonAemNew: createRequest((api, path, options) => api.fetchJsonAemGetNew(path, options)),
  postJsonAemNew: createRequest((api, path, options) => api.fetchJsonAemNew(path, options)),
  getContentJson: createRequest((api, path, options) => api.getContentJson(path, options)),
  getContentText: createRequest((api, path, options) => api.getContentText(path, options)),
  getAemContentJson: createRequest((api, path, options) => api.getAemContentJson(path, options)),
  postIterableJson: createRequest((api, path, options) =>
    api.iterablePostJson(path, { body: options?.body }, options?.config),
  ),
  getContentURL: (key, path) => defer(async () => ({ key, fileUrl: await getNetworkApi().getContentURL(path) })),
  getVerifiedContentURL: (key, path) => defer(() => getVerifiedContentUrl(key, path)),
  anchorSearch,

  cancelLocalNotification,
  cancelAllLocalNotifications: () => {
    runInSequence(cancelAllLocalNotifications);
  },
  clearLocalNotification,
  clearAllLocalNotifications,
  getScheduledNotifications: () => defer(getPendingNotifications),
  scheduleLocalNotification: async (notification) =>
    (await import("#native/notifications/scheduleLocalNotification")).scheduleLocalNotification(notification),
  updateScheduledNotifications: (state, intl) =>
    defer(() =>
      runInSequence(async () => {
        const { updateScheduledNotifications } = await import(
          "#features/messaging/notifications/updateScheduledNotifications"
        );
        return updateScheduledNotifications(state, intl);
      }),
    ),
  updateBadge,

  biometrics: biometricsApi,
  getTwentyFourHourSetting: () => from(isTwentyFourHourClock()),

  generateNumericalId,
  generateUUID,
  getIntl: () => intl,
  logEvent: logAnalyticsEvent,
  logError: logCaughtError,

  authSuccessProcessor,
};

import { logApp, logFcm } from "#core/loggers";
import {
  fcmCheckSubscriptions,
  fcmMessageReceivedFailure,
  fcmMessageReceivedSuccess,
  type PushMessage,
} from "#features/messaging/actions";
import { setChatNotified } from "#features/messaging/chat/actions";
import { runPluginAction } from "#native/bridge";
import { firebasePlugins } from "#native/firebasePlugins";
import { keyboardPlugin } from "#native/keyboardPlugin";
import { localNotificationsPlugin } from "#native/notifications/localNotifications";
import { getNetworkApi } from "#net/NetworkApi";
import { appPause, appResume } from "#state/actions/app";
import { refreshShip } from "#state/actions/ship";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { getScrollBehavior } from "#ui/styles/getScrollBehavior";
import type { AppStore } from "../store/configureAppStore";
import { syncInBackground } from "../sync/syncInBackground";
import { handlePendingDeepLink, listenForDeepLinks } from "./deepLinks";
import { replaceWindowOpen } from "./openInAppBrowser";

declare global {
  interface Window {
    /** Plugin that sets the web view's user agent so that the operator's bot protection recognizes its requests. */
    BotmanUserAgent?: {
      setAkamaiUserAgent(onSuccess: (agent: string) => void, onError: (error: unknown) => void): void;
    };
  }
}

const SPLASH_SCREEN_MS = 1000;

function setBotManagerUserAgent() {
  window.BotmanUserAgent?.setAkamaiUserAgent(
    (agent) => logApp("BotmanUserAgent setting agent to:", agent),
    (error) => logApp("BotmanUserAgent unable to set agent:", error),
  );
}

async function listenToPushMessages({ dispatch }: AppStore) {
  if (!firebasePlugins.isAvailable("messaging")) return;
  logFcm("FCM enabled, checking topic subscriptions");
  dispatch(fcmCheckSubscriptions());
  try {
    await firebasePlugins.addMessageListener("notificationReceived", ({ notification }) =>
      dispatch(fcmMessageReceivedSuccess(notification as PushMessage)),
    );
    await firebasePlugins.addMessageListener("notificationActionPerformed", ({ notification }) =>
      dispatch(fcmMessageReceivedSuccess({ ...(notification as PushMessage), tap: "foreground" })),
    );
  } catch (error) {
    logFcm("Failed to register the message listeners", error);
    dispatch(fcmMessageReceivedFailure(error));
  }
}

/**
 * Registers the listener for taps on local notifications. Call this before the first render, because the phone reports
 * the tap that opened the app only to the first listener.
 */
async function listenToNotificationTaps(store: AppStore) {
  try {
    await localNotificationsPlugin()?.addListener?.("localNotificationActionPerformed", async (event) => {
      const { handleLocalNotificationAction } = await import("./notificationTaps");
      handleLocalNotificationAction(event, store);
    });
    logFcm("Local notification tap listener registered");
  } catch (error) {
    logFcm("Failed to register local notification tap listener", error);
  }
}

/**
 * Sets up the phone's plugins before the first render. Resolves when the link that opened the app has been followed. In
 * a browser, most steps do nothing.
 */
export async function setUpPhonePlugins(store: AppStore) {
  setTimeout(() => runPluginAction("SplashScreen", (screen: { hide(): void }) => screen.hide()), SPLASH_SCREEN_MS);
  if (window.Capacitor) setBotManagerUserAgent();
  replaceWindowOpen();
  await listenForDeepLinks(store);
  window.handlePendingDeepLink = (url, trackingJson) => handlePendingDeepLink(store, url, trackingJson);
  keyboardPlugin.addKeyboardHideListener(() => window.scrollTo({ top: 0, behavior: getScrollBehavior() }));
  listenToPushMessages(store);
  listenToNotificationTaps(store);
}

/**
 * Dispatches `appPause` when the app moves to the background. When the app returns to the foreground, dispatches
 * `appResume` and syncs the guest's data.
 */
export function listenToAppLifecycle(store: AppStore) {
  document.addEventListener("resume", () => {
    logApp("resuming");
    getNetworkApi().forgetNetwork();
    // Check the network now, not only with the next request. Requests may already be waiting for the result of a check
    // that "pause" has cancelled.
    getNetworkApi().checkNetwork();
    store.dispatch(appResume());
    store.dispatch(refreshShip());
    syncInBackground(store);
  });
  document.addEventListener("pause", () => {
    logApp("pausing");
    const state = store.getState();
    store.dispatch(setChatNotified(state.chat.notified.id, selectTotalUnreadChatCount(state)));
    store.dispatch(appPause());
    // When the phone wakes up, overdue timers may send requests before "resume" fires, so forget the network here, too.
    // Do this last, because the requests that `appPause` triggers must not wait for a network check.
    getNetworkApi().forgetNetwork();
  });
}

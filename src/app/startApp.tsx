import { createRoot } from "react-dom/client";
import { startReporting } from "#analytics/whenReporting";
import { loadBrandFonts } from "#brand/fonts/loadBrandFonts";
import { brandTheme } from "#brand/theme/brandTheme";
import { LocalStore } from "#core/LocalStore";
import { logApp, logFcm } from "#core/loggers";
import { appVersion, FLEET_CODE } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { fillHomePage } from "#features/cruise/fillHomePage";
import {
  fcmCheckSubscriptions,
  fcmMessageReceivedFailure,
  fcmMessageReceivedSuccess,
  type PushMessage,
} from "#features/messaging/actions";
import { setChatNotified } from "#features/messaging/chatActions";
import { tellPlugin } from "#native/bridge";
import { firebasePlugins } from "#native/firebasePlugins";
import { keyboardPlugin } from "#native/keyboardPlugin";
import { localNotificationsPlugin } from "#native/localNotifications";
import { getNetworkApi } from "#net/NetworkApi";
import { appPause, appResume, appStart, locationChanged } from "#state/actions/app";
import { refreshShip } from "#state/actions/ship";
import type { RootState, RouterLocation } from "#state/RootState";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectHasHomePageV2 } from "#state/selectors/featureState";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { followTextSize } from "#ui/media/followTextSize";
import { smoothly } from "#ui/media/smoothly";
import { fetchScriptsWhenIdle, whenIdle } from "#ui/navigation/lazyScript";
import { ScreenUnavailable } from "#ui/navigation/ScreenUnavailable";
import { App } from "./App";
import { type AppStore, configureAppStore } from "./configureAppStore";
import { handlePendingDeepLink, startDeepLinks } from "./deepLinks";
import { replaceWindowOpen } from "./openInAppBrowser";
import { outliveTranslation } from "./outliveTranslation";
import { fetchScreens } from "./routes/fetchScreens";
import { syncInBackground } from "./syncInBackground";
import { takeOverLanding } from "./takeOverLanding";

declare global {
  interface Window {
    /** The page script's reading of "/version.txt"; it never fails. */
    versionRead?: Promise<void>;
    /** Lets the bot manager know the requests of this web view. */
    BotmanUserAgent?: {
      setAkamaiUserAgent(onSuccess: (agent: string) => void, onError: (error: unknown) => void): void;
    };
  }
}

const VERSION_TIME_LIMIT_MS = 2000;

/** Waits for the task, but no longer than that. */
const atMost = (limitMs: number, task?: Promise<unknown>) =>
  Promise.race([task, new Promise((resolve) => setTimeout(resolve, limitMs))]);

/** The state that an old version of the app has left, used once. */
function loadLegacyInitialState(): Partial<RootState> {
  const kiosk = LocalStore.read("kiosk") as { kioskModeEnabled?: boolean } | null;
  if (kiosk?.kioskModeEnabled === true) window.location.assign("/crew/index.html");
  const legacyState = LocalStore.read("app_state") as Partial<RootState> | null;
  logApp('Legacy "app_state"', legacyState);
  if (legacyState) {
    logApp("Deleting old app state that is no longer needed");
    LocalStore.delete("app_state");
  }
  logApp("Returned initial app state");
  return legacyState ?? {};
}

/** What one brand's app has stored is of no use to another's. */
function guardBrand(purge: () => void) {
  const storedBrand = LocalStore.read("brand");
  if (storedBrand === FLEET_CODE) return;
  logApp(`Brand changed (${storedBrand} to ${FLEET_CODE}), purging persisted state`);
  purge();
  LocalStore.write("brand", FLEET_CODE);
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

/** Before anything is shown: a phone tells the first listener alone of the tap that has opened the app. */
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

function listenToLifecycle(store: AppStore) {
  document.addEventListener("resume", () => {
    logApp("resuming");
    store.dispatch(appResume());
    store.dispatch(refreshShip());
    syncInBackground(store);
  });
  document.addEventListener("pause", () => {
    logApp("pausing");
    const state = store.getState();
    store.dispatch(setChatNotified(state.chat.notified.id, selectTotalUnreadChatCount(state)));
    store.dispatch(appPause());
  });
}

/** Runs once, when the page is there and the phone's bridge, if there is one, is ready. */
export async function startApp() {
  logApp("starting app");
  // On its way while the first screen is drawn.
  const behindFirstScreen = import("./epics").catch(() => undefined);
  const legacyState = loadLegacyInitialState();
  await atMost(VERSION_TIME_LIMIT_MS, window.versionRead);
  logApp("Version", appVersion());
  const { store, persistor, history, runEpics } = configureAppStore(legacyState);
  logApp("Initialized state", store.getState());

  loadBrandFonts(getNetworkApi().contentAemRoot, store.getState().app.featureFlags.VRX_NEW_FONTS === true);

  setTimeout(() => tellPlugin("SplashScreen", (screen: { hide(): void }) => screen.hide()), 1000);
  guardBrand(persistor.purge);
  if (window.Capacitor) {
    window.BotmanUserAgent?.setAkamaiUserAgent(
      (agent) => logApp("BotmanUserAgent setting agent to:", agent),
      (error) => logApp("BotmanUserAgent unable to set agent:", error),
    );
  }
  replaceWindowOpen();
  await startDeepLinks(store);
  window.handlePendingDeepLink = (url, trackingJson) => handlePendingDeepLink(store, url, trackingJson);
  keyboardPlugin.addKeyboardHideListener(() => window.scrollTo({ top: 0, behavior: smoothly() }));
  listenToPushMessages(store);
  listenToNotificationTaps(store);

  // Before anything is drawn, or the guest would see the home page first.
  const isSignedIn = selectIsAuthenticated(store.getState());
  if (history.location.pathname === "/" && !isSignedIn) history.push("/landing");
  followTextSize();
  // Dialogs and the side menu stand outside of the app's own column.
  document.documentElement.style.fontFamily = brandTheme.typography.defaultFontFamily;
  const firstPage = history.location as RouterLocation;
  // What fills a guest's page is asked for first; its script has come with the others, or is stored.
  fetchScreens(store.getState(), firstPage.pathname);
  if (isSignedIn) await behindFirstScreen;
  const root = createRoot(document.getElementById("root") as HTMLElement);
  takeOverLanding(firstPage.pathname, () => root.render(<App store={store} history={history} />));
  // The phone may end the app while it still waits for the ship.
  if (window.Capacitor) listenToLifecycle(store);
  // A phone's web view translates nothing.
  else outliveTranslation();

  // A guest may be quick: the first call must know where to go.
  getNetworkApi().checkNetwork();
  const script = await behindFirstScreen;
  if (!script) return root.render(<ScreenUnavailable onRetry={() => window.location.reload()} />);
  runEpics(script);
  // A guest's home page is asked for before it is drawn, which takes as long as the servers do.
  if (isSignedIn && firstPage.pathname === "/" && selectHasHomePageV2(store.getState())) fillHomePage(store);

  // The rest makes everybody ask the servers: the first page is filled and drawn before.
  const isFilled = whenIdle().then(() => waitForActionsToFinish(store, store.getState().app.waiting));
  await atMost(TIME_CONSTANTS.TWO_SECONDS_MS, isFilled.then(whenIdle));
  // Several calls, one after another: a server that hangs must not hold up the start for each of them.
  await atMost(TIME_CONSTANTS.THIRTY_SECONDS_MS, syncInBackground(store));
  logApp("started app");
  store.dispatch(appStart());
  // The reports count the first page too. The frame has told of those that a guest opened since.
  if (history.location.key === firstPage.key) store.dispatch(locationChanged(firstPage));
  startReporting();
  fetchScriptsWhenIdle();
}

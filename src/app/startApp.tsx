import { createRoot } from "react-dom/client";
import { loadReports } from "#analytics/whenReportsLoaded";
import { loadBrandFonts } from "#brand/fonts/loadBrandFonts";
import { brandTheme } from "#brand/theme/brandTheme";
import { LocalStore } from "#core/LocalStore";
import { logApp, logFcm } from "#core/loggers";
import { appVersion, FLEET_CODE } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { fetchHomePageContent } from "#features/cruise/home/fetchHomePageContent";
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
import { appPause, appResume, appStart, locationChanged } from "#state/actions/app";
import { refreshShip } from "#state/actions/ship";
import type { RootState, RouterLocation } from "#state/RootState";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectTotalUnreadChatCount } from "#state/selectors/chat";
import { selectHasHomePageV2 } from "#state/selectors/featureState";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { fetchScriptsWhenIdle, waitForIdle } from "#ui/loading/lazyScript";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { getScrollBehavior } from "#ui/styles/getScrollBehavior";
import { syncRootFontSize } from "#ui/text/syncRootFontSize";
import { App } from "./App";
import { patchDomForTranslation } from "./patchDomForTranslation";
import { handlePendingDeepLink, listenForDeepLinks } from "./phone/deepLinks";
import { replaceWindowOpen } from "./phone/openInAppBrowser";
import { renderOverLanding } from "./renderOverLanding";
import { preloadScreens } from "./routes/preloadScreens";
import { type AppStore, configureAppStore } from "./store/configureAppStore";
import { syncInBackground } from "./sync/syncInBackground";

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

const VERSION_READ_TIMEOUT_MS = 2000;

/** Waits for the task, but no longer than that. */
const waitAtMost = (limitMs: number, task?: Promise<unknown>) =>
  Promise.race([task, new Promise((resolve) => setTimeout(resolve, limitMs))]);

/** The state that an old version of the app has left, used once. */
function loadLegacyInitialState(): Partial<RootState> {
  const kioskSettings = LocalStore.read("kiosk") as { kioskModeEnabled?: boolean } | null;
  if (kioskSettings?.kioskModeEnabled === true) window.location.assign("/crew/index.html");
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
function purgeStateOfOtherBrand(purge: () => void) {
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
      const { handleLocalNotificationAction } = await import("./phone/notificationTaps");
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
  const epicsImport = import("./epics").catch(() => undefined);
  const legacyState = loadLegacyInitialState();
  await waitAtMost(VERSION_READ_TIMEOUT_MS, window.versionRead);
  logApp("Version", appVersion());
  const { store, persistor, history, runEpics } = configureAppStore(legacyState);
  logApp("Initialized state", store.getState());

  loadBrandFonts(getNetworkApi().contentAemRoot, store.getState().app.featureFlags.VRX_NEW_FONTS === true);

  setTimeout(() => runPluginAction("SplashScreen", (screen: { hide(): void }) => screen.hide()), 1000);
  purgeStateOfOtherBrand(persistor.purge);
  if (window.Capacitor) {
    window.BotmanUserAgent?.setAkamaiUserAgent(
      (agent) => logApp("BotmanUserAgent setting agent to:", agent),
      (error) => logApp("BotmanUserAgent unable to set agent:", error),
    );
  }
  replaceWindowOpen();
  await listenForDeepLinks(store);
  window.handlePendingDeepLink = (url, trackingJson) => handlePendingDeepLink(store, url, trackingJson);
  keyboardPlugin.addKeyboardHideListener(() => window.scrollTo({ top: 0, behavior: getScrollBehavior() }));
  listenToPushMessages(store);
  listenToNotificationTaps(store);

  // Before anything is drawn, or the guest would see the home page first.
  const isSignedIn = selectIsAuthenticated(store.getState());
  if (history.location.pathname === "/" && !isSignedIn) history.push("/landing");
  syncRootFontSize();
  // Dialogs and the side menu stand outside of the app's own column.
  document.documentElement.style.fontFamily = brandTheme.typography.defaultFontFamily;
  const firstPage = history.location as RouterLocation;
  // What fills a guest's page is asked for first; its script has come with the others, or is stored.
  preloadScreens(store.getState(), firstPage.pathname);
  if (isSignedIn) await epicsImport;
  const root = createRoot(document.getElementById("root") as HTMLElement);
  renderOverLanding(firstPage.pathname, () => root.render(<App store={store} history={history} />));
  // The phone may end the app while it still waits for the ship.
  if (window.Capacitor) listenToLifecycle(store);
  // A phone's web view translates nothing.
  else patchDomForTranslation();

  // A guest may be quick: the first call must know where to go.
  getNetworkApi().checkNetwork();
  const epicsModule = await epicsImport;
  if (!epicsModule) return root.render(<ScreenUnavailable onRetry={() => window.location.reload()} />);
  runEpics(epicsModule);
  // A guest's home page is asked for before it is drawn, which takes as long as the servers do.
  if (isSignedIn && firstPage.pathname === "/" && selectHasHomePageV2(store.getState())) fetchHomePageContent(store);

  // The rest makes everybody ask the servers: the first page is filled and drawn before.
  const firstPageLoaded = waitForIdle().then(() => waitForActionsToFinish(store, store.getState().app.waiting));
  await waitAtMost(TIME_CONSTANTS.TWO_SECONDS_MS, firstPageLoaded.then(waitForIdle));
  // Several calls, one after another: a server that hangs must not hold up the start for each of them.
  await waitAtMost(TIME_CONSTANTS.THIRTY_SECONDS_MS, syncInBackground(store));
  logApp("started app");
  store.dispatch(appStart());
  // The reports count the first page too. The frame has told of those that a guest opened since.
  if (history.location.key === firstPage.key) store.dispatch(locationChanged(firstPage));
  loadReports();
  fetchScriptsWhenIdle();
}

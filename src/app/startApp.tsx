import { createRoot } from "react-dom/client";
import { loadReports } from "#analytics/whenReportsLoaded";
import { loadBrandFonts } from "#brand/fonts/loadBrandFonts";
import { brandTheme } from "#brand/theme/brandTheme";
import { LocalStore } from "#core/LocalStore";
import { logApp } from "#core/loggers";
import { appVersion, FLEET_CODE } from "#core/settings";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { fetchHomePageContent } from "#features/cruise/home/fetchHomePageContent";
import { getNetworkApi } from "#net/NetworkApi";
import { appStart, locationChanged } from "#state/actions/app";
import type { RootState, RouterLocation } from "#state/RootState";
import { selectIsAuthenticated } from "#state/selectors/account";
import { selectHasHomePageV2 } from "#state/selectors/featureState";
import { waitForActionsToFinish } from "#state/waitForActionsToFinish";
import { fetchChunksWhenIdle, waitForIdle } from "#ui/loading/lazyChunk";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { syncRootFontSize } from "#ui/text/syncRootFontSize";
import { App } from "./App";
import { patchDomForTranslation } from "./patchDomForTranslation";
import { listenToAppLifecycle, setUpPhonePlugins } from "./phone/setUpPhonePlugins";
import { renderOverLanding } from "./renderOverLanding";
import { preloadScreens } from "./routes/preloadScreens";
import { type AppStore, configureAppStore } from "./store/configureAppStore";
import type { AppHistory } from "./store/router";
import { syncInBackground } from "./sync/syncInBackground";

declare global {
  interface Window {
    /** Resolves when the script in `index.html` has loaded "/version.txt". Never rejects. */
    versionRead?: Promise<void>;
  }
}

const VERSION_READ_TIMEOUT_MS = 2000;

/** Waits for the task, but no longer than `limitMs`. */
const waitAtMost = (limitMs: number, task?: Promise<unknown>) =>
  Promise.race([task, new Promise((resolve) => setTimeout(resolve, limitMs))]);

/** Opens the old crew app if an old version of the app has turned this device into a kiosk. */
function redirectKioskToOldCrewApp() {
  const kioskSettings = LocalStore.read("kiosk") as { kioskModeEnabled?: boolean } | null;
  if (kioskSettings?.kioskModeEnabled === true) window.location.assign("/crew/index.html");
}

/** Returns the state that an old version of the app stored, and deletes it from storage. */
function loadLegacyInitialState(): Partial<RootState> {
  redirectKioskToOldCrewApp();
  const legacyState = LocalStore.read("app_state") as Partial<RootState> | null;
  logApp('Legacy "app_state"', legacyState);
  if (legacyState) {
    logApp("Deleting old app state that is no longer needed");
    LocalStore.delete("app_state");
  }
  logApp("Returned initial app state");
  return legacyState ?? {};
}

/** Deletes the stored state if it comes from another brand's app. */
function purgeStateOfOtherBrand(purge: () => void) {
  const storedBrand = LocalStore.read("brand");
  if (storedBrand === FLEET_CODE) return;
  logApp(`Brand changed (${storedBrand} to ${FLEET_CODE}), purging persisted state`);
  purge();
  LocalStore.write("brand", FLEET_CODE);
}

/**
 * Loads everything that the first page doesn't need: background data, analytics and the other chunks. Waits until the
 * first page has its data so that these requests don't slow it down.
 */
async function finishStartup(store: AppStore, history: AppHistory, firstPage: RouterLocation) {
  const firstPageLoaded = waitForIdle().then(() => waitForActionsToFinish(store, store.getState().app.waiting));
  await waitAtMost(TIME_CONSTANTS.TWO_SECONDS_MS, firstPageLoaded.then(waitForIdle));
  // The sync sends several requests one after another. Limit the wait, because a server may not respond.
  await waitAtMost(TIME_CONSTANTS.THIRTY_SECONDS_MS, syncInBackground(store));
  logApp("started app");
  store.dispatch(appStart());
  // Also report the first page to analytics. If the guest has already left it, `useHandleRouteChanges` has reported the
  // new page instead.
  if (history.location.key === firstPage.key) store.dispatch(locationChanged(firstPage));
  loadReports();
  fetchChunksWhenIdle();
}

/** Starts the app. Called once, when the page has loaded and the phone's plugins are ready. */
export async function startApp() {
  logApp("starting app");
  // Load the epics while the first screen is being prepared.
  const epicsImport = import("./epics").catch(() => undefined);
  const legacyState = loadLegacyInitialState();
  await waitAtMost(VERSION_READ_TIMEOUT_MS, window.versionRead);
  logApp("Version", appVersion());
  const { store, persistor, history, runFeatureEpics } = configureAppStore(legacyState);
  logApp("Initialized state", store.getState());

  loadBrandFonts(getNetworkApi().contentAemRoot, store.getState().app.featureFlags.VRX_NEW_FONTS === true);
  purgeStateOfOtherBrand(persistor.purge);
  await setUpPhonePlugins(store);

  // Choose the first page before the first render, or the guest would briefly see the home page.
  const isSignedIn = selectIsAuthenticated(store.getState());
  if (history.location.pathname === "/" && !isSignedIn) history.push("/landing");
  syncRootFontSize();
  // Dialogs and drawers are rendered outside the app's layout, so set the font on the document.
  document.documentElement.style.fontFamily = brandTheme.typography.defaultFontFamily;
  const firstPage = history.location as RouterLocation;
  // Load the first page's chunks. For a signed-in guest, also wait for the epics, because they load the page's data.
  preloadScreens(store.getState(), firstPage.pathname);
  if (isSignedIn) await epicsImport;
  const root = createRoot(document.getElementById("root") as HTMLElement);
  renderOverLanding(firstPage.pathname, () => root.render(<App store={store} history={history} />));
  // Add these listeners now, because the OS may kill the app while it is still waiting for a server.
  if (window.Capacitor) listenToAppLifecycle(store);
  // Browsers can translate the page. A phone's web view can't.
  else patchDomForTranslation();

  // Check the network now so that the first request knows which server to use.
  getNetworkApi().checkNetwork();
  const epicsModule = await epicsImport;
  if (!epicsModule) return root.render(<ScreenUnavailable onRetry={() => window.location.reload()} />);
  runFeatureEpics(epicsModule);
  // Request the home page's data before the page renders. The response arrives while it is rendering.
  if (isSignedIn && firstPage.pathname === "/" && selectHasHomePageV2(store.getState())) fetchHomePageContent(store);
  await finishStartup(store, history, firstPage);
}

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
import { fetchScriptsWhenIdle, waitForIdle } from "#ui/loading/lazyScript";
import { ScreenUnavailable } from "#ui/loading/ScreenUnavailable";
import { syncRootFontSize } from "#ui/text/syncRootFontSize";
import { App } from "./App";
import { patchDomForTranslation } from "./patchDomForTranslation";
import { connectPhone, listenToLifecycle } from "./phone/connectPhone";
import { renderOverLanding } from "./renderOverLanding";
import { preloadScreens } from "./routes/preloadScreens";
import { type AppStore, configureAppStore } from "./store/configureAppStore";
import type { AppHistory } from "./store/router";
import { syncInBackground } from "./sync/syncInBackground";

declare global {
  interface Window {
    /** The page script's reading of "/version.txt"; it never fails. */
    versionRead?: Promise<void>;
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

/**
 * Loads what the first page doesn't need: background data, reports and the other chunks. These requests wait until the
 * first page has its data, so that they don't slow it down.
 */
async function finishStart(store: AppStore, history: AppHistory, firstPage: RouterLocation) {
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

/** Runs once, when the page is there and the phone's bridge, if there is one, is ready. */
export async function startApp() {
  logApp("starting app");
  // On its way while the first screen is drawn.
  const epicsImport = import("./epics").catch(() => undefined);
  const legacyState = loadLegacyInitialState();
  await waitAtMost(VERSION_READ_TIMEOUT_MS, window.versionRead);
  logApp("Version", appVersion());
  const { store, persistor, history, runFeatureEpics } = configureAppStore(legacyState);
  logApp("Initialized state", store.getState());

  loadBrandFonts(getNetworkApi().contentAemRoot, store.getState().app.featureFlags.VRX_NEW_FONTS === true);
  purgeStateOfOtherBrand(persistor.purge);
  await connectPhone(store);

  // Choose the first page before the first render, or the guest would briefly see the home page.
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
  runFeatureEpics(epicsModule);
  // A guest's home page is asked for before it is drawn, which takes as long as the servers do.
  if (isSignedIn && firstPage.pathname === "/" && selectHasHomePageV2(store.getState())) fetchHomePageContent(store);
  await finishStart(store, history, firstPage);
}

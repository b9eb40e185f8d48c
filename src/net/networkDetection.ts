import { logNetwork } from "#core/loggers";
import { settings } from "#core/settings";
import { CONNECTION_TYPES, type ConnectionType, NETWORK_STATES, type NetworkState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";

export const NETWORK_CHECK_TIMEOUT_MS = TIME_CONSTANTS.FIVE_SECONDS_MS;
const FIRST_RECHECK_INTERVAL_MS = TIME_CONSTANTS.ONE_SECOND_MS;
const MAX_RECHECK_INTERVAL_MS = 8 * TIME_CONSTANTS.ONE_MINUTE_MS;
const MIN_CHECK_INTERVAL_MS = TIME_CONSTANTS.ONE_MINUTE_MS;
const MIN_OFFLINE_CHECK_INTERVAL_MS = TIME_CONSTANTS.ONE_SECOND_MS - 1;
/** Connection type when the guest is on the ship's Wi-Fi without an internet plan. */
const WIFI_WITHOUT_INTERNET = "wifi without internet";
type Connection = ConnectionType | typeof WIFI_WITHOUT_INTERNET;

const { SHIP, CLOUD, OFFLINE, PENDING } = NETWORK_STATES;
const DETECTED_MESSAGES = { SHIP: "Set network to ship", CLOUD: "Set to cloud", OFFLINE: "Set to offline" };

interface NetworkDetectionOptions {
  getState(): NetworkState | null;
  onChange(state: NetworkState): void;
  /** Resolves with "ship" on the ship's network. Elsewhere, it resolves with another string or fails. */
  fetchShipCheck(): Promise<string>;
  /** Succeeds if the cloud's servers can be reached. */
  fetchCloudCheck(): Promise<unknown>;
}

/** Detects which servers the device can reach: the ship's, the cloud's or none. */
export function createNetworkDetection({
  getState,
  onChange,
  fetchShipCheck,
  fetchCloudCheck,
}: NetworkDetectionOptions) {
  let lastCheckTime = 0;
  let runningCheck: Promise<void> | null = null;
  let lastConnection: Connection | null | undefined = null;
  /** Aborted when the results of older checks must be ignored, e.g. because the device's connection has changed. */
  let connectionController = new AbortController();
  let isNetworkKnown = false;
  let networkKnownCallbacks: (() => void)[] = [];
  const { recheckNetwork, stopRechecks } = createRecheckTimer(checkNetworkNow);

  function updateNetwork(state: NetworkState) {
    if (state !== getState()) onChange(state);
    isNetworkKnown = state !== PENDING;
    if (!isNetworkKnown) return;
    for (const callback of networkKnownCallbacks) callback();
    networkKnownCallbacks = [];
  }

  /** Resolves when the app has detected its network. */
  const waitUntilNetworkKnown = () =>
    new Promise<void>((resolve) => {
      if (isNetworkKnown) resolve();
      else networkKnownCallbacks.push(resolve);
    });

  const isShipReachable = () =>
    withTimeout(fetchShipCheck()).then(
      (response) => /^ship\r?\n?$/.test(response),
      () => false,
    );

  function isCloudReachable() {
    logNetwork("Check cloud network");
    return fetchCloudCheck().then(
      () => true,
      () => false,
    );
  }

  async function detectNetwork({ skipsShip = false } = {}) {
    const { signal } = connectionController;
    const isOnShip = !skipsShip && (await isShipReachable());
    if (signal.aborted) return;
    if (isOnShip) return applyDetectedNetwork(SHIP);
    const isOnCloud = await isCloudReachable();
    if (!signal.aborted) applyDetectedNetwork(isOnCloud ? CLOUD : OFFLINE);
  }

  function applyDetectedNetwork(state: typeof SHIP | typeof CLOUD | typeof OFFLINE) {
    logNetwork(DETECTED_MESSAGES[state]);
    // In a browser, no plugin reports that the device has joined the ship's network. Repeat the check to detect this.
    const mayChangeUnnoticed = state === OFFLINE || (state === CLOUD && settings.PLATFORM !== "app");
    if (mayChangeUnnoticed) recheckNetwork();
    else stopRechecks();
    updateNetwork(state);
  }

  function isCheckDue() {
    const state = getState();
    // If the device's clock was set back, the difference is negative. Without `Math.abs`, checks could stay blocked for
    // hours.
    const elapsed = Math.abs(Date.now() - lastCheckTime);
    if (!state || state === PENDING || elapsed >= MIN_CHECK_INTERVAL_MS) return true;
    return state === OFFLINE && elapsed >= MIN_OFFLINE_CHECK_INTERVAL_MS;
  }

  /** Checks the network, unless it was checked a moment ago. Resolves when the check has finished. Never rejects. */
  const checkNetwork = async () => (isCheckDue() ? checkNetworkNow() : undefined);

  /** Checks the network, even if it was checked a moment ago. */
  async function checkNetworkNow(): Promise<void> {
    // The platform "web" is a browser on board, which can only reach the ship's network. With test hooks, check the
    // network anyway, because testers can disconnect it.
    if (settings.PLATFORM === "web" && !settings.ENABLE_TEST_HOOKS) return updateNetwork(SHIP);
    logNetwork("...Checking network");
    lastCheckTime = Date.now();
    if (runningCheck) return runningCheck;
    const check = detectNetwork().finally(() => {
      if (runningCheck === check) runningCheck = null;
    });
    runningCheck = check;
    return check;
  }

  /** Ignores the result of the running check, e.g. because the device's connection has changed. */
  function ignoreRunningCheck() {
    connectionController.abort();
    connectionController = new AbortController();
    runningCheck = null;
  }

  /**
   * Makes the next request check the network again. Called when the app moves to the background or returns, because the
   * phone may join another network while asleep. Also ignores the running check: the phone may have interrupted it, and
   * the app would take the failure as a sign that it isn't on the ship's network.
   */
  function forgetNetwork() {
    ignoreRunningCheck();
    isNetworkKnown = false;
    lastCheckTime = 0;
  }

  /** Ignores the result of the running check, and stops repeating checks. */
  function cancelChecks() {
    ignoreRunningCheck();
    stopRechecks();
  }

  /** Called by the diagnostics page after it changes the URLs of the network checks. */
  function restartNetworkCheck() {
    cancelChecks();
    updateNetwork(PENDING);
    return checkNetworkNow();
  }

  /** Called when the phone reports a connection. */
  function nowOnline(connection?: Connection) {
    if (connection === lastConnection && getState() !== OFFLINE) {
      logNetwork("network status is the same as the last status, skipping update");
      return;
    }
    // At startup, a check may already be running before the phone reports its first connection. Don't cancel that
    // check.
    if (lastConnection) cancelChecks();
    lastConnection = connection;
    updateNetwork(PENDING);
    // The ship's servers can't be reached over mobile data, so check only the cloud.
    if (connection === CONNECTION_TYPES.CELLULAR) detectNetwork({ skipsShip: true });
    else checkNetworkNow();
  }

  /**
   * Called when the phone reports that it has lost its connection. Resets `lastConnection`, because the next connection
   * may be to another network of the same type.
   */
  function nowOffline(connection?: ConnectionType) {
    // Android also reports Wi-Fi without internet access as "not connected", and does so again whenever the signal
    // changes.
    if (connection === CONNECTION_TYPES.WIFI) {
      // On board, the satellite connection comes and goes while the device stays on the same Wi-Fi.
      const isSameWifi = lastConnection === connection && getState() === SHIP;
      if (isSameWifi || lastConnection === WIFI_WITHOUT_INTERNET) checkNetwork();
      else nowOnline(WIFI_WITHOUT_INTERNET);
      return;
    }
    cancelChecks();
    lastConnection = CONNECTION_TYPES.NONE;
    // The network is still being detected. `cancelChecks` has ended the running check, so start a new one.
    if (getState() === PENDING) {
      checkNetworkNow();
      return;
    }
    recheckNetwork();
    updateNetwork(OFFLINE);
  }

  return {
    checkNetwork,
    forgetNetwork,
    restartNetworkCheck,
    updateNetwork,
    nowOnline,
    nowOffline,
    /**
     * Whether the network state is up to date. False after the app starts, moves to the background or returns, and
     * after the device's connection changes, until the app has detected its network.
     */
    isNetworkKnown: () => isNetworkKnown,
    waitUntilNetworkKnown,
  };
}

/** Creates a timer that repeats the check after 1, 2, 4 … 256 seconds, and then stops. */
function createRecheckTimer(recheck: () => void) {
  let nextInterval = FIRST_RECHECK_INTERVAL_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    /** Schedules the next check, unless one is already scheduled. */
    recheckNetwork() {
      if (timer || nextInterval > MAX_RECHECK_INTERVAL_MS) return;
      timer = setTimeout(() => {
        timer = undefined;
        recheck();
      }, nextInterval);
      nextInterval *= 2;
    },
    stopRechecks() {
      clearTimeout(timer);
      timer = undefined;
      nextInterval = FIRST_RECHECK_INTERVAL_MS;
    },
  };
}

function withTimeout<Value>(promise: Promise<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    const error = new Error(`Network call timed out at ${NETWORK_CHECK_TIMEOUT_MS} ms`);
    const timer = setTimeout(reject, NETWORK_CHECK_TIMEOUT_MS, error);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

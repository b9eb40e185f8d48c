import { logNetwork } from "#core/loggers";
import { settings } from "#core/settings";
import { CONNECTION_TYPES, type ConnectionType, NETWORK_STATES, type NetworkState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";

export const NETWORK_CHECK_TIMEOUT_MS = TIME_CONSTANTS.FIVE_SECONDS_MS;
const FIRST_RECHECK_INTERVAL_MS = TIME_CONSTANTS.ONE_SECOND_MS;
const MAX_RECHECK_INTERVAL_MS = 8 * TIME_CONSTANTS.ONE_MINUTE_MS;
const MIN_CHECK_INTERVAL_MS = TIME_CONSTANTS.ONE_MINUTE_MS;
const MIN_OFFLINE_CHECK_INTERVAL_MS = TIME_CONSTANTS.ONE_SECOND_MS - 1;
/** As the ship's is for a guest without a plan. */
const WIFI_WITHOUT_INTERNET = "wifi without internet";
type Connection = ConnectionType | typeof WIFI_WITHOUT_INTERNET;

interface NetworkDetectionOptions {
  getState(): NetworkState | null;
  onChange(state: NetworkState): void;
  /** The text with which the ship's network answers, from anywhere else something else or nothing. */
  fetchShipCheck(): Promise<string>;
  /** Succeeds wherever the cloud can be reached. */
  fetchCloudCheck(): Promise<unknown>;
}

/** Finds out which servers the device can reach: the ship's, the cloud's or none. */
export function createNetworkDetection({
  getState,
  onChange,
  fetchShipCheck,
  fetchCloudCheck,
}: NetworkDetectionOptions) {
  let lastCheckTime = 0;
  let runningCheck: Promise<void> | null = null;
  /** Grows with each change of the connection. What a check finds on a former one tells nobody. */
  let connectionVersion = 0;
  /** The last delay of the doubling re-checks, null when they start anew. */
  let recheckInterval: number | null = null;
  let recheckTimer: ReturnType<typeof setTimeout> | undefined;
  let lastConnection: Connection | null | undefined = null;
  let resolveNetworkKnown: (() => void) | undefined;
  let networkKnownPromise = new Promise<void>((resolve) => {
    resolveNetworkKnown = resolve;
  });

  function updateNetwork(state: NetworkState) {
    if (state !== getState()) onChange(state);
    if (state !== NETWORK_STATES.PENDING) {
      resolveNetworkKnown?.();
      resolveNetworkKnown = undefined;
    } else if (!resolveNetworkKnown) {
      networkKnownPromise = new Promise((resolve) => {
        resolveNetworkKnown = resolve;
      });
    }
  }

  function recheckNetwork() {
    if (recheckTimer) return;
    recheckInterval = recheckInterval ? recheckInterval * 2 : FIRST_RECHECK_INTERVAL_MS;
    if (recheckInterval > MAX_RECHECK_INTERVAL_MS) return;
    recheckTimer = setTimeout(() => {
      recheckTimer = undefined;
      startNetworkCheck();
    }, recheckInterval);
  }

  function stopRechecks() {
    recheckInterval = null;
    clearTimeout(recheckTimer);
    recheckTimer = undefined;
  }

  async function checkShipNetwork(connection: number) {
    const answer = await withTimeout(fetchShipCheck());
    if (!/^ship\r?\n?$/.test(answer)) throw new Error("Response from myip is not ship");
    if (connection !== connectionVersion) return;
    logNetwork("Set network to ship");
    updateNetwork(NETWORK_STATES.SHIP);
    stopRechecks();
  }

  async function checkCloudNetwork(connection: number) {
    if (connection !== connectionVersion) return;
    logNetwork("Check cloud network");
    const isCloudReachable = await fetchCloudCheck().then(
      () => true,
      () => false,
    );
    if (connection !== connectionVersion) return;
    if (!isCloudReachable) {
      logNetwork("Set to offline");
      recheckNetwork();
      updateNetwork(NETWORK_STATES.OFFLINE);
      return;
    }
    logNetwork("Set to cloud");
    // No plugin tells a browser that it came on board, so it keeps looking.
    if (settings.PLATFORM === "app") stopRechecks();
    else recheckNetwork();
    updateNetwork(NETWORK_STATES.CLOUD);
  }

  function isCheckDue() {
    const state = getState();
    // A clock that was set back mustn't keep the app from looking.
    const elapsed = Math.abs(Date.now() - lastCheckTime);
    if (!state || state === NETWORK_STATES.PENDING || elapsed >= MIN_CHECK_INTERVAL_MS) return true;
    return state === NETWORK_STATES.OFFLINE && elapsed >= MIN_OFFLINE_CHECK_INTERVAL_MS;
  }

  /** Ends when the check that it started or joined has ended, at once when it is too early for another. Never fails. */
  const checkNetwork = async () => (isCheckDue() ? startNetworkCheck() : undefined);

  /** `checkNetwork`, however short ago the last look was. */
  async function startNetworkCheck(): Promise<void> {
    if (settings.PLATFORM === "web" && !settings.ENABLE_TEST_HOOKS) return updateNetwork(NETWORK_STATES.SHIP);
    logNetwork("...Checking network");
    lastCheckTime = Date.now();
    if (runningCheck) return runningCheck;
    const connection = connectionVersion;
    const check = checkShipNetwork(connection)
      .catch(() => checkCloudNetwork(connection))
      .finally(() => {
        if (runningCheck === check) runningCheck = null;
      });
    runningCheck = check;
    return check;
  }

  /** What was found of the former connection, or is still looked for, doesn't count any more. */
  function cancelChecks() {
    connectionVersion++;
    runningCheck = null;
    stopRechecks();
  }

  /** For the diagnostics, which have it look at other addresses. */
  function restartNetworkCheck() {
    cancelChecks();
    updateNetwork(NETWORK_STATES.PENDING);
    return startNetworkCheck();
  }

  /** The phone reports a connection. */
  function nowOnline(connection?: Connection) {
    if (connection === lastConnection && getState() !== NETWORK_STATES.OFFLINE) {
      logNetwork("network status is the same as the last status, skipping update");
      return;
    }
    // A start may look before the phone has told its first connection.
    if (lastConnection) cancelChecks();
    lastConnection = connection;
    updateNetwork(NETWORK_STATES.PENDING);
    // The ship can't be reached over the phone's own line.
    if (connection === CONNECTION_TYPES.CELLULAR) checkCloudNetwork(connectionVersion);
    else startNetworkCheck();
  }

  /** The phone reports that it has lost its connection. What comes next is another one, also of the same kind. */
  function nowOffline(connection?: ConnectionType) {
    // Android says so as well of a Wi-Fi without the internet, and again whenever the signal changes.
    if (connection === CONNECTION_TYPES.WIFI) {
      // On board the internet comes and goes with the satellites, on the same Wi-Fi.
      const isSame = lastConnection === connection && getState() === NETWORK_STATES.SHIP;
      if (isSame || lastConnection === WIFI_WITHOUT_INTERNET) checkNetwork();
      else nowOnline(WIFI_WITHOUT_INTERNET);
      return;
    }
    cancelChecks();
    lastConnection = CONNECTION_TYPES.NONE;
    if (getState() === NETWORK_STATES.PENDING) {
      startNetworkCheck();
      return;
    }
    recheckNetwork();
    updateNetwork(NETWORK_STATES.OFFLINE);
  }

  return {
    checkNetwork,
    checkAnew: restartNetworkCheck,
    updateNetwork,
    nowOnline,
    nowOffline,
    /** Whether this start has found its network. Until then the state is that of the last start, or none. */
    isNetworkKnown: () => !resolveNetworkKnown,
    networkKnown: () => networkKnownPromise,
  };
}

function withTimeout<Value>(promise: Promise<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    const error = new Error(`Network call timed out at ${NETWORK_CHECK_TIMEOUT_MS} ms`);
    const timer = setTimeout(reject, NETWORK_CHECK_TIMEOUT_MS, error);
    promise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

import { registerTestHook } from "#core/registerTestHook";
import { settings } from "#core/settings";
import { getNetworkApi } from "#net/NetworkApi";

type NetworkCheck = "shipNetworkCheck" | "cloudNetworkCheck";

/** Check URLs of the disabled networks, kept to restore them later. */
const originalCheckUrls: Partial<Record<NetworkCheck, string>> = {};

const createNetworkDisabler = (check: NetworkCheck) => () => {
  const api = getNetworkApi();
  if (api[check] !== settings.UNREACHABLE_URL) originalCheckUrls[check] = api[check];
  api[check] = settings.UNREACHABLE_URL;
  return api.restartNetworkCheck();
};

const createNetworkEnabler = (check: NetworkCheck) => () => {
  const api = getNetworkApi();
  api[check] = originalCheckUrls[check] ?? api[check];
  return api.restartNetworkCheck();
};

/** Functions that simulate the loss of a network. Each one resolves when the app has checked its networks again. */
export const networkTestHooks = {
  disableShipNetwork: createNetworkDisabler("shipNetworkCheck"),
  enableShipNetwork: createNetworkEnabler("shipNetworkCheck"),
  disableCloudNetwork: createNetworkDisabler("cloudNetworkCheck"),
  enableCloudNetwork: createNetworkEnabler("cloudNetworkCheck"),
};

for (const [name, hook] of Object.entries(networkTestHooks)) registerTestHook(name, hook);

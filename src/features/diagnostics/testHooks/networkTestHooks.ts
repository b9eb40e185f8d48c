import { registerTestHook } from "#core/registerTestHook";
import { settings } from "#core/settings";
import { getNetworkApi } from "#net/NetworkApi";

type NetworkCheck = "shipNetworkCheck" | "cloudNetworkCheck";

/** Original check URLs of the disabled networks, kept so that each network can be enabled again. */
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

/**
 * Functions that simulate losing and regaining a network. Each returns a promise that resolves after a new network
 * check.
 */
export const networkTestHooks = {
  disableShipNetwork: createNetworkDisabler("shipNetworkCheck"),
  enableShipNetwork: createNetworkEnabler("shipNetworkCheck"),
  disableCloudNetwork: createNetworkDisabler("cloudNetworkCheck"),
  enableCloudNetwork: createNetworkEnabler("cloudNetworkCheck"),
};

for (const [name, hook] of Object.entries(networkTestHooks)) registerTestHook(name, hook);

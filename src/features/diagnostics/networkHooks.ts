import { registerTestHook } from "#core/registerTestHook";
import { settings } from "#core/settings";
import { getNetworkApi } from "#net/NetworkApi";

type NetworkCheck = "shipNetworkCheck" | "cloudNetworkCheck";

/** The addresses of the networks that are cut. */
const saved: Partial<Record<NetworkCheck, string>> = {};

const cut = (check: NetworkCheck) => () => {
  const api = getNetworkApi();
  if (api[check] !== settings.UNREACHABLE_URL) saved[check] = api[check];
  api[check] = settings.UNREACHABLE_URL;
  return api.checkAnew();
};

const restore = (check: NetworkCheck) => () => {
  const api = getNetworkApi();
  api[check] = saved[check] ?? api[check];
  return api.checkAnew();
};

/** Each makes the app look for its network again, and ends when it knows it. */
export const networkHooks = {
  disableShipNetwork: cut("shipNetworkCheck"),
  enableShipNetwork: restore("shipNetworkCheck"),
  disableCloudNetwork: cut("cloudNetworkCheck"),
  enableCloudNetwork: restore("cloudNetworkCheck"),
};

for (const [name, hook] of Object.entries(networkHooks)) registerTestHook(name, hook);

import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { setContentRootsReader } from "#core/contentUrls";
import { settings } from "#core/settings";
import { NETWORK_STATES, type NetworkState } from "#core/states";
import { runPluginAction } from "#native/bridge";
import { createHttpClient, postToMarketingService } from "./createHttpClient";
import { createNetworkDetection, NETWORK_CHECK_TIMEOUT_MS } from "./networkDetection";
import type { RequestOptions } from "./RequestOptions";
import { CLOUD_BASE_URL, CLOUD_SERVER_ROOTS, SHIP_SERVER_ROOTS } from "./serverRoots";
import { watchPhoneNetwork } from "./watchPhoneNetwork";

const { SHIP_BASE } = settings;

/**
 * Functions that read the app's state. The client calls them for each request, so a new sign-in or ship takes effect
 * immediately.
 */
export interface NetworkApiOptions {
  getShipCode(): string | null | undefined;
  getNetworkState(): NetworkState | null;
  getToken(): string | null | undefined;
  onNetworkChanged(state: NetworkState): void;
}

export type NetworkApi = ReturnType<typeof createApiClient>;

/**
 * Creates the client for the operator's servers. It uses the ship's or the cloud's servers, depending on the network.
 */
export function createApiClient({ getShipCode, getNetworkState, getToken, onNetworkChanged }: NetworkApiOptions) {
  const isCloudNetwork = () => {
    const state = getNetworkState();
    return state === NETWORK_STATES.CLOUD || (!state && settings.PLATFORM === "local");
  };
  const getServerRoots = () => (isCloudNetwork() ? CLOUD_SERVER_ROOTS : SHIP_SERVER_ROOTS);
  const { getAppParams, fetchJson, fetchOkResponse } = createHttpClient({ getShipCode, getToken });

  function getContentUrl(path: string) {
    if (path.startsWith("/anchor")) return getServerRoots().anchor + path;
    // In the cloud, `onboard_assets` contains a folder for each ship.
    const shipFolder = `onboard_assets/${getShipCode()?.toLowerCase() ?? ""}`;
    const url = getServerRoots().content + (isCloudNetwork() ? path.replace("onboard_assets", shipFolder) : path);
    return `${url}${url.includes("?") ? "&" : "?"}${new URLSearchParams(getAppParams())}`;
  }

  const networkDetector = createNetworkDetection({
    getState: getNetworkState,
    onChange: onNetworkChanged,
    async fetchShipCheck() {
      const headers = settings.ENABLE_TEST_HOOKS ? { "x-mobile-app": "true", "x-test-ship": "true" } : undefined;
      // Bypass the cache. Otherwise, a cached response from the ship's network could be returned ashore.
      const response = await fetch(api.shipNetworkCheck, { cache: "no-store", credentials: "omit", headers });
      if (!response.ok) throw new Error(`Could not validate myip: ${response.status}`);
      return response.text();
    },
    fetchCloudCheck: () => fetchJson(api.cloudNetworkCheck, { cache: "no-store", timeout: NETWORK_CHECK_TIMEOUT_MS }),
  });

  /**
   * Throws if the app is offline. Also starts a network check so that the next request goes to the right server. A
   * request that changes data is never repeated, so it waits until the right server is known.
   */
  async function assertOnline(method = "GET") {
    networkDetector.checkNetwork();
    if (method !== "GET") await networkDetector.waitUntilNetworkKnown();
    if (getNetworkState() === NETWORK_STATES.OFFLINE) throw new TypeError("No Network");
  }

  /**
   * Sends a request immediately, even if the app hasn't detected the network yet. Once the network is known, sends the
   * request again if it went to the wrong server, or failed because the stored network state was still
   * "OFFLINE".
   */
  async function retryWhenNetworkIsKnown(request: () => Promise<unknown>): Promise<unknown> {
    if (networkDetector.isNetworkKnown()) return request();
    const firstAttemptRoots = getNetworkState() === NETWORK_STATES.OFFLINE ? undefined : getServerRoots();
    let hasResponse = false;
    const firstAttempt = request().then((reply) => {
      hasResponse = true;
      return reply;
    });
    const secondAttempt = networkDetector
      .waitUntilNetworkKnown()
      .then(() => (hasResponse || getServerRoots() === firstAttemptRoots ? firstAttempt : request()));
    return Promise.race([firstAttempt.catch(() => secondAttempt), secondAttempt]);
  }

  const createJsonRequest =
    (root: keyof typeof SHIP_SERVER_ROOTS, method?: string) =>
    async (path: string, options?: RequestOptions): Promise<unknown> => {
      await assertOnline(method);
      // Without "no-store", browsers delay a request while an identical one is pending.
      return fetchJson(getServerRoots()[root] + path, { cache: "no-store", ...options, ...(method && { method }) });
    };

  const createBlobRequest = (method: string) => async (path: string, options?: RequestOptions) => {
    await assertOnline(method);
    return (await fetchOkResponse("blob", getServerRoots().aemNew + path, { ...options, method })).blob();
  };

  const api = {
    ...networkDetector,
    /**
     * URLs of the two network checks. The diagnostics page may replace them. The check for the ship uses a URL of the
     * cloud server, too: on a ship's network, the response is "ship", even without internet access.
     */
    shipNetworkCheck: `${CLOUD_BASE_URL}/myip`,
    cloudNetworkCheck: `${CLOUD_SERVER_ROOTS.api}/shipinfo/v1.0.0/ship`,

    shipNetworkApiRoot: SHIP_SERVER_ROOTS.api,
    cloudNetworkApiRoot: CLOUD_SERVER_ROOTS.api,
    contentAemRoot: SHIP_BASE,
    get apiRoot() {
      return getServerRoots().api;
    },
    get contentRoot() {
      return getServerRoots().content;
    },
    get anchorCMSRoot() {
      return getServerRoots().anchor;
    },

    getJson: (path: string, options?: RequestOptions) =>
      retryWhenNetworkIsKnown(() => createJsonRequest("api")(path, options)),
    postJson: createJsonRequest("api", "POST"),
    putJson: createJsonRequest("api", "PUT"),
    deleteJson: createJsonRequest("api", "DELETE"),
    fetchJsonAem: createJsonRequest("aem", "POST"),
    fetchJsonAemGet: createJsonRequest("aem", "GET"),
    fetchJsonAemNew: createBlobRequest("POST"),
    fetchJsonAemGetNew: createBlobRequest("GET"),

    /** Downloads a file from the cloud's guest API, on any network, and returns its bytes. */
    async getCloudFile(path: string, options?: RequestOptions) {
      await assertOnline();
      return (await fetchOkResponse("blob", CLOUD_SERVER_ROOTS.api + path, options)).arrayBuffer();
    },

    getContentJson: (path: string, options?: RequestOptions) =>
      retryWhenNetworkIsKnown(async () => {
        await assertOnline();
        return fetchJson(getContentUrl(path), { credentials: "same-origin", ...options });
      }),
    /** Don't call this with an external URL, because the request contains the guest's token. */
    async getAemContentJson(path: string, options?: RequestOptions) {
      await assertOnline();
      return fetchJson(ABSOLUTE_URL_PATTERN.test(path) ? path : SHIP_BASE + path, options);
    },
    async getContentText(path: string, options?: RequestOptions) {
      await assertOnline();
      return (await fetchOkResponse("text", getContentUrl(path), options)).text();
    },
    async getContentBlob(path: string, options?: RequestOptions) {
      await assertOnline();
      return (await fetchOkResponse("blob", getContentUrl(path), options)).blob();
    },
    async getContentStream(path: string, options?: RequestOptions) {
      await assertOnline();
      return (await fetchOkResponse("stream", getContentUrl(path), options)).body;
    },
    async getContentURL(path: string) {
      await networkDetector.checkNetwork();
      return getContentUrl(path);
    },
    getContentURLInPath: (folder: string, name?: string | null) => (name ? getContentUrl(`${folder}/${name}`) : null),

    iterablePostJson: postToMarketingService,
  };
  return api;
}

let networkApi: NetworkApi | undefined;

interface CookiesPlugin {
  setCookie(options: { url: string }): unknown;
}

/** Creates the app's only API client. Called once at startup. */
export function createNetworkApi(options: NetworkApiOptions): NetworkApi {
  if (networkApi) throw new Error("The network api object has already been created");
  networkApi = createApiClient(options);
  setContentRootsReader(getNetworkApi, () => {
    const state = options.getNetworkState();
    return state === NETWORK_STATES.SHIP || state === NETWORK_STATES.CLOUD;
  });
  for (const { api: url } of [SHIP_SERVER_ROOTS, CLOUD_SERVER_ROOTS])
    runPluginAction("CapacitorCookies", (cookies: CookiesPlugin) => cookies.setCookie({ url }));
  watchPhoneNetwork(networkApi);
  return networkApi;
}

export function getNetworkApi(): NetworkApi {
  if (!networkApi) throw new Error("The network api object is not created yet");
  return networkApi;
}

/** Returns the URL of the server that requests currently go to, for error reports. */
export const getCurrentApiRoot = () => networkApi?.apiRoot;

import type { ApiError } from "#core/ApiError";
import { ABSOLUTE_URL_PATTERN } from "#core/absoluteUrlPattern";
import { setContentRootsReader } from "#core/contentUrls";
import { logNetwork } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";
import { removeNulls } from "#core/removeNulls";
import { appVersion, settings } from "#core/settings";
import { NETWORK_STATES, type NetworkState } from "#core/states";
import { TIME_CONSTANTS } from "#core/timeConstants";
import { runPluginAction } from "#native/bridge";
import { createNetworkDetection, NETWORK_CHECK_TIMEOUT_MS } from "./networkDetection";
import type { RequestOptions } from "./RequestOptions";
import { watchPhoneNetwork } from "./watchPhoneNetwork";

const { SHIP_BASE, CLOUD_SERVER, ADDITIONAL_HEADER } = settings;
const CLOUD_BASE_URL = /^(https?:)?\//i.test(CLOUD_SERVER) ? CLOUD_SERVER : `https://${CLOUD_SERVER}`;
const SHIP_AEM_URL = settings.SHIP_AEM_URL || CLOUD_BASE_URL;
const CLOUD_AEM_URL = settings.CLOUD_AEM_URL || CLOUD_BASE_URL;

const SHIP_SERVER_ROOTS = {
  api: `${SHIP_BASE}/vrx-ds-ship/api`,
  content: `${SHIP_BASE}/content`,
  anchor: SHIP_BASE,
  aem: `${SHIP_AEM_URL}/api`,
  aemNew: `${SHIP_AEM_URL}/secondary/api`,
};
const CLOUD_SERVER_ROOTS: typeof SHIP_SERVER_ROOTS = {
  api: `${CLOUD_BASE_URL}/ds-public/api`,
  content: `${CLOUD_BASE_URL}/content`,
  anchor: `${CLOUD_BASE_URL}/ds-public/api`,
  aem: `${CLOUD_AEM_URL}/api`,
  aemNew: `${CLOUD_AEM_URL}/secondary/api`,
};

/** What the client reads from the state at each request, so that a sign-in or another ship counts for the next one. */
export interface NetworkApiOptions {
  getShipCode(): string | null | undefined;
  getNetworkState(): NetworkState | null;
  getToken(): string | null | undefined;
  onNetworkChanged(state: NetworkState): void;
}

export type NetworkApi = ReturnType<typeof createApiClient>;

/** The client through which the app talks to the operator's servers: the ship's or the cloud's, whichever it reaches. */
export function createApiClient({ getShipCode, getNetworkState, getToken, onNetworkChanged }: NetworkApiOptions) {
  const isCloudNetwork = () => {
    const state = getNetworkState();
    return state === NETWORK_STATES.CLOUD || (!state && settings.PLATFORM === "local");
  };
  const getServerRoots = () => (isCloudNetwork() ? CLOUD_SERVER_ROOTS : SHIP_SERVER_ROOTS);

  const getAppParams = () => ({
    shipCode: getShipCode() ?? "",
    platform: settings.PLATFORM,
    version: appVersion() || "unknown",
  });

  function getContentUrl(path: string) {
    if (path.startsWith("/anchor")) return getServerRoots().anchor + path;
    const shipFolder = `onboard_assets/${getShipCode()?.toLowerCase() ?? ""}`;
    const url = getServerRoots().content + (isCloudNetwork() ? path.replace("onboard_assets", shipFolder) : path);
    return `${url}${url.includes("?") ? "&" : "?"}${new URLSearchParams(getAppParams())}`;
  }

  function addParamsToUrl(url: string, { searchParams, noParams }: RequestOptions) {
    if (noParams) return url;
    const address = new URL(url, location.href);
    for (const [name, value] of Object.entries({ ...searchParams, ...getAppParams() })) {
      address.searchParams.set(name, String(value));
    }
    return address.href;
  }

  function buildHeaders({ headers, noToken }: RequestOptions) {
    const [name, value] = ADDITIONAL_HEADER.split(":");
    const token = getToken();
    const { authToken, ...others } = {
      ...headers,
      ...(token && { authToken: token }),
      "x-mobile-app": "ship",
      ...(name && value && { [name]: value }),
    } as Record<string, string>;
    return authToken && !noToken ? { ...others, authToken } : others;
  }

  /** Sends a request. The time limit holds for the answer's body too, but not for a stream's. */
  function send(url: string, options: RequestOptions, isStream = false): Promise<Response> {
    const { method, body, cache, credentials = "include" } = options;
    const { controller = new AbortController(), timeout = TIME_CONSTANTS.ONE_MINUTE_MS } = options;
    const init = { method, cache, credentials, headers: buildHeaders(options), body: toRequestBody(body) };
    const address = addParamsToUrl(url, options);
    logNetwork("Fetch", () => ({ url: address, ...describeRequest(options) }));
    if (isStream) return fetch(address, init);

    const timeoutPromise = new Promise<never>((_resolve, reject) => {
      setTimeout(() => {
        const error = Object.assign(new Error(`Network call timed out at ${timeout} ms`), { path: url });
        controller.abort(error);
        reject(error);
      }, timeout);
    });
    return Promise.race([fetch(address, { ...init, signal: controller.signal }), timeoutPromise]);
  }

  async function fetchJson(url: string, options: RequestOptions = {}): Promise<unknown> {
    try {
      const reply = await readJson(await send(url, options));
      return options.withNulls ? reply : removeNulls(reply);
    } catch (error) {
      throw toApiError(error, url, options);
    }
  }

  async function fetchOkResponse(kind: "text" | "blob" | "stream", url: string, options: RequestOptions = {}) {
    logNetwork(`Fetching ${kind}: ${url}`);
    const response = await send(url, options, kind === "stream");
    if (response.ok) return response;
    logNetwork(`Error fetching ${kind}:${response.statusText}`);
    throw new Error(response.statusText);
  }

  const networkDetector = createNetworkDetection({
    getState: getNetworkState,
    onChange: onNetworkChanged,
    async fetchShipCheck() {
      const headers = settings.ENABLE_TEST_HOOKS ? { "x-mobile-app": "true", "x-test-ship": "true" } : undefined;
      // An answer kept from the ship would hold ashore, too.
      const response = await fetch(api.shipNetworkCheck, { cache: "no-store", credentials: "omit", headers });
      if (!response.ok) throw new Error(`Could not validate myip: ${response.status}`);
      return response.text();
    },
    fetchCloudCheck: () => fetchJson(api.cloudNetworkCheck, { cache: "no-store", timeout: NETWORK_CHECK_TIMEOUT_MS }),
  });

  /**
   * Refuses at once while offline, and has the network checked again for the next request. What changes something is
   * sent only once, so it waits until it is known to which server.
   */
  async function assertOnline(method = "GET") {
    networkDetector.checkNetwork();
    if (method !== "GET") await networkDetector.networkKnown();
    if (getNetworkState() === NETWORK_STATES.OFFLINE) throw new TypeError("No Network");
  }

  /**
   * The first requests of a start are made before its network is known. What went to the wrong servers, or was refused
   * because the last start ended offline, is asked for again.
   */
  async function read(request: () => Promise<unknown>): Promise<unknown> {
    if (networkDetector.isNetworkKnown()) return request();
    const firstAttemptRoots = getNetworkState() === NETWORK_STATES.OFFLINE ? undefined : getServerRoots();
    let hasResponse = false;
    const firstAttempt = request().then((reply) => {
      hasResponse = true;
      return reply;
    });
    const secondAttempt = networkDetector
      .networkKnown()
      .then(() => (hasResponse || getServerRoots() === firstAttemptRoots ? firstAttempt : request()));
    return Promise.race([firstAttempt.catch(() => secondAttempt), secondAttempt]);
  }

  const json =
    (root: keyof typeof SHIP_SERVER_ROOTS, method?: string) =>
    async (path: string, options?: RequestOptions): Promise<unknown> => {
      await assertOnline(method);
      // Without "no-store" the browser holds a request back while an equal one hangs.
      return fetchJson(getServerRoots()[root] + path, { cache: "no-store", ...options, ...(method && { method }) });
    };

  const createBlobRequest = (method: string) => async (path: string, options?: RequestOptions) => {
    await assertOnline(method);
    return (await fetchOkResponse("blob", getServerRoots().aemNew + path, { ...options, method })).blob();
  };

  const api = {
    ...networkDetector,
    /** The diagnostics put other addresses here. */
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

    getJson: (path: string, options?: RequestOptions) => read(() => json("api")(path, options)),
    postJson: json("api", "POST"),
    putJson: json("api", "PUT"),
    deleteJson: json("api", "DELETE"),
    fetchJsonAem: json("aem", "POST"),
    fetchJsonAemGet: json("aem", "GET"),
    fetchJsonAemNew: createBlobRequest("POST"),
    fetchJsonAemGetNew: createBlobRequest("GET"),

    /** From the cloud's guest API on any network, as it came. */
    async getCloudFile(path: string, options?: RequestOptions) {
      await assertOnline();
      return (await fetchOkResponse("blob", CLOUD_SERVER_ROOTS.api + path, options)).arrayBuffer();
    },

    getContentJson: (path: string, options?: RequestOptions) =>
      read(async () => {
        await assertOnline();
        return fetchJson(getContentUrl(path), { credentials: "same-origin", ...options });
      }),
    /** Never for a foreign address: the guest's token goes with it. */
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

    /** The marketing service, which isn't the operator's: it gets nothing but its own key. */
    async iterablePostJson(path: string, options: RequestOptions, config: RequestOptions["config"]) {
      if (!config?.baseUrl || !config.apiKey) {
        logNetwork("Iterable API config not provided");
        throw new Error("Iterable API config not provided");
      }
      const url = config.baseUrl + path;
      const headers = { "Api-Key": config.apiKey, "Content-Type": "application/json", ...options.headers };
      try {
        return await readJson(
          await fetch(url, { method: "POST", headers, body: toRequestBody(options.body), credentials: "omit" }),
          "Iterable API",
        );
      } catch (error) {
        throw toApiError(error, url, options);
      }
    },
  };
  return api;
}

const toRequestBody = (body: unknown) => (typeof body === "string" ? body : JSON.stringify(body));

/** The parsed body, the number 204 when there is none or it says null, else a failure that carries what the server said. */
async function readJson(response: Response, service: "API" | "Iterable API" = "API"): Promise<unknown> {
  const { ok, status, statusText, headers, url } = response;
  if (ok) return status === 204 ? 204 : ((await response.json()) ?? 204);
  const text = await response.text();
  logNetwork(`${service} response`, { url, status, statusText });
  logNetwork(`${service} text`, text);
  const answer = { status, statusText, headers: Object.fromEntries(headers), data: parseJsonOrText(text) };
  const message = statusText || (service === "API" ? "Request failed" : "Iterable API request failed");
  throw Object.assign(new Error(message), answer);
}

function parseJsonOrText(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** A request for logs and reports: without body, and without what signs the guest in. */
export function describeRequest({ headers, method, searchParams, noParams, noToken, timeout }: RequestOptions) {
  const { key, ...others } = headers ?? {};
  return redactCredentials({ method, headers: others, searchParams, noParams, noToken, timeout });
}

function toApiError(error: unknown, url: string, options: RequestOptions): ApiError {
  const { message, name, stack, status, statusText, headers, data } = error as ApiError;
  const failure = { message, name, stack, ...redactCredentials({ url }), options: describeRequest(options) };
  logNetwork("Throwing error:", failure);
  return status ? { ...failure, status, statusText, headers, data } : failure;
}

let networkApi: NetworkApi | undefined;

interface CookiesPlugin {
  setCookie(options: { url: string }): unknown;
}

/** Start-up makes the one client. */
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

/** For reports: which server a request just now goes to. */
export const getCurrentApiRoot = () => networkApi?.apiRoot;

import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { NETWORK_STATES, type NetworkState } from "#core/states";
import type { NetworkApi } from "./NetworkApi";

/** Network that the device is connected to. `customResponses` overrides the responses for individual paths. */
let network: "ship" | "cloud" | "none";
let customResponses: Record<string, () => Response | Promise<Response>>;
let requests: { at: number; url: URL; init: RequestInit }[];

const SHIP = "https://ship.test";
const CLOUD = "https://cloud.test";
const { PENDING, OFFLINE } = NETWORK_STATES;

/** Creates an API client, as if the app had just restarted. `lastState` is the network state from the last session. */
async function start(lastState: NetworkState | null = null) {
  vi.resetModules();
  const { setCredentialsReader } = await import("#core/redactCredentials");
  const { createApiClient } = await import("./NetworkApi");
  setCredentialsReader(() => ({ token: "secret-token" }));
  const states: [number, NetworkState][] = [];
  const startTime = Date.now();
  let state = lastState;
  const api = createApiClient({
    getShipCode: () => "XY",
    getNetworkState: () => state,
    getToken: () => "secret-token",
    onNetworkChanged(next) {
      state = next;
      states.push([Date.now() - startTime, next]);
    },
  });
  return { api, states };
}

const json = (body: unknown, init?: ResponseInit) => new Response(JSON.stringify(body), init);
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const requestsTo = (path: string) => requests.filter(({ url }) => url.pathname.endsWith(path));

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(window, { config: { SHIP_BASE: SHIP, CLOUD_SERVER: CLOUD, PLATFORM: "app" } });
  network = "cloud";
  customResponses = {};
  requests = [];
  vi.stubGlobal("fetch", async (address: string, init: RequestInit = {}) => {
    const url = new URL(address);
    requests.push({ at: Date.now(), url, init });
    const createResponse = Object.entries(customResponses).find(([path]) => url.pathname.endsWith(path))?.[1];
    if (createResponse) return createResponse();
    if (network === "none" || (url.origin === SHIP && network !== "ship")) throw new TypeError("Failed to fetch");
    return url.pathname === "/myip" ? new Response(network === "ship" ? "ship\n" : "1.2.3.4") : json({});
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  delete window.config;
  delete window.Capacitor;
});

test.each([
  ["ship", ["SHIP"]],
  ["cloud", ["CLOUD"]],
  ["none", ["OFFLINE"]],
] as const)("detects the network: %s", async (where, expected) => {
  network = where;
  const { api, states } = await start();
  await Promise.all([api.checkNetwork(), api.checkNetwork()]);
  expect(states.map(([, state]) => state)).toEqual(expected);
  // The browser's cache may contain a response from another network.
  expect(requestsTo("/myip").map(({ init }) => init.cache)).toEqual(["no-store"]);
});

test("repeats the network check while offline, after 1, 2, 4 … 256 s", async () => {
  network = "none";
  const { api } = await start();
  await api.checkNetwork();
  requests = [];
  const startTime = Date.now();
  await pass(3_600_000);
  const seconds = requestsTo("/myip").map(({ at }) => Math.floor((at - startTime) / 1000));
  expect(seconds).toEqual([1, 3, 7, 15, 31, 63, 127, 255, 511]);
  network = "ship";
  await expect(api.getJson("/x")).rejects.toThrow("No Network");
  await pass(0);
  await expect(api.getJson("/x")).resolves.toEqual({});
});

test.each([
  ["while the next check is minutes away", 300_000],
  ["after the repeated checks have stopped", 3_600_000],
])("checks the network immediately when the device reconnects to the same Wi-Fi %s", async (_name, offlineMs) => {
  network = "ship";
  const { api, states } = await start();
  api.nowOnline("wifi");
  await pass(0);
  network = "none";
  api.nowOffline();
  await pass(offlineMs);
  network = "ship";
  api.nowOnline("wifi");
  await pass(0);
  expect(states.map(([, state]) => state)).toEqual([PENDING, "SHIP", OFFLINE, PENDING, "SHIP"]);
});

test("keeps repeating the network check while offline, even after a failed request", async () => {
  network = "none";
  const { api, states } = await start();
  await api.checkNetwork();
  await pass(2500);
  await expect(api.getJson("/x")).rejects.toThrow("No Network");
  network = "cloud";
  await pass(500);
  expect(states.at(-1)?.[1]).toBe("CLOUD");
});

test("ignores the result of a check that started before the device joined the ship's Wi-Fi", async () => {
  const { api, states } = await start("CLOUD");
  api.nowOnline("cellular");
  await pass(0);
  customResponses["/myip"] = () => new Promise((resolve) => setTimeout(resolve, 1000, new Response("1.2.3.4")));
  await pass(60_000);
  api.checkNetwork();
  network = "ship";
  customResponses = {};
  api.nowOnline("wifi");
  await pass(1000);
  expect(states.at(-1)?.[1]).toBe("SHIP");
});

test.each<[string, (api: NetworkApi) => unknown, (api: NetworkApi) => unknown]>([
  ["after the device switches from mobile data to Wi-Fi", (api) => api.getJson("/some").catch(() => {}), () => {}],
  ["after the device reconnects to the same Wi-Fi", (api) => api.nowOnline("wifi"), (api) => api.nowOffline()],
])("an old network check can't send a POST request to the wrong server %s", async (_, startOldCheck, disconnect) => {
  network = "cloud";
  const { api } = await start("CLOUD");
  api.nowOnline("cellular");
  await pass(61_000);
  customResponses = {
    "/myip": () => {
      const text = network === "ship" ? "ship" : "1.2.3.4";
      return new Promise((resolve) => setTimeout(() => resolve(new Response(text)), 3000));
    },
  };
  startOldCheck(api);
  await pass(1000);
  disconnect(api);
  network = "ship";
  api.nowOnline("wifi");
  api.postJson("/order", { body: {} }).catch(() => {});
  await pass(20_000);
  expect(requestsTo("/order").map(({ url }) => url.origin)).toEqual([SHIP]);
});

test("still detects the network after the device's clock is set back", async () => {
  network = "none";
  const { api, states } = await start();
  await api.checkNetwork();
  vi.setSystemTime(Date.now() - 3_600_000);
  network = "ship";
  await pass(1000);
  expect(states.at(-1)?.[1]).toBe("SHIP");
});

test("updates the network state when the phone reports another connection", async () => {
  network = "ship";
  const { api, states } = await start();
  api.nowOnline("wifi");
  await pass(0);
  api.nowOnline("wifi");
  api.nowOffline();
  network = "cloud";
  api.nowOnline("cellular");
  await pass(0);
  expect(states.map(([, state]) => state)).toEqual([PENDING, "SHIP", OFFLINE, PENDING, "CLOUD"]);
  expect(requestsTo("/myip")).toHaveLength(1);
});

test("detects the ship's network even if Android reports its Wi-Fi as not connected", async () => {
  const { api, states } = await start();
  const { watchPhoneNetwork } = await import("./watchPhoneNetwork");
  const connectionType = "wifi";
  const addListener = vi.fn();
  const getStatus = async () => ({ connected: true, connectionType });
  window.Capacitor = { Plugins: { Network: { getStatus, addListener } } } as never;
  watchPhoneNetwork(api);
  await pass(0);
  const reportConnection = async (connected: boolean, seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      addListener.mock.lastCall?.[1]({ connected, connectionType });
      await pass(1000);
    }
  };
  network = "none";
  await reportConnection(false, 3);
  network = "ship";
  customResponses["/myip"] = () => new Promise((resolve) => setTimeout(resolve, 3000, new Response("ship")));
  await reportConnection(false, 10);
  // With an internet plan, the phone reports every loss and return of the satellite connection.
  await reportConnection(true, 5);
  await reportConnection(false, 5);
  await reportConnection(true, 5);
  const found = states.map(([, state]) => state);
  expect(found).toEqual([PENDING, "CLOUD", PENDING, OFFLINE, "SHIP", PENDING, "SHIP"]);
});

test.each([
  ["ashore, in the first session", null, "cloud", [SHIP, CLOUD]],
  ["ashore, after a session on board", "SHIP", "cloud", [SHIP, CLOUD]],
  ["on board, after a session ashore", "CLOUD", "ship", [CLOUD, SHIP]],
  ["ashore, after an offline session", "OFFLINE", "cloud", [CLOUD]],
  ["on board, after a session on board", "SHIP", "ship", [SHIP]],
] as const)(
  "sends each request to the right server after the app starts %s",
  async (_name, lastState, where, expected) => {
    network = where;
    const { api } = await start(lastState);
    if (where === "ship")
      customResponses["/ds-public/api/anchor/api/search"] = () => Promise.reject(new TypeError("walled"));
    const orderRequest = api.postJson("/orders");
    await expect(api.getContentJson("/anchor/api/search?q=id:home")).resolves.toEqual({});
    await orderRequest;
    await pass(60_000);
    expect(requestsTo("/anchor/api/search").map(({ url }) => url.origin)).toEqual(expected);
    // The POST request was sent once, to the right server.
    expect(requestsTo("/orders").map(({ url }) => url.origin)).toEqual([where === "ship" ? SHIP : CLOUD]);
  },
);

test("repeats a request on the cloud server if the device has just left the ship's network", async () => {
  network = "ship";
  const { api } = await start("SHIP");
  api.nowOnline("wifi");
  await pass(0);
  network = "cloud";
  api.nowOnline("cellular");
  await expect(api.getContentJson("/anchor/api/search?q=id:home")).resolves.toEqual({});
  expect(requestsTo("/anchor/api/search").map(({ url }) => url.origin)).toEqual([SHIP, CLOUD]);
});

test("sends requests to the right server if the phone joined another network while asleep", async () => {
  const { api } = await start();
  await api.checkNetwork();
  network = "ship";
  api.forgetNetwork();
  await Promise.all([api.getJson("/party"), api.postJson("/orders")]);
  expect(requestsTo("/party").map(({ url }) => url.origin)).toEqual([CLOUD, SHIP]);
  expect(requestsTo("/orders").map(({ url }) => url.origin)).toEqual([SHIP]);
});

test("ignores a network check that was interrupted when the phone fell asleep", async () => {
  network = "ship";
  const { api, states } = await start();
  let interrupt = () => {};
  customResponses["/myip"] = () => new Promise((_, reject) => (interrupt = reject));
  api.checkNetwork();
  customResponses = {};
  api.forgetNetwork();
  await Promise.all([api.getJson("/party"), interrupt()]);
  await pass(0);
  expect(states.map(([, state]) => state)).toEqual(["SHIP"]);
});

test("adds the guest's token, the ship and the platform to requests", async () => {
  const { api } = await start("CLOUD");
  await api.getJson("/a?x=1", { searchParams: { version: "mine", q: "a,b" }, headers: { "Client-Id": "mobile" } });
  await api.getJson("/b?x=1", { noParams: true, noToken: true });
  await api.getContentJson("/onboard_assets/menu.json");
  const [first, second, third] = requests.filter(({ url }) => !/myip|shipinfo/.test(url.pathname));
  expect(Object.fromEntries(first?.url.searchParams ?? [])).toEqual({
    x: "1",
    q: "a,b",
    shipCode: "XY",
    platform: "app",
    version: "unknown",
  });
  expect(first?.init.headers).toEqual({ "Client-Id": "mobile", "x-mobile-app": "ship", authToken: "secret-token" });
  expect(second?.url.search).toBe("?x=1");
  expect(second?.init.headers).toEqual({ "x-mobile-app": "ship" });
  expect(third?.url.pathname).toBe("/content/onboard_assets/xy/menu.json");
});

test("removes null values from responses, unless `withNulls` is set", async () => {
  const { api } = await start("CLOUD");
  const page = { hours: null, items: [null, { label: "Spa", link: null }] };
  customResponses["/page.json"] = () => json(page);
  await expect(api.getContentJson("/page.json")).resolves.toEqual({ items: [{ label: "Spa" }] });
  await expect(api.postJson("/page.json")).resolves.toEqual({ items: [{ label: "Spa" }] });
  await expect(api.getJson("/page.json", { withNulls: true })).resolves.toEqual(page);
});

test("removes credentials from the errors of failed requests", async () => {
  const { api } = await start("CLOUD");
  customResponses["/none"] = () => new Response(null, { status: 204 });
  customResponses["/null"] = () => json(null);
  await expect(api.getJson("/none")).resolves.toBe(204);
  await expect(api.getJson("/null")).resolves.toBe(204);

  customResponses["/validate/secret-token"] = () => json({ secondaryStatusCode: "ZOVID-1" }, { status: 401 });
  const options = { headers: { passphrase: "hush", key: "me@x.test", Authorization: "Bearer hush" }, body: "hush" };
  const error = await api.postJson("/validate/secret-token", options).catch((reason) => reason);
  expect(error).toMatchObject({ message: "Request failed", status: 401, data: { secondaryStatusCode: "ZOVID-1" } });
  expect(JSON.stringify(error)).not.toMatch(/hush|me@x|secret-token/);

  customResponses["/slow"] = () => new Promise<Response>(() => {});
  const slow = api.getJson("/slow", { timeout: 2000 }).catch(({ message }) => message);
  await pass(2000);
  await expect(slow).resolves.toBe("Network call timed out at 2000 ms");
});

import { configureStore } from "@reduxjs/toolkit";
import { expect, test, vi } from "vitest";
import type { NetworkState } from "#core/states";
import { createNetworkApi } from "#net/NetworkApi";
import { initialState } from "#state/initialState";
import type { AppStore } from "../store/configureAppStore";
import { listenToAppLifecycle } from "./setUpPhonePlugins";

vi.mock("../sync/syncInBackground", () => ({ syncInBackground: () => {} }));

test("checks the network when the guest returns to the app, even if the app sends no requests", async () => {
  const states: NetworkState[] = [];
  const api = createNetworkApi({
    getShipCode: () => null,
    getToken: () => null,
    getNetworkState: () => states.at(-1) ?? null,
    onNetworkChanged: (state) => states.push(state),
  });
  listenToAppLifecycle(configureStore({ reducer: () => initialState }) as unknown as AppStore);
  vi.stubGlobal("fetch", async () => new Response("ship"));
  // The guest leaves the app during the first check.
  api.checkNetwork();
  document.dispatchEvent(new Event("pause"));
  document.dispatchEvent(new Event("resume"));
  await api.waitUntilNetworkKnown();
  expect(states).toEqual(["SHIP"]);
});

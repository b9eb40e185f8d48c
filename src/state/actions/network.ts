import { createAction } from "@reduxjs/toolkit";
import type { NetworkState } from "#core/states";

/** Dispatched with the servers that the app can reach: the ship's, the cloud's or none. */
export const updateNetworkState = createAction<NetworkState | null>("network/updateNetworkState");

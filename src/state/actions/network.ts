import { createAction } from "@reduxjs/toolkit";
import type { NetworkState } from "#core/states";

/**
 * Dispatched when the network has changed. The payload says whether the app can reach the ship's servers, the cloud or
 * neither.
 */
export const updateNetworkState = createAction<NetworkState | null>("network/updateNetworkState");

import { createAction } from "@reduxjs/toolkit";
import type { NetworkState } from "#core/states";

/** The API client reaches the ship, the cloud or neither. */
export const updateNetworkState = createAction<NetworkState | null>("network/updateNetworkState");

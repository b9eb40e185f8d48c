import type { SliceReducers } from "../SliceReducers";
import { account } from "./account";
import { app } from "./app";
import { crew } from "./crew";
import { device } from "./device";
import { ship } from "./ship";

/** Reducers for the parts of the state that don't belong to a single feature. */
export const reducers = { account, app, crew, device, ship } satisfies SliceReducers;

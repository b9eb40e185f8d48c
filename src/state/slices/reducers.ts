import type { SliceReducers } from "../SliceReducers";
import { account } from "./account";
import { app } from "./app";
import { crew } from "./crew";
import { device } from "./device";
import { ship } from "./ship";

/** The parts of the tree that belong to no feature. */
export const reducers = { account, app, crew, device, ship } satisfies SliceReducers;

import type { Slices } from "../Slices";
import { account } from "./account";
import { app } from "./app";
import { chat } from "./chat";
import { crew } from "./crew";
import { cruise } from "./cruise";
import { device } from "./device";
import { ship } from "./ship";

/** The parts of the tree that belong to no feature. */
export const reducers = { account, app, chat, crew, cruise, device, ship } satisfies Slices;

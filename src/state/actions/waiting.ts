import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

/** Adds `name` to `app.waiting`. `doneWaitingFor` removes it. */
export const startWaitingFor = createFlatAction(ACTION_TYPES.START_WAITING_FOR, (name: string) => ({ name }));
export const doneWaitingFor = createFlatAction(ACTION_TYPES.DONE_WAITING_FOR, (name: string) => ({ name }));

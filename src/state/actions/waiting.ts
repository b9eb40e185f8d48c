import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";

/** Marks `name` as busy in `app.waiting` until `doneWaitingFor` names it again. */
export const startWaitingFor = plainCreator(ACTION_TYPES.START_WAITING_FOR, (name: string) => ({ name }));
export const doneWaitingFor = plainCreator(ACTION_TYPES.DONE_WAITING_FOR, (name: string) => ({ name }));

import { crewLoadUsersFailure, crewLoginSuccess } from "../actions/crew";
import { createReducerForAction } from "../createReducerForAction";
import { initialState } from "../initialState";
import type { SliceReducers } from "../SliceReducers";

const initial = initialState.crew;

const error = createReducerForAction(crewLoadUsersFailure, initial.error, (_, action) => action.error);
const status = createReducerForAction(crewLoginSuccess, initial.status, () => ({
  status: "Look at me... I am the Captain now.",
}));

export const crew = { error, status } satisfies SliceReducers["crew"];

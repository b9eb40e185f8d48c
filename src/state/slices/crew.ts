import { crewLoadUsersFailure, crewLoginSuccess } from "../actions/crew";
import { initialState } from "../initialState";
import { reduceOn } from "../reduceOn";
import type { Slices } from "../Slices";

const initial = initialState.crew;

const error = reduceOn(crewLoadUsersFailure, initial.error, (_, action) => action.error);
const status = reduceOn(crewLoginSuccess, initial.status, () => ({ status: "Look at me... I am the Captain now." }));

export const crew = { error, status } satisfies Slices["crew"];

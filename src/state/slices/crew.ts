import { createReducer } from "@reduxjs/toolkit";
import { crewLoadUsersFailure, crewLoginSuccess } from "../actions/crew";
import { initialState } from "../initialState";
import type { Slices } from "../Slices";

const initial = initialState.crew;

const error = createReducer(initial.error, (builder) =>
  builder.addCase(crewLoadUsersFailure, (_, action) => action.error),
);

const status = createReducer(initial.status, (builder) =>
  builder.addCase(crewLoginSuccess, () => ({ status: "Look at me... I am the Captain now." })),
);

export const crew = { error, status } satisfies Slices["crew"];

import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

/** Dispatched when a request or another task in an epic has failed. The epic keeps running. */
export const epicError = createAction("error/epicError", (epic: string, error: unknown) => ({
  payload: { epic, error },
}));
/** Dispatched when an epic has thrown an unexpected error. */
export const epicFailure = createAction<{ error: unknown }>("error/epicFailure");
/** Dispatched when a component has thrown an error while rendering. */
export const caughtErrorBoundary = createAction<{ error: unknown; info?: { componentStack?: string | null } }>(
  "error/caughtErrorBoundary",
);
export const uncaughtError = createAction<unknown>("error/uncaughtError");
export const mainContentError = createFlatAction(ACTION_TYPES.MAIN_CONTENT_ERROR);

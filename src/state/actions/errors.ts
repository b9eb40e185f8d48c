import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

/** A request or another task of an epic failed. The epic itself goes on. */
export const epicError = createAction("error/epicError", (epic: string, error: unknown) => ({
  payload: { epic, error },
}));
/** An epic broke off at an error that it didn't expect. */
export const epicFailure = createAction<{ error: unknown }>("error/epicFailure");
/** A screen broke off while it was drawn. */
export const caughtErrorBoundary = createAction<{ error: unknown; info?: { componentStack?: string | null } }>(
  "error/caughtErrorBoundary",
);
export const uncaughtError = createAction<unknown>("error/uncaughtError");
export const mainContentError = createFlatAction(ACTION_TYPES.MAIN_CONTENT_ERROR);

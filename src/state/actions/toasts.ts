import { type Action, createAsyncThunk } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

export interface ToastOptions {
  variant?: "filled" | "standard" | "outlined";
  color?: "success" | "error" | "info" | "warning";
  showUndo?: boolean;
  onUndo?: (undoData?: unknown) => void;
  undoData?: unknown;
  /** What it is about: a newer toast about the same takes its place. */
  subject?: string;
  /** Milliseconds. */
  autoClose?: number;
  /** The page has no footer, so that the toast can stand at the very bottom. */
  isExcludedrouteMatch?: boolean;
}

const toToastPayload = (message: string, args: ToastOptions = {}) => ({ message, args });

export const openErrorToastMessage = createFlatAction(ACTION_TYPES.OPEN_ERROR_TOAST_MESSAGE, toToastPayload);
export const openInfoToastMessage = createFlatAction(ACTION_TYPES.OPEN_INFO_TOAST_MESSAGE, toToastPayload);
export const openSuccessToastMessage = createFlatAction(ACTION_TYPES.OPEN_SUCCESS_TOAST_MESSAGE, toToastPayload);
export const openWarnToastMessage = createFlatAction(ACTION_TYPES.OPEN_WARN_TOAST_MESSAGE, toToastPayload);

/** A warning whose Undo dispatches `undoActions` in their order. */
export const showWarnToast = createAsyncThunk(
  "toasts/showWarnToast",
  (
    { message, undoData, undoActions = [] }: { message: string; undoData?: unknown; undoActions?: Action[] },
    { dispatch },
  ) => {
    const onUndo = () => {
      for (const action of undoActions) dispatch(action);
    };
    dispatch(
      openWarnToastMessage(message, { color: "warning", variant: "standard", showUndo: true, undoData, onUndo }),
    );
  },
);

import { type Action, createAsyncThunk } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { createFlatAction } from "../createFlatAction";

export interface ToastOptions {
  variant?: "filled" | "standard" | "outlined";
  color?: "success" | "error" | "info" | "warning";
  showUndo?: boolean;
  onUndo?: (undoData?: unknown) => void;
  undoData?: unknown;
  /** Topic of the toast. A new toast replaces an older toast with the same subject. */
  subject?: string;
  /** Milliseconds until the toast closes. */
  autoClose?: number;
  /** Whether the page has no footer so that the toast can be at the very bottom of the screen. */
  isExcludedrouteMatch?: boolean;
}

const toToastPayload = (message: string, args: ToastOptions = {}) => ({ message, args });

export const openErrorToastMessage = createFlatAction(ACTION_TYPES.OPEN_ERROR_TOAST_MESSAGE, toToastPayload);
export const openInfoToastMessage = createFlatAction(ACTION_TYPES.OPEN_INFO_TOAST_MESSAGE, toToastPayload);
export const openSuccessToastMessage = createFlatAction(ACTION_TYPES.OPEN_SUCCESS_TOAST_MESSAGE, toToastPayload);
export const openWarnToastMessage = createFlatAction(ACTION_TYPES.OPEN_WARN_TOAST_MESSAGE, toToastPayload);

/** Shows a warning with an Undo button that dispatches the `undoActions` in order. */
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

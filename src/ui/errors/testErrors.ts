import { createAction } from "@reduxjs/toolkit";

/** Parts of the screen that have their own error button on the test page. */
export const UI_ERROR_LOCATIONS = {
  APP: "APP",
  FOOTER: "FOOTER",
  HEADER: "HEADER",
  MAIN_CONTENT: "MAIN_CONTENT",
} as const;
export type UiErrorLocation = keyof typeof UI_ERROR_LOCATIONS;

/** Dispatched by the error buttons on the test page. The app doesn't handle these actions. */
export const testActions = {
  createEpicError: createAction("test/createEpicError"),
  createUiError: createAction<UiErrorLocation>("test/createUiError"),
  clearUiError: createAction<UiErrorLocation>("test/clearUiError"),
  createReducerError: createAction("test/createReducerError"),
};

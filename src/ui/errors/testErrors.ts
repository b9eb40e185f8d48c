import { createAction } from "@reduxjs/toolkit";

/** Parts of the screen that the diagnostics name. */
export const UI_ERROR_LOCATIONS = {
  APP: "APP",
  FOOTER: "FOOTER",
  HEADER: "HEADER",
  MAIN_CONTENT: "MAIN_CONTENT",
} as const;
export type UiErrorLocation = keyof typeof UI_ERROR_LOCATIONS;

/** What the diagnostics dispatch to try the app's handling of errors. Nothing answers them in this app. */
export const testActions = {
  createEpicError: createAction("test/createEpicError"),
  createUiError: createAction<UiErrorLocation>("test/createUiError"),
  clearUiError: createAction<UiErrorLocation>("test/clearUiError"),
  createReducerError: createAction("test/createReducerError"),
};

import { createAction } from "@reduxjs/toolkit";

/** The survey service's own part of the app, which shows its forms. */
export const medalliaActions = {
  initializeMedallia: createAction("medallia/initialize"),
  initializeMedalliaSuccess: createAction<unknown>("medallia/initializeMedalliaSuccess"),
  initializeMedalliaFailure: createAction<unknown>("medallia/initializeMedalliaFailure"),
  /** A key of its `logLevel` table. */
  setLogLevel: createAction<string | undefined>("medallia/setLogLevel"),
};

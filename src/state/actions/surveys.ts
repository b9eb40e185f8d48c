import { createAction } from "@reduxjs/toolkit";

/** Actions for the survey service's SDK, which shows the survey forms. */
export const medalliaActions = {
  initializeMedallia: createAction("medallia/initialize"),
  initializeMedalliaSuccess: createAction<unknown>("medallia/initializeMedalliaSuccess"),
  initializeMedalliaFailure: createAction<unknown>("medallia/initializeMedalliaFailure"),
  /** Takes a key of the SDK's `logLevel` object. */
  setLogLevel: createAction<string | undefined>("medallia/setLogLevel"),
};

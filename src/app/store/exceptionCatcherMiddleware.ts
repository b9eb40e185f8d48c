import type { Middleware } from "@reduxjs/toolkit";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { logStore } from "#core/loggers";

/** A reducer that throws must not break the code that dispatched: the error surfaces after the dispatch. */
export const exceptionCatcherMiddleware: Middleware = () => (next) => (action) => {
  try {
    return next(action);
  } catch (error) {
    logStore("Caught an exception from action", { action, error });
    logAnalyticsEvent("CAUGHT_REDUX_EXCEPTION", { action, error });
    setTimeout(() => {
      throw error;
    });
  }
};

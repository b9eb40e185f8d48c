import type { Middleware } from "@reduxjs/toolkit";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { logStore } from "#core/loggers";

/**
 * Catches errors in reducers so that they don't interrupt the code that dispatched the action. Throws them again
 * later so that they are still reported.
 */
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

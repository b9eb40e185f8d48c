import type { Middleware } from "@reduxjs/toolkit";
import { logAnalyticsEvent } from "#analytics/analyticsService";
import { ANALYTICS_EVENTS } from "#analytics/analyticsVocabulary";
import { logStore } from "#core/loggers";
import { redactCredentials } from "#core/redactCredentials";

/** A reducer that throws must not break the code that dispatched: the error surfaces after the dispatch. */
export const exceptionCatcherMiddleware: Middleware = () => (next) => (action) => {
  try {
    return next(action);
  } catch (error) {
    const report = redactCredentials({ action, error });
    logStore("Caught an exception from action", report);
    logAnalyticsEvent(ANALYTICS_EVENTS.CAUGHT_REDUX_EXCEPTION, {
      action: JSON.stringify(report.action),
      error: JSON.stringify(report.error),
    });
    setTimeout(() => {
      throw error;
    });
  }
};

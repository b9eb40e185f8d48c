import { ACTION_TYPES } from "#core/actionTypes";
import { redactCredentials } from "#core/redactCredentials";
import { caughtErrorBoundary, epicError, epicFailure } from "#state/actions/errors";
import type { RootState } from "#state/RootState";
import { ANALYTICS_EVENTS } from "../analyticsVocabulary";
import { adobeTrackApiError, adobeTrackPageLoadError } from "../errorEvents";
import { createReportingEpic, on } from "./createReportingEpic";

type Fields = Record<string, unknown>;

const WAITING_ACTION_TYPES: readonly string[] = [ACTION_TYPES.START_WAITING_FOR, ACTION_TYPES.DONE_WAITING_FOR];

/** Returns the current path and the types of the last actions, newest first. */
function getRecentActivity({ router, debug }: RootState) {
  const log = debug.actionLog.filter((type) => !WAITING_ACTION_TYPES.includes(type));
  return { screen: router.location?.pathname, last10Actions: log.slice(-10).reverse().join(", ") };
}

/** Converts an error to an object, because some actions contain their error as a string. */
const toErrorFields = (error: unknown) => (typeof error === "string" ? { error } : { ...(error as Fields) });

const errorBoundaryEpic = createReportingEpic(
  "errorBoundaryLoggingEpic",
  on(caughtErrorBoundary.match, ({ payload }, { state, pageName, context, featureFlags }, { logEvent }) => {
    const { error, info } = redactCredentials(payload);
    const { message, stack } = (error ?? {}) as Partial<Error>;
    logEvent(ANALYTICS_EVENTS.ERROR_BOUNDARY, { ...getRecentActivity(state), message, stack, ...info });
    const extra = { errorBoundary: true, componentStack: info?.componentStack ?? null };
    adobeTrackPageLoadError(error, pageName, extra, context, featureFlags);
  }),
);

const handledErrorEpic = createReportingEpic(
  "handledEpicErrorLoggingEpic",
  on(epicError.match, ({ type, payload }, { state, pageName, context, featureFlags }, { logEvent }) => {
    const { epic: epicName } = payload;
    const source = epicName ? `${type}-${epicName}` : type;
    const { error } = redactCredentials(payload);
    const fields: Fields = toErrorFields(error);
    logEvent(ANALYTICS_EVENTS.HANDLED_EPIC_ERROR, { source, ...getRecentActivity(state), ...fields });
    const extra = { epicName: epicName || null, errorSource: source };
    const apiPath = fields.apiPath as string | undefined;
    adobeTrackApiError(fields.error || fields.data || fields, apiPath, pageName, extra, context, featureFlags);
  }),
);

const unhandledErrorEpic = createReportingEpic(
  "unhandledEpicErrorLoggingEpic",
  on(epicFailure.match, ({ type: source, payload }, { state, pageName, context, featureFlags }, { logEvent }) => {
    const { error, ...others } = redactCredentials(payload);
    const text = (error as Error | null)?.message ?? `${error}`;
    logEvent(ANALYTICS_EVENTS.UNHANDLED_EPIC_ERROR, { source, ...getRecentActivity(state), error: text, ...others });
    const extra = { errorSource: source, unhandled: true, ...others };
    adobeTrackApiError(error, null, pageName, extra, context, featureFlags);
  }),
);

/** Epics that report errors to the analytics service and to the data layer. */
export const errorEpics = [errorBoundaryEpic, handledErrorEpic, unhandledErrorEpic];

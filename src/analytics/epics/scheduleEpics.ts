import {
  addEventFailure,
  addEventSuccess,
  addUserEvent,
  removeEventFailure,
  removeEventSuccess,
  removeUserEvent,
} from "#state/actions/events";
import { logAnalyticsEvent } from "../analyticsService";
import { ANALYTICS_EVENTS, ANALYTICS_PARAMS } from "../analyticsVocabulary";
import { adobeTrackButtonClick } from "../dataLayerEvents";
import { createReportingEpic, on, type ReportContext } from "./createReportingEpic";

const { ERROR_MESSAGE, EVENT_ID, FEATURE_STATE, LOCATION, TIME, TITLE, TRANSACTION_ID } = ANALYTICS_PARAMS;
const { USER_ADD_EVENT, USER_ADD_EVENT_FAILURE, USER_REMOVE_EVENT, USER_REMOVE_EVENT_FAILURE } = ANALYTICS_EVENTS;

export const myItineraryAnalyticsEpic = createReportingEpic(
  "myItineraryAnalyticsEpic",
  on(addEventSuccess.match, ({ payload: { id, event, location, startTime, title } }, { featureState }) =>
    logAnalyticsEvent(USER_ADD_EVENT, {
      [EVENT_ID]: event?.id,
      [FEATURE_STATE]: featureState,
      [LOCATION]: location,
      [TIME]: startTime,
      [TITLE]: title,
      [TRANSACTION_ID]: id,
    }),
  ),
  on(removeEventSuccess.match, ({ eventId }, { featureState }) =>
    logAnalyticsEvent(USER_REMOVE_EVENT, { [EVENT_ID]: eventId, [FEATURE_STATE]: featureState }),
  ),
  on(addEventFailure.match, ({ error }, reportContext) => logFailure(USER_ADD_EVENT_FAILURE, error, reportContext)),
  on(removeEventFailure.match, ({ error }, reportContext) =>
    logFailure(USER_REMOVE_EVENT_FAILURE, error, reportContext),
  ),
);

function logFailure(eventName: string, error: unknown, { featureState }: ReportContext) {
  const message = (error as Error | null)?.message;
  logAnalyticsEvent(eventName, { [ERROR_MESSAGE]: message, [FEATURE_STATE]: featureState });
}

export const dailyPlannerAdobeAnalyticsEpic = createReportingEpic(
  "dailyPlannerAdobeAnalyticsEpic",
  on(addUserEvent.match, ({ eventId = null }, { pageName, context, featureFlags }) =>
    adobeTrackButtonClick("Add to Itinerary", "add", pageName, { eventId }, context, featureFlags),
  ),
  on(removeUserEvent.match, ({ eventId = null }, { pageName, context, featureFlags }) =>
    adobeTrackButtonClick("Remove from Itinerary", "remove", pageName, { eventId }, context, featureFlags),
  ),
);

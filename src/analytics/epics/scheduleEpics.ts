import { isAnyOf } from "@reduxjs/toolkit";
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
import { createReportingEpic } from "./createReportingEpic";

const { ERROR_MESSAGE, EVENT_ID, FEATURE_STATE, LOCATION, TIME, TITLE, TRANSACTION_ID } = ANALYTICS_PARAMS;

export const myItineraryAnalyticsEpic = createReportingEpic(
  "myItineraryAnalyticsEpic",
  isAnyOf(addEventFailure, removeEventFailure, addEventSuccess, removeEventSuccess),
  (action, { featureState }) => {
    const guest = { [FEATURE_STATE]: featureState };
    if (addEventSuccess.match(action)) {
      const { id, event, location, startTime, title } = action.payload;
      const added = { [LOCATION]: location, [TIME]: startTime, [TITLE]: title, [TRANSACTION_ID]: id };
      logAnalyticsEvent(ANALYTICS_EVENTS.USER_ADD_EVENT, { [EVENT_ID]: event?.id, ...guest, ...added });
    } else if (removeEventSuccess.match(action)) {
      logAnalyticsEvent(ANALYTICS_EVENTS.USER_REMOVE_EVENT, { [EVENT_ID]: action.eventId, ...guest });
    } else {
      const { USER_ADD_EVENT_FAILURE, USER_REMOVE_EVENT_FAILURE } = ANALYTICS_EVENTS;
      const name = addEventFailure.match(action) ? USER_ADD_EVENT_FAILURE : USER_REMOVE_EVENT_FAILURE;
      const message = (action.error as Error | null)?.message;
      logAnalyticsEvent(name, { [ERROR_MESSAGE]: message, ...guest });
    }
  },
);

export const dailyPlannerAdobeAnalyticsEpic = createReportingEpic(
  "dailyPlannerAdobeAnalyticsEpic",
  isAnyOf(addUserEvent, removeUserEvent),
  (action, { pageName, context, featureFlags }) => {
    const [name, kind] = addUserEvent.match(action) ? ["Add to Itinerary", "add"] : ["Remove from Itinerary", "remove"];
    adobeTrackButtonClick(name, kind, pageName, { eventId: action.eventId ?? null }, context, featureFlags);
  },
);

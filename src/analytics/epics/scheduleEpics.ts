import { isAnyOf } from "@reduxjs/toolkit";
import {
  addEventFailure,
  addUserEvent,
  removeEventFailure,
  removeUserEvent,
  updateUserEventAdd,
  updateUserEventRemove,
} from "#state/actions/events";
import { logAnalyticsEvent } from "../analyticsService";
import { ANALYTICS_EVENTS, ANALYTICS_PARAMS } from "../analyticsVocabulary";
import { adobeTrackButtonClick } from "../dataLayerEvents";
import { reportingEpic } from "./reportingEpic";

const { ERROR_MESSAGE, EVENT_ID, FEATURE_STATE, LOCATION, TIME, TITLE, TRANSACTION_ID } = ANALYTICS_PARAMS;

export const myItineraryAnalyticsEpic = reportingEpic(
  "myItineraryAnalyticsEpic",
  isAnyOf(addEventFailure, removeEventFailure, updateUserEventAdd, updateUserEventRemove),
  (action, { featureState }) => {
    const guest = { [FEATURE_STATE]: featureState };
    if (updateUserEventAdd.match(action)) {
      const { id, event, location, startTime, title } = action.payload;
      const added = { [LOCATION]: location, [TIME]: startTime, [TITLE]: title, [TRANSACTION_ID]: id };
      logAnalyticsEvent(ANALYTICS_EVENTS.USER_ADD_EVENT, { [EVENT_ID]: event?.id, ...guest, ...added });
    } else if (updateUserEventRemove.match(action)) {
      logAnalyticsEvent(ANALYTICS_EVENTS.USER_REMOVE_EVENT, { [EVENT_ID]: action.eventId, ...guest });
    } else {
      const { USER_ADD_EVENT_FAILURE, USER_REMOVE_EVENT_FAILURE } = ANALYTICS_EVENTS;
      const name = addEventFailure.match(action) ? USER_ADD_EVENT_FAILURE : USER_REMOVE_EVENT_FAILURE;
      const message = (action.error as Error | null)?.message;
      logAnalyticsEvent(name, { [ERROR_MESSAGE]: message, ...guest });
    }
  },
);

export const dailyPlannerAdobeAnalyticsEpic = reportingEpic(
  "dailyPlannerAdobeAnalyticsEpic",
  isAnyOf(addUserEvent, removeUserEvent),
  (action, { pageName, context, featureFlags }) => {
    const [name, kind] = addUserEvent.match(action) ? ["Add to Itinerary", "add"] : ["Remove from Itinerary", "remove"];
    adobeTrackButtonClick(name, kind, pageName, { eventId: action.eventId ?? null }, context, featureFlags);
  },
);

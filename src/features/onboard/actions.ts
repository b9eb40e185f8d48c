import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { Force } from "#state/actions/Force";
import { plainCreator } from "#state/plainCreator";
import type { PageRecord } from "#state/shapes/content";

/** Without an address the booking's survey is forgotten. */
export const getSurveyUrlSuccess = plainCreator(
  ACTION_TYPES.GET_SURVEY_URL_SUCCESS,
  (surveyUrl?: string, bookingId?: string) => ({ surveyUrl, bookingId }),
);

export const addPromptDate = plainCreator(ACTION_TYPES.ADD_PROMPT_DATE, (promptDate: number) => ({ promptDate }));
export const userRated = plainCreator(ACTION_TYPES.USER_RATED);

export const fetchAnchorPageSuccess = createAction<PageRecord>("/cms/fetchAnchorPageSuccess");
/** Pages that must be there when the guest has no connection. */
export const fetchPreloadAnchorPagesAction = createAction<Force>("cms/fetchPreloadAnchorPages");
export const fetchPreloadAnchorPagesSuccess = createAction<PageRecord[]>("cms/fetchPreloadAnchorPagesSuccess");
export const fetchLabelsAction = createAction<Force>("labels/fetchLabels");

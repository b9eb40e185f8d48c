import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction } from "#state/createFlatAction";
import type { PageRecord } from "#state/types/content";

/** Stores the URL of a booking's survey. Without a URL, the survey is removed. */
export const getSurveyUrlSuccess = createFlatAction(
  ACTION_TYPES.GET_SURVEY_URL_SUCCESS,
  (surveyUrl?: string, bookingId?: string) => ({ surveyUrl, bookingId }),
);

export const addPromptDate = createFlatAction(ACTION_TYPES.ADD_PROMPT_DATE, (promptDate: number) => ({ promptDate }));
export const userRated = createFlatAction(ACTION_TYPES.USER_RATED);

export const fetchAnchorPageSuccess = createAction<PageRecord>("/cms/fetchAnchorPageSuccess");
/** Dispatched to load the pages that guests need offline. */
export const fetchPreloadAnchorPagesAction = createAction<ForceOption>("cms/fetchPreloadAnchorPages");
export const fetchPreloadAnchorPagesSuccess = createAction<PageRecord[]>("cms/fetchPreloadAnchorPagesSuccess");
export const fetchLabelsAction = createAction<ForceOption>("labels/fetchLabels");

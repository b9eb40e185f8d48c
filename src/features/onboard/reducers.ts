import { createReducer } from "@reduxjs/toolkit";
import { joinKey } from "#core/text";
import { logoutComplete } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { medalliaActions } from "#state/actions/surveys";
import { createReducerForAction } from "#state/createReducerForAction";
import { initialState } from "#state/initialState";
import { mapAnchorPage } from "#state/rules/content";
import type { SliceReducers } from "#state/SliceReducers";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { OFFLINE_GUIDE_PAGES } from "#state/slices/offlineGuide";
import type { ContentPage, PageRecord } from "#state/types/content";
import {
  addPromptDate,
  fetchAnchorPageSuccess,
  fetchPreloadAnchorPagesSuccess,
  getSurveyUrlSuccess,
  userRated,
} from "./actions";
import { crewAppreciationSubmitReducer } from "./crewAppreciation/reducers";
import { faqReducer } from "./faq/reducers";
import { feedbackReset, feedbackSubmitFailure, feedbackSubmitSuccess } from "./feedback/actions";
import { lifeOnboardReducer } from "./lifeOnboard/reducers";
import { reducers as lounges } from "./lounges/reducers";

type PageCollection = Record<string, ContentPage>;

const addPages = (pages: PageCollection, records: readonly PageRecord[]): PageCollection => ({
  ...pages,
  ...Object.fromEntries(records.map((record) => [joinKey(record.root, record.id), mapAnchorPage(record)])),
});

const addOfflineGuidePages = (pages: PageCollection) => ({ ...pages, ...OFFLINE_GUIDE_PAGES });

const pageCollectionReducer = createReducer<PageCollection>({}, (builder) =>
  builder
    .addCase(appStart, addOfflineGuidePages)
    .addCase(logoutComplete, addOfflineGuidePages)
    .addCase(fetchAnchorPageSuccess, (pages, { payload }) => addPages(pages, [payload]))
    .addCase(fetchPreloadAnchorPagesSuccess, (pages, { payload }) => addPages(pages, payload))
    .addCase(guidedFeatureActions.featureActions.fetchGuidedPagesSuccess, (pages, { payload }) =>
      addPages(
        pages,
        payload.flatMap(({ data, references }) =>
          (data.features ?? []).flatMap(({ guidedPage }) => {
            const page = references?.[guidedPage?.pathRef ?? ""];
            // Leave out pages that editors haven't completed yet. Otherwise, no guide would be stored.
            return page?.data ? page : [];
          }),
        ),
      ),
    ),
);

const { initializeMedalliaSuccess, initializeMedalliaFailure, setLogLevel } = medalliaActions;

const medallia = createReducer(initialState.cruise.medallia, (builder) =>
  builder
    .addCase(initializeMedalliaSuccess, (state, { payload }) => ({
      ...state,
      initialized: true,
      success: payload,
      error: null,
    }))
    .addCase(initializeMedalliaFailure, (state, { payload }) => ({
      ...state,
      initialized: false,
      success: null,
      error: payload,
    }))
    .addCase(setLogLevel, (state, { payload }) => ({ ...state, logLevel: payload })),
);

/** URLs of voyage surveys, by booking number. */
const surveyUrlsReducer = createReducerForAction(
  getSurveyUrlSuccess,
  initialState.account.surveys,
  (state, { bookingId, surveyUrl }) => {
    if (!bookingId) return;
    if (surveyUrl) state[bookingId] = surveyUrl;
    else delete state[bookingId];
  },
);

const feedbackReducer = createReducer(initialState.app.feedback, (builder) =>
  builder
    .addCase(feedbackReset, () => ({}))
    .addCase(feedbackSubmitSuccess, () => ({ success: true }))
    .addCase(feedbackSubmitFailure, () => ({ success: false })),
);

/** The times at which the guest was asked to rate the app, in ship time, and whether the guest has rated it. */
const ratingReducer = createReducer(initialState.app.rating, (builder) =>
  builder
    .addCase(userRated, (state) => ({ ...state, userRated: true }))
    .addCase(addPromptDate, (state, { promptDate }) => ({
      ...state,
      promptDates: [...state.promptDates, promptDate],
    })),
);

export const reducers = {
  account: { crewAppreciation: crewAppreciationSubmitReducer, surveys: surveyUrlsReducer },
  app: {
    ...lounges.app,
    faq: faqReducer,
    feedback: feedbackReducer,
    lifeOnboard: lifeOnboardReducer,
    pageCollection: pageCollectionReducer,
    rating: ratingReducer,
  },
  cruise: { ...lounges.cruise, medallia },
} satisfies SliceReducers;

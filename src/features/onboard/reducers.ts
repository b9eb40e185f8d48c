import { createReducer } from "@reduxjs/toolkit";
import { joinKey } from "#core/text";
import { logoutComplete } from "#state/actions/account";
import { appStart } from "#state/actions/app";
import { fetchAnchorPageSuccess, fetchPreloadAnchorPagesSuccess } from "#state/actions/content";
import { medalliaActions } from "#state/actions/surveys";
import { initialState } from "#state/initialState";
import { mapAnchorPage } from "#state/rules/content";
import type { Slices } from "#state/Slices";
import type { ContentPage, PageRecord } from "#state/shapes/content";
import { guidedFeatureActions } from "#state/slices/guidedFeatures";
import { OFFLINE_GUIDE_PAGES } from "#state/slices/offlineGuide";

type Pages = Record<string, ContentPage>;

const withPages = (pages: Pages, records: readonly PageRecord[]): Pages => ({
  ...pages,
  ...Object.fromEntries(records.map((record) => [joinKey(record.root, record.id), mapAnchorPage(record)])),
});

const withOfflineGuide = (pages: Pages) => ({ ...pages, ...OFFLINE_GUIDE_PAGES });

const pageCollectionReducer = createReducer<Pages>({}, (builder) =>
  builder
    .addCase(appStart, withOfflineGuide)
    .addCase(logoutComplete, withOfflineGuide)
    .addCase(fetchAnchorPageSuccess, (pages, { payload }) => withPages(pages, [payload]))
    .addCase(fetchPreloadAnchorPagesSuccess, (pages, { payload }) => withPages(pages, payload))
    .addCase(guidedFeatureActions.featureActions.fetchGuidedPagesSuccess, (pages, { payload }) =>
      withPages(
        pages,
        payload.flatMap(({ data, references }) =>
          (data.features ?? []).flatMap(({ guidedPage }) => references?.[guidedPage.pathRef] ?? []),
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

export const reducers = { app: { pageCollection: pageCollectionReducer }, cruise: { medallia } } satisfies Slices;

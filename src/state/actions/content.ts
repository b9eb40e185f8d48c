import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { DressCode } from "#core/kinds";
import { plainCreator } from "../plainCreator";
import type { ContentRecord } from "../shapes/content";
import type { Force } from "./Force";

type DresscodeRecord = ContentRecord<{ active?: boolean; date: string; dresscodeType: DressCode; manual?: string }>;

export const fetchAnchorPageAction = createAction("cms/fetchAnchorPage", (root: string, id: string) => ({
  payload: { id, root },
}));
export const fetchStatementMessageAction = createAction<Force>("cms/fetchStatementMessage");

export const fetchDresscodeByDateAction = plainCreator(ACTION_TYPES.FETCH_DRESSCODE_BY_DATE, (date: string) => ({
  date,
}));
export const fetchDresscodeByDaterange = plainCreator(
  ACTION_TYPES.FETCH_DRESSCODE_BY_DATERANGE,
  (start: string, end: string, force?: boolean) => ({ start, end, force }),
);
export const fetchDresscodeSuccess = plainCreator(
  ACTION_TYPES.FETCH_DRESSCODE_SUCCESS,
  (dresscode: DresscodeRecord[]) => ({ dresscode }),
);

/** Everything on the home page that the editors write, and what the crew is usually given. */
export const getHomePageV2Content = createAction<Force>("getHomePageV2Content");
export const fetchHomepageConfig = plainCreator(ACTION_TYPES.FETCH_HOMEPAGE_CONFIG);
export const fetchHomepageConfigSuccess = plainCreator(
  ACTION_TYPES.FETCH_HOMEPAGE_CONFIG_SUCCESS,
  (config: ContentRecord[]) => ({ config }),
);
export const updateHomeTiles = plainCreator(ACTION_TYPES.UPDATE_HOME_TILES, (tiles: ContentRecord[]) => ({ tiles }));

import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { DressCode } from "#core/kinds";
import { createFlatAction, toErrorPayload } from "#state/createFlatAction";
import type { ItineraryDayRecord } from "#state/types/account";
import type { ContentRecord } from "#state/types/content";

export const getPrecruisePartyFailure = createAction<unknown>("account/user/getPrecruisePartyFailure");
export const getUserItineraryFailure = createFlatAction(ACTION_TYPES.GET_USER_ITINERARY_FAILURE, toErrorPayload);

type DresscodeRecord = ContentRecord<{ active?: boolean; date: string; dresscodeType: DressCode; manual?: string }>;

export const fetchDresscodeByDateAction = createFlatAction(ACTION_TYPES.FETCH_DRESSCODE_BY_DATE, (date: string) => ({
  date,
}));
export const fetchDresscodeByDaterange = createFlatAction(
  ACTION_TYPES.FETCH_DRESSCODE_BY_DATERANGE,
  (start: string, end: string, force?: boolean) => ({ start, end, force }),
);
export const fetchDresscodeSuccess = createFlatAction(
  ACTION_TYPES.FETCH_DRESSCODE_SUCCESS,
  (dresscode: DresscodeRecord[]) => ({ dresscode }),
);

export const fetchHomepageConfig = createFlatAction(ACTION_TYPES.FETCH_HOMEPAGE_CONFIG);
export const fetchHomepageConfigSuccess = createFlatAction(
  ACTION_TYPES.FETCH_HOMEPAGE_CONFIG_SUCCESS,
  (config: ContentRecord[]) => ({ config }),
);
export const updateHomeTiles = createFlatAction(ACTION_TYPES.UPDATE_HOME_TILES, (tiles: ContentRecord[]) => ({
  tiles,
}));

export const updateCruiseItinerary = createFlatAction(
  ACTION_TYPES.UPDATE_CRUISE_ITINERARY,
  (itinerary: ItineraryDayRecord[]) => ({ itinerary }),
);
/** Dispatched to load the first and last port of a voyage. The payload is the booking number. */
export const fetchBookingItinerary = createAction<string>("cruise/bookingItineraries/fetchBookingItinerary");

import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { DressCode } from "#core/kinds";
import { plainCreator, withError } from "#state/plainCreator";
import type { ItineraryDayRecord } from "#state/shapes/account";
import type { ContentRecord } from "#state/shapes/content";

export const getPartyFail = plainCreator(ACTION_TYPES.GET_PARTY_FAIL, withError);
export const getPrecruisePartyFailure = createAction<unknown>("account/user/getPrecruisePartyFailure");
export const getUserItineraryFailure = plainCreator(ACTION_TYPES.GET_USER_ITINERARY_FAILURE, withError);

type DresscodeRecord = ContentRecord<{ active?: boolean; date: string; dresscodeType: DressCode; manual?: string }>;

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

export const fetchHomepageConfig = plainCreator(ACTION_TYPES.FETCH_HOMEPAGE_CONFIG);
export const fetchHomepageConfigSuccess = plainCreator(
  ACTION_TYPES.FETCH_HOMEPAGE_CONFIG_SUCCESS,
  (config: ContentRecord[]) => ({ config }),
);
export const updateHomeTiles = plainCreator(ACTION_TYPES.UPDATE_HOME_TILES, (tiles: ContentRecord[]) => ({ tiles }));

export const updateCruiseItinerary = plainCreator(
  ACTION_TYPES.UPDATE_CRUISE_ITINERARY,
  (itinerary: ItineraryDayRecord[]) => ({ itinerary }),
);
/** Where a booking's voyage begins and ends, by booking number. */
export const fetchBookingItinerary = createAction<string>("cruise/bookingItineraries/fetchBookingItinerary");

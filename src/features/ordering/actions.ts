import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { Force } from "#state/actions/Force";
import { plainCreator } from "#state/plainCreator";
import type { ServiceOrder } from "#state/shapes/account";
import type { ContentRecord } from "#state/shapes/content";

export const fetchAtYourServiceConfigAction = createAction<Force>("atYourService/fetchAtYourServiceConfig");
export const fetchAtYourServiceConfigSuccess = createAction<ContentRecord[]>(
  "atYourService/fetchAtYourServiceConfigSuccess",
);

export const requestAmenities = plainCreator(
  ACTION_TYPES.REQUEST_AMENITIES,
  (amenities: string, successUrl: string, amenityBools?: Record<string, boolean>) => ({
    payload: { amenities, successUrl, amenityBools },
  }),
);
export const getAmenitiesList = plainCreator(ACTION_TYPES.GET_AMENITIES_LIST);
export const updateOrderStatus = plainCreator(ACTION_TYPES.UPDATE_ORDER_STATUS, (amenities: ServiceOrder[]) => ({
  amenities,
}));
export const getOrderStatus = createAction<Force>("ordering/getOrderStatus");
export const startOrderStatusPolling = plainCreator(ACTION_TYPES.START_ORDER_STATUS_POLLING);
export const stopOrderStatusPolling = plainCreator(ACTION_TYPES.STOP_ORDER_STATUS_POLLING);

export const venueCreateOrder = plainCreator(
  ACTION_TYPES.VENUE_CREATE_ORDER,
  (venue: { deptId?: string; deptName?: string }, order: Record<string, unknown>, successUrl: string) => ({
    payload: { order, venue, successUrl },
  }),
);
export const venueCreateOrderSuccess = plainCreator(ACTION_TYPES.VENUE_CREATE_ORDER_SUCCESS, (response: unknown) => ({
  payload: { response },
}));

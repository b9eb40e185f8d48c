import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction } from "#state/createFlatAction";
import type { ServiceOrder } from "#state/types/account";
import type { ContentRecord } from "#state/types/content";
import type { VenueOrder } from "#state/types/venues";

export const fetchAtYourServiceConfigAction = createAction<ForceOption>("atYourService/fetchAtYourServiceConfig");
export const fetchAtYourServiceConfigSuccess = createAction<ContentRecord[]>(
  "atYourService/fetchAtYourServiceConfigSuccess",
);

export const requestAmenities = createFlatAction(
  ACTION_TYPES.REQUEST_AMENITIES,
  (amenities: string, successUrl: string, amenityBools?: Record<string, boolean>) => ({
    payload: { amenities, successUrl, amenityBools },
  }),
);
export const getAmenitiesList = createFlatAction(ACTION_TYPES.GET_AMENITIES_LIST);
export const updateOrderStatus = createFlatAction(ACTION_TYPES.UPDATE_ORDER_STATUS, (amenities: ServiceOrder[]) => ({
  amenities,
}));
export const getOrderStatus = createAction<ForceOption>("ordering/getOrderStatus");
export const startOrderStatusPolling = createFlatAction(ACTION_TYPES.START_ORDER_STATUS_POLLING);
export const stopOrderStatusPolling = createFlatAction(ACTION_TYPES.STOP_ORDER_STATUS_POLLING);

export const venueCreateOrder = createFlatAction(
  ACTION_TYPES.VENUE_CREATE_ORDER,
  (venue: { deptId?: string; deptName?: string }, order: Record<string, unknown>, successUrl: string) => ({
    payload: { order, venue, successUrl },
  }),
);
export const venueCreateOrderSuccess = createFlatAction(
  ACTION_TYPES.VENUE_CREATE_ORDER_SUCCESS,
  (response: Pick<VenueOrder, "id">) => ({
    payload: { response },
  }),
);

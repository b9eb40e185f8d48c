import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { plainCreator } from "../plainCreator";
import type { ServiceOrder } from "../shapes/account";
import type { Force } from "./Force";

export const requestAmenities = plainCreator(
  ACTION_TYPES.REQUEST_AMENITIES,
  (amenities: string, successUrl: string, amenityBools?: Record<string, boolean>) => ({
    payload: { amenities, successUrl, amenityBools },
  }),
);
export const getAmenitiesList = plainCreator(ACTION_TYPES.GET_AMENITIES_LIST);
export const startOrderStatusPolling = plainCreator(ACTION_TYPES.START_ORDER_STATUS_POLLING);
export const stopOrderStatusPolling = plainCreator(ACTION_TYPES.STOP_ORDER_STATUS_POLLING);
export const updateOrderStatus = plainCreator(ACTION_TYPES.UPDATE_ORDER_STATUS, (amenities: ServiceOrder[]) => ({
  amenities,
}));
export const getOrderStatus = createAction<Force>("ordering/getOrderStatus");
/** Where guests can order now. */
export const fetchOrderingStatus = createAction<Force>("venues/fetchOrderingStatus");
export const getWineList = createAction<Force>("getWineList");

export const venueCreateOrder = plainCreator(
  ACTION_TYPES.VENUE_CREATE_ORDER,
  (venue: { deptId?: string; deptName?: string }, order: Record<string, unknown>, successUrl: string) => ({
    payload: { order, venue, successUrl },
  }),
);
export const venueCreateOrderSuccess = plainCreator(ACTION_TYPES.VENUE_CREATE_ORDER_SUCCESS, (response: unknown) => ({
  payload: { response },
}));

export const feedbackSubmit = plainCreator(
  ACTION_TYPES.FEEDBACK_SUBMIT,
  (feedback: string, name?: string, suite?: string, contactUser?: boolean) => ({ feedback, name, suite, contactUser }),
);
export const feedbackSubmitSuccess = plainCreator(ACTION_TYPES.FEEDBACK_SUBMIT_SUCCESS);
export const feedbackSubmitFailure = plainCreator(ACTION_TYPES.FEEDBACK_SUBMIT_FAILURE);
export const feedbackReset = plainCreator(ACTION_TYPES.FEEDBACK_RESET);

import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { createFlatAction } from "../createFlatAction";
import type { DiningSubmission } from "../RootState";
import type { ScheduleDay } from "../types/account";
import type { ForceOption } from "./ForceOption";

type SubmittedReservation = Omit<DiningSubmission, "pending" | "succeeded">;

interface ConfirmedReservation extends SubmittedReservation {
  reservationID?: string | number;
}
const RESERVATION_FIELDS = [
  "date",
  "mealPeriod",
  "reservationID",
  "restaurantCode",
  "selectedGuests",
  "time",
] as const satisfies (keyof ConfirmedReservation)[];

/** Dispatched when the ship has confirmed a reservation immediately. */
export const diningReservationSuccessOnship = createFlatAction(
  ACTION_TYPES.DINING_RESERVATION_SUCCESS_ONSHIP,
  (reservation: ConfirmedReservation) => pick(reservation, ...RESERVATION_FIELDS, "restaurantKey"),
);

interface OffshipReservation extends ConfirmedReservation {
  responseStatus?: { requestStatus?: string };
  ticketId?: string;
  userScheduleForDay?: ScheduleDay;
}
/** Dispatched when the ship has confirmed a pending reservation. */
export const diningReservationSuccessOffship = createFlatAction(
  ACTION_TYPES.DINING_RESERVATION_SUCCESS_OFFSHIP,
  (reservation: OffshipReservation) =>
    pick(reservation, ...RESERVATION_FIELDS, "responseStatus", "ticketId", "userScheduleForDay"),
);

interface RejectedReservation {
  error?: unknown;
  restaurantCode?: string;
  restaurantKey?: string;
  ticketId?: string;
}
export const diningReservationFailure = createFlatAction(
  ACTION_TYPES.DINING_RESERVATION_FAILURE,
  (refusal: RejectedReservation) => pick(refusal, "error", "restaurantCode", "restaurantKey", "ticketId"),
);

export const refreshRestaurantsAction = createAction<ForceOption>("dining/refreshRestaurants");
export const refreshRestaurantAvailability = createAction<ForceOption>("dining/refreshRestaurantAvailability");
/**
 * Loads the available tables from `startDate` to `endDate`. No page dispatches this action, but its type is the name of
 * the call in `app.waiting`.
 */
export const getXDiningAvailabilityAction = createAction(
  "dining/getXDiningAvailability",
  ({ endDate, startDate }: { endDate?: string; startDate?: string }) => ({ payload: { endDate, startDate } }),
);
export const cancelXDiningReservation = createAction<{ bookingId: string | number }>("dining/cancelXDiningReservation");
/** Loads the venues where guests can order now. */
export const fetchOrderingStatus = createAction<ForceOption>("venues/fetchOrderingStatus");

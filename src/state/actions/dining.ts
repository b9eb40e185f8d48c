import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { plainCreator } from "../plainCreator";
import type { DiningSubmission } from "../RootState";
import type { ScheduleDay } from "../shapes/account";
import type { Force } from "./Force";

type Submitted = Omit<DiningSubmission, "pending" | "succeeded">;

interface Reserved extends Submitted {
  reservationID?: string | number;
}
export const diningReservationSuccessOnship = plainCreator(
  ACTION_TYPES.DINING_RESERVATION_SUCCESS_ONSHIP,
  (reservation: Reserved) =>
    pick(
      reservation,
      "date",
      "mealPeriod",
      "reservationID",
      "restaurantCode",
      "restaurantKey",
      "selectedGuests",
      "time",
    ),
);

interface AnsweredByShip extends Reserved {
  responseStatus?: { requestStatus?: string };
  ticketId?: string;
  userScheduleForDay?: ScheduleDay;
}
/** The ship has answered a reservation that was made off the ship. */
export const diningReservationSuccessOffship = plainCreator(
  ACTION_TYPES.DINING_RESERVATION_SUCCESS_OFFSHIP,
  (reservation: AnsweredByShip) =>
    pick(
      reservation,
      "date",
      "mealPeriod",
      "reservationID",
      "responseStatus",
      "restaurantCode",
      "selectedGuests",
      "ticketId",
      "time",
      "userScheduleForDay",
    ),
);

interface RefusedReservation {
  error?: unknown;
  restaurantCode?: string;
  restaurantKey?: string;
  ticketId?: string;
}
export const diningReservationFailure = plainCreator(
  ACTION_TYPES.DINING_RESERVATION_FAILURE,
  (refusal: RefusedReservation) => pick(refusal, "error", "restaurantCode", "restaurantKey", "ticketId"),
);

export const refreshRestaurantsAction = createAction<Force>("dining/refreshRestaurants");
export const refreshRestaurantAvailability = createAction<Force>("dining/refreshRestaurantAvailability");
export const getXDiningAvailabilityAction = createAction(
  "dining/getXDiningAvailability",
  ({ endDate, startDate }: { endDate?: string; startDate?: string }) => ({ payload: { endDate, startDate } }),
);
export const cancelXDiningReservation = createAction<{ bookingId: string | number }>("dining/cancelXDiningReservation");
/** Where guests can order now. */
export const fetchOrderingStatus = createAction<Force>("venues/fetchOrderingStatus");

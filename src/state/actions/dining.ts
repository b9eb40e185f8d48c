import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import { plainCreator } from "../plainCreator";
import type { DiningSubmission } from "../RootState";
import type { ScheduleDay } from "../shapes/account";
import type { ShipTables, TablesBeforeVoyage } from "../shapes/venues";
import type { Force } from "./Force";

type Submitted = Omit<DiningSubmission, "pending" | "succeeded">;

export const startDiningReservation = plainCreator(ACTION_TYPES.START_DINING_RESERVATION, (reservation: Submitted) =>
  pick(
    reservation,
    "date",
    "form",
    "mealPeriod",
    "restaurantCode",
    "restaurantKey",
    "selectedGuests",
    "selectedParty",
    "time",
    "wheelchairs",
  ),
);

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
export const updateRestaurantAvailability = plainCreator(
  ACTION_TYPES.UPDATE_RESTAURANT_AVAILABILITY,
  (availability: ShipTables) => ({ availability }),
);
export const updateRestaurantAvailabilityPreCruiseSuccess = createAction(
  "dining/updateRestaurantAvailabilityPreCruiseSuccess",
  (availability: TablesBeforeVoyage[]) => ({ payload: { availability } }),
);
export const getXDiningAvailabilityAction = createAction(
  "dining/getXDiningAvailability",
  ({ endDate, startDate }: { endDate?: string; startDate?: string }) => ({ payload: { endDate, startDate } }),
);
export const getXDiningAvailabilitySuccess = createAction<ShipTables>("dining/getXDiningAvailabilitySuccess");
export const cancelXDiningReservation = createAction<{ bookingId: string | number }>("dining/cancelXDiningReservation");
export const updateShipsForRestaurant = createAction(
  "dining/updateShipsForRestaurant",
  (restaurant: string, additionalCodes?: string[]) => ({ payload: { restaurant, additionalCodes } }),
);
export const populateShipsForRestaurant = plainCreator(
  ACTION_TYPES.POPULATE_SHIPS_FOR_RESTAURANT,
  (restaurant: string, data: unknown) => ({ restaurant, data }),
);

export const getUserByCabinAndLName = createAction(
  "virtualQueue/getUserByCabinAndLName",
  (cabinId: string, lastName: string, form: string) => ({ payload: { cabinId, lastName, form } }),
);

interface WaitlistRequest {
  restaurantKey?: string;
  /** "guest_" and the guest's id, true when ticked. */
  selectedGuests?: Record<string, boolean>;
  tablePreference?: string;
  adaTable?: boolean;
  eventId?: string | number | null;
  form?: string;
  bookingId?: string | number;
  tableNumbers?: (string | number)[];
}
export const startWaitlistSubmission = createAction<WaitlistRequest>("dining/startWaitlistSubmission");
export const createWaitlistReservationAction = createAction<WaitlistRequest>("dining/createWaitlistReservation");
export const getWaitlistStatusAction = createAction<WaitlistRequest>("dining/getWaitlistStatus");
export const fetchUserBookingsAction = createAction<Force>("dining/fetchUserBookings");
export const fetchBookingWaitlistStatusAction = createAction<{
  bookingId: string | number;
  /** Asked for by the card's own clock, which looks at the line alone. */
  isPoll?: boolean;
}>("dining/fetchBookingWaitlistStatus");

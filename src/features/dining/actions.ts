import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import type { ForceOption } from "#state/actions/ForceOption";
import { createFlatAction } from "#state/createFlatAction";
import type { DiningSubmission } from "#state/RootState";
import type { ContentRecord } from "#state/types/content";
import type { PreCruiseTableAvailability, ShipTableAvailability } from "#state/types/venues";

export const startDiningReservation = createFlatAction(
  ACTION_TYPES.START_DINING_RESERVATION,
  (reservation: Omit<DiningSubmission, "pending" | "succeeded">) =>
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

export const updateRestaurantAvailability = createFlatAction(
  ACTION_TYPES.UPDATE_RESTAURANT_AVAILABILITY,
  (availability: ShipTableAvailability) => ({ availability }),
);
export const updateRestaurantAvailabilityPreCruiseSuccess = createAction(
  "dining/updateRestaurantAvailabilityPreCruiseSuccess",
  (availability: PreCruiseTableAvailability[]) => ({ payload: { availability } }),
);
export const getXDiningAvailabilitySuccess = createAction<ShipTableAvailability>(
  "dining/getXDiningAvailabilitySuccess",
);
/** Loads the list of ships that have the restaurant. The request doesn't use `additionalCodes`. */
export const updateShipsForRestaurant = createAction(
  "dining/updateShipsForRestaurant",
  (restaurant: string, additionalCodes?: string[]) => ({ payload: { restaurant, additionalCodes } }),
);
export const populateShipsForRestaurant = createFlatAction(
  ACTION_TYPES.POPULATE_SHIPS_FOR_RESTAURANT,
  (restaurant: string, data: unknown) => ({ restaurant, data }),
);

export const getUserByCabinAndLName = createAction(
  "virtualQueue/getUserByCabinAndLName",
  (cabinId: string, lastName: string, form: string) => ({ payload: { cabinId, lastName, form } }),
);

interface WaitlistRequest {
  restaurantKey?: string;
  /** Keys are "guest_" followed by the guest's id. Values are true for selected guests. */
  selectedGuests?: Record<string, boolean>;
  tablePreference?: string;
  adaTable?: boolean;
  eventId?: string | number | null;
  /** Form that shows errors. Missing if the waitlist dialog only updates the position. */
  form?: string;
  /** Only for `getWaitlistStatusAction`, like `tableNumbers`. Known once the guest has joined the waitlist. */
  bookingId?: string | number;
  tableNumbers?: (string | number)[];
}
export const startWaitlistSubmission = createAction<WaitlistRequest>("dining/startWaitlistSubmission");
export const createWaitlistReservationAction = createAction<WaitlistRequest>("dining/createWaitlistReservation");
export const getWaitlistStatusAction = createAction<WaitlistRequest>("dining/getWaitlistStatus");
export const fetchUserBookingsAction = createAction<ForceOption>("dining/fetchUserBookings");
export const fetchBookingWaitlistStatusAction = createAction<{
  bookingId: string | number;
  /**
   * Whether the waitlist card's timer sent this request. If so, and the table is ready, the bookings are loaded again.
   */
  isPoll?: boolean;
}>("dining/fetchBookingWaitlistStatus");

export const getWineList = createAction<ForceOption>("getWineList");

export const populateMenus = createFlatAction(ACTION_TYPES.POPULATE_MENUS, (menus: ContentRecord[]) => ({ menus }));
/**
 * Dispatched after the restaurants are loaded. `restaurants` is the content record for the guest's ship or, if
 * `noCruise` is true, a list of all restaurants.
 */
export const populateRestaurants = createFlatAction(
  ACTION_TYPES.POPULATE_RESTAURANTS,
  (restaurants?: ContentRecord | ContentRecord[], noCruise?: boolean) => ({ restaurants, noCruise }),
);

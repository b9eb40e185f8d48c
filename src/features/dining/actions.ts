import { createAction } from "@reduxjs/toolkit";
import { ACTION_TYPES } from "#core/actionTypes";
import { pick } from "#core/records";
import type { Force } from "#state/actions/Force";
import { plainCreator } from "#state/plainCreator";
import type { DiningSubmission } from "#state/RootState";
import type { ContentRecord } from "#state/shapes/content";
import type { ShipTables, TablesBeforeVoyage } from "#state/shapes/venues";

export const startDiningReservation = plainCreator(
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

export const updateRestaurantAvailability = plainCreator(
  ACTION_TYPES.UPDATE_RESTAURANT_AVAILABILITY,
  (availability: ShipTables) => ({ availability }),
);
export const updateRestaurantAvailabilityPreCruiseSuccess = createAction(
  "dining/updateRestaurantAvailabilityPreCruiseSuccess",
  (availability: TablesBeforeVoyage[]) => ({ payload: { availability } }),
);
export const getXDiningAvailabilitySuccess = createAction<ShipTables>("dining/getXDiningAvailabilitySuccess");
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

export const getWineList = createAction<Force>("getWineList");

export const populateMenus = plainCreator(ACTION_TYPES.POPULATE_MENUS, (menus: ContentRecord[]) => ({ menus }));
/** The record of the guest's ship, or with `noCruise` those of all restaurants. */
export const populateRestaurants = plainCreator(
  ACTION_TYPES.POPULATE_RESTAURANTS,
  (restaurants?: ContentRecord | ContentRecord[], noCruise?: boolean) => ({ restaurants, noCruise }),
);

import type { Page } from "@playwright/test";
import { dispatchAction } from "./dispatchAction";

const createAvailableTablesAction = (dates: string[]) => ({
  type: "dining/getXDiningAvailabilitySuccess",
  payload: {
    diningRestaurants: [
      {
        restaurantCode: "SELVANTO",
        eventCode: "UPPER",
        allowWaitlist: true,
        diningDays: dates.map((diningDate) => ({
          diningDate,
          available: true,
          eventId: 77,
          diningAvailabilities: [
            { diningTime: "18:00", mealPeriod: "DINNER", available: true, diningCapacity: [2, 4] },
            { diningTime: "19:30", mealPeriod: "DINNER", available: true, diningCapacity: [2] },
          ],
        })),
      },
    ],
  },
});

/**
 * Adds free tables to the app's state, as if a ship with the feature flag X_DINING had returned them. The simulated QMR
 * ship doesn't return free tables.
 */
export const setAvailableTables = (page: Page, ...dates: string[]) =>
  dispatchAction(page, createAvailableTablesAction(dates));

import { expect, test } from "vitest";
import { formActions } from "#forms/formActions";
import { combineSliceReducers } from "#state/combineSliceReducers";
import type { Restaurant } from "#state/types/venues";
import { renderScreen } from "#ui/renderScreen";
import { updateRestaurantAvailabilityPreCruiseSuccess } from "../actions";
import { reducers } from "../reducers";
import { PreCruiseDiningReservationPage } from "./PreCruiseDiningReservationPage";

const restaurant = {
  ...{ restaurantKey: "KELVO", name: "Kelvo", display: true, images: {} },
  ...{ meals: [], additionalLocationCodes: [] },
} as unknown as Restaurant;

/** Creates the response with the number of free seats at each time. */
const createTables = (seatsByTime: Record<string, number>) => {
  const diningAvailabilities = Object.entries(seatsByTime).map(([availableTime, availablePlaces]) => ({
    ...{ availableTime, availablePlaces, mealPeriod: "DINNER" },
  }));
  return updateRestaurantAvailabilityPreCruiseSuccess([
    { restaurantCode: "KELVO", diningDayList: [{ diningDay: "2099-04-01", diningAvailabilities }] },
  ]);
};

test("lowers the number of seats when the selected table has fewer left", () => {
  const reduceCruise = combineSliceReducers("cruise", [reducers]);
  const { dispatch, getState } = renderScreen(
    <PreCruiseDiningReservationPage restaurant={restaurant} />,
    {
      account: {
        cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" }],
        user: { token: "t" },
      },
      app: { network: "CLOUD" },
      cruise: { restaurants: { KELVO: restaurant }, itinerary: [{ date: "2099-04-01" }] },
    },
    { reduce: (state, action) => ({ ...state, cruise: reduceCruise(state.cruise, action) }) },
  );
  const getSeats = () => getState().form.RESERVE_DINING?.values.seatCount;
  dispatch(createTables({ "18:00": 6 }));
  dispatch(formActions.change("RESERVE_DINING", "seatCount", 5));
  // A smaller table before the selected one changes nothing.
  dispatch(createTables({ "17:00": 2, "18:00": 6 }));
  expect(getSeats()).toBe(5);
  dispatch(createTables({ "17:00": 2, "18:00": 3 }));
  expect(getSeats()).toBe(3);
});

import { configureStore, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { formActions } from "#forms/formActions";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { Restaurant } from "#state/types/venues";
import { updateRestaurantAvailabilityPreCruiseSuccess } from "../actions";
import { reducers } from "../reducers";
import { PreCruiseDiningReservationPage } from "./PreCruiseDiningReservationPage";

afterEach(cleanup);

const restaurant = {
  ...{ restaurantKey: "KELVO", name: "Kelvo", display: true, images: {} },
  ...{ meals: [], additionalLocationCodes: [] },
} as unknown as Restaurant;
const { account, app, cruise } = initialState;
const guestState = {
  ...initialState,
  account: {
    ...account,
    cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" }],
    user: { ...account.user, token: "t" },
  },
  app: { ...app, network: "CLOUD" },
  cruise: { ...cruise, restaurants: { KELVO: restaurant }, itinerary: [{ date: "2099-04-01" }] },
} as unknown as RootState;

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
  const { restaurantAvailability } = reducers.cruise;
  const store = configureStore({
    reducer: (state: RootState = guestState, action: UnknownAction) => ({
      ...state,
      form: formReducer(state.form, action),
      cruise: {
        ...state.cruise,
        restaurantAvailability: restaurantAvailability(state.cruise.restaurantAvailability, action),
      },
    }),
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  const getSeats = () => store.getState().form.RESERVE_DINING?.values.seatCount;
  store.dispatch(createTables({ "18:00": 6 }));
  render(
    <Provider store={store}>
      <MemoryRouter>
        <PreCruiseDiningReservationPage restaurant={restaurant} />
      </MemoryRouter>
    </Provider>,
  );
  act(() => void store.dispatch(formActions.change("RESERVE_DINING", "seatCount", 5)));
  // A smaller table before the selected one changes nothing.
  act(() => void store.dispatch(createTables({ "17:00": 2, "18:00": 6 })));
  expect(getSeats()).toBe(5);
  act(() => void store.dispatch(createTables({ "17:00": 2, "18:00": 3 })));
  expect(getSeats()).toBe(3);
});

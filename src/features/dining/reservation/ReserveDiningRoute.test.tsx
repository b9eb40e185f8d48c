import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { formReducer } from "#forms/formReducer";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { getXDiningAvailabilitySuccess } from "../actions";
import { reducers } from "../reducers";
import { ReserveDiningRoute } from "./ReserveDiningRoute";

afterEach(cleanup);

const diningDate = "2099-04-01";
const diningAvailabilities = [{ diningTime: "18:00", mealPeriod: "DINNER", diningCapacity: [4] }];
const tables = getXDiningAvailabilitySuccess({
  diningRestaurants: [{ eventCode: "K", diningDays: [{ diningDate, available: true, diningAvailabilities }] }],
});
const restaurant = {
  ...{ restaurantKey: "KELVO", name: "Kelvo", display: true, images: {}, additionalLocationCodes: ["K"] },
  meals: [{ meal: "dinner", isFixedPrice: true, pricing: 35 }],
};

/** Opens the form for a guest whose party isn't known yet. Returns a function that adds the guest to the party. */
function openForm(network: "CLOUD" | "SHIP") {
  const { account, app, cruise } = initialState;
  const start = {
    ...initialState,
    account: {
      ...account,
      cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" }],
      user: { ...account.user, token: "T", principal: "7" },
    },
    app: { ...app, network, featureFlags: { DINING_PURCHASE_PRECRUISE: true, DINING_UI_UPDATE: true } },
    cruise: {
      ...cruise,
      itinerary: [{ date: diningDate }],
      restaurants: { KELVO: restaurant },
      restaurantAvailability: reducers.cruise.restaurantAvailability([], tables),
    },
  } as unknown as RootState;
  const store = configureStore({
    reducer: (state = start, action) => {
      const party = action.type === "test/addGuest" ? [{ userID: "7", firstName: "Ada", lastName: "Lind" }] : undefined;
      const user = party ? { ...state.account.user, party, partyPrecruise: party } : state.account.user;
      return { ...state, account: { ...state.account, user }, form: formReducer(state.form, action) };
    },
    middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter initialEntries={["/dining/KELVO/reserve"]}>
          <Routes>
            <Route path="/dining/:restaurantKey/reserve" element={<ReserveDiningRoute />} />
          </Routes>
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  return () => act(() => void store.dispatch({ type: "test/addGuest" }));
}

test("on board, offers no table and shows no price until the party is known", () => {
  const addGuest = openForm("SHIP");
  const isDisabled = () => screen.getByText<HTMLButtonElement>("Confirm Reservation", { selector: "button" }).disabled;
  expect([isDisabled(), !!screen.queryByText(/^Price/)]).toEqual([true, false]);
  addGuest();
  expect([isDisabled(), !!screen.queryByText(/^Price/)]).toEqual([false, true]);
});

test("before the voyage, shows the form once the party is known", () => {
  const addGuest = openForm("CLOUD");
  expect(screen.queryByText("Make a Reservation")).toBeNull();
  addGuest();
  screen.getByText("Make a Reservation");
});

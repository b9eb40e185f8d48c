import { screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { getXDiningAvailabilitySuccess } from "../actions";
import { reducers } from "../reducers";
import { ReserveDiningRoute } from "./ReserveDiningRoute";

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
  const { setState } = renderScreen(
    <Routes>
      <Route path="/dining/:restaurantKey/reserve" element={<ReserveDiningRoute />} />
    </Routes>,
    {
      account: {
        cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" }],
        user: { token: "T", principal: "7" },
      },
      app: { network, featureFlags: { DINING_PURCHASE_PRECRUISE: true, DINING_UI_UPDATE: true } },
      cruise: {
        itinerary: [{ date: diningDate }],
        restaurants: { KELVO: restaurant },
        restaurantAvailability: reducers.cruise.restaurantAvailability([], tables),
      },
    },
    { location: "/dining/KELVO/reserve" },
  );
  const party = [{ userID: "7", firstName: "Ada", lastName: "Lind" }];
  return () => setState({ account: { user: { party, partyPrecruise: party } } });
}

test("on board, disables the button and hides the price until the party is known", () => {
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

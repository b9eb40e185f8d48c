import { act, screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { WAITING_FOR } from "#core/waitingFor";
import { getParty } from "#state/actions/account";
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

afterEach(() => void vi.useRealTimers());

/**
 * Opens the form for a guest whose party isn't known yet. `addGuest` adds the guest to the party, `actions` lists all
 * dispatched actions, and `setState` changes the state.
 */
function openForm(network: "CLOUD" | "SHIP") {
  const { actions, setState } = renderScreen(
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
  return { actions, setState, addGuest: () => setState({ account: { user: { party, partyPrecruise: party } } }) };
}

test("on board, disables the button and hides the price until the party is known", () => {
  const { addGuest } = openForm("SHIP");
  const isDisabled = () => screen.getByText<HTMLButtonElement>("Confirm Reservation", { selector: "button" }).disabled;
  expect([isDisabled(), !!screen.queryByText(/^Price/)]).toEqual([true, false]);
  addGuest();
  expect([isDisabled(), !!screen.queryByText(/^Price/)]).toEqual([false, true]);
});

test("before the voyage, shows the form once the party is known", () => {
  const { addGuest } = openForm("CLOUD");
  expect(screen.queryByText("Make a Reservation")).toBeNull();
  addGuest();
  screen.getByText("Make a Reservation");
});

test("on board, requests the party every 30 seconds until it is known", () => {
  vi.useFakeTimers();
  const { actions, setState, addGuest } = openForm("SHIP");
  const countRequestsAfter = (seconds: number) => {
    act(() => vi.advanceTimersByTime(seconds * 1000));
    return actions.filter(getParty.match).length;
  };
  expect([0, 31].map(countRequestsAfter)).toEqual([1, 2]);
  // A request that is still running isn't restarted.
  setState({ app: { waiting: [WAITING_FOR.GET_BOOKING_PARTY] } });
  expect(countRequestsAfter(30)).toBe(2);
  addGuest();
  expect(countRequestsAfter(60)).toBe(2);
});

import { fireEvent, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { formActions } from "#forms/formActions";
import { cartActions } from "#state/actions/cart";
import { combineSliceReducers } from "#state/combineSliceReducers";
import type { PartyMember } from "#state/types/account";
import type { Restaurant } from "#state/types/venues";
import { renderScreen } from "#ui/renderScreen";
import { updateRestaurantAvailabilityPreCruiseSuccess } from "../actions";
import { reducers } from "../reducers";
import { PreCruiseDiningReservationPage } from "./PreCruiseDiningReservationPage";

const restaurant = {
  ...{ restaurantKey: "KELVO", name: "Kelvo", display: true, images: {}, secondaryFlowId: 6 },
  ...{ meals: [], additionalLocationCodes: [] },
} as unknown as Restaurant;

/** Creates the response with the number of free seats at each time. */
const createTables = (seatsByTime: Record<string, number>) => {
  const diningAvailabilities = Object.entries(seatsByTime).map(([availableTime, availablePlaces]) => ({
    ...{ availableTime, availablePlaces, mealPeriod: "DINNER", price: 49 },
  }));
  return updateRestaurantAvailabilityPreCruiseSuccess([
    { restaurantCode: "KELVO", diningDayList: [{ diningDay: "2099-04-01", diningAvailabilities }] },
  ]);
};

function renderPage(partyPrecruise: PartyMember[] = []) {
  const reduceCruise = combineSliceReducers("cruise", [reducers]);
  return renderScreen(
    <PreCruiseDiningReservationPage restaurant={restaurant} />,
    {
      account: {
        cruiseBookings: [{ bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" }],
        user: { token: "t", partyPrecruise },
      },
      app: { network: "CLOUD", featureFlags: { PROMOTIONS: true } },
      cruise: { restaurants: { KELVO: restaurant }, itinerary: [{ date: "2099-04-01" }] },
    },
    { reduce: (state, action) => ({ ...state, cruise: reduceCruise(state.cruise, action) }) },
  );
}

test("lowers the number of seats when the selected table has fewer left", () => {
  const { dispatch, getState } = renderPage();
  const getSeats = () => getState().form.RESERVE_DINING?.values.seatCount;
  dispatch(createTables({ "18:00": 6 }));
  dispatch(formActions.change("RESERVE_DINING", "seatCount", 5));
  // A smaller table before the selected one changes nothing.
  dispatch(createTables({ "17:00": 2, "18:00": 6 }));
  expect(getSeats()).toBe(5);
  dispatch(createTables({ "17:00": 2, "18:00": 3 }));
  expect(getSeats()).toBe(3);
});

test("shows the full price of a dinner after its credit was used on another device", () => {
  const createParty = (...credits: number[]) =>
    credits.map((amountLeft, index): PartyMember => {
      const credit = { promoCode: "D", ssvItemType: "DINING" as const, dollarAmountLeft: 0, restaurantIds: ["6"] };
      return { userID: String(index), firstName: "", lastName: "", ssvPromoCodes: [{ ...credit, amountLeft }] };
    });
  const { actions, dispatch, getState, setState } = renderPage(createParty(1, 1, 1));
  dispatch(createTables({ "18:00": 6 }));
  dispatch(formActions.change("RESERVE_DINING", "activeGuest", "0"));
  fireEvent.click(screen.getByRole("checkbox"));
  expect(screen.getByText("$0.00")).toBeTruthy();
  // The selected guest's credit has been used. The form must not select the others' credits instead.
  setState({ account: { user: { partyPrecruise: createParty(0, 1, 1) } } });
  expect(getState().form.RESERVE_DINING?.values.selectedPromos).toEqual([]);
  expect(screen.getByText("$49.00")).toBeTruthy();
  setState({ account: { user: { partyPrecruise: createParty(0, 0, 0) } } });
  fireEvent.click(screen.getByText("Add to Cart"));
  expect(actions.find(cartActions.addItemToCart.match)?.payload.data).toMatchObject([{ quantity: 1, promos: [] }]);
});

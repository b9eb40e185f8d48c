import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { getOpeningHours } from "#state/actions/events";
import { updateNetworkState } from "#state/actions/network";
import { setSelectedDate } from "#state/actions/ship";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { modalsReducer, venueHoursModalActions } from "#state/slices/modals";
import type { OpeningHours } from "#state/types/content";
import { LocaleProvider } from "../LocaleProvider";
import { VenueHours } from "./VenueHours";
import { VenueHoursDialog } from "./VenueHoursDialog";

afterEach(cleanup);

function renderInApp(initial: RootState, children: ReactNode) {
  const dispatched: string[] = [];
  const store = configureStore({
    reducer: (state: RootState = initial, action) => {
      dispatched.push(action.type);
      const network = updateNetworkState.match(action) ? action.payload : state.app.network;
      const modals = modalsReducer(state.app.modals, action);
      const selectedDate = setSelectedDate.match(action) ? action.date : state.app.itinerary.selectedDate;
      return { ...state, app: { ...state.app, network, modals, itinerary: { ...state.app.itinerary, selectedDate } } };
    },
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter>{children}</MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  return { dispatch: store.dispatch, dispatched };
}

test("lists the hours of a venue once, even if it has several records", () => {
  const createRecord = (category: string): OpeningHours => ({
    ...{ id: category, name: "Kelvo", path: "", root: "", type: "hours" },
    data: {
      category,
      otherVenue: "Kelvo",
      defaultHours: [{ startTime: "11:00", endTime: "14:00" }],
      overrideHours: [{ startTime: "18:00", endTime: "21:00", dates: ["2026-5-2"] }],
    },
  });
  const openingHours = ["dining", "bars"].map(createRecord);
  const { dispatch } = renderInApp(
    { ...initialState, app: { ...initialState.app, openingHours } },
    <VenueHours renderDeck={() => null} />,
  );
  const getHours = () => screen.getAllByRole("listitem").map(({ textContent }) => textContent);
  expect(getHours()).toEqual(["11:00 AM - 2:00 PM"]);
  act(() => void dispatch(setSelectedDate("2026-05-02")));
  expect(getHours()).toEqual(["6:00 PM - 9:00 PM"]);
});

const onVoyage: RootState = {
  ...initialState,
  cruise: {
    ...initialState.cruise,
    itinerary: ["2026-05-01", "2026-05-02", "2026-05-02"].map((date, index) => ({ date, portCode: `P${index}` })),
  },
  ship: { ...initialState.ship, time: { shipTimeMillis: Date.parse("2026-05-01T12:00Z"), shipTimeZoneOffset: 0 } },
};

test("offers a day with two ports once", () => {
  const { dispatch } = renderInApp(onVoyage, <VenueHoursDialog />);
  act(() => void dispatch(venueHoursModalActions.setModalState(true)));
  const days = screen.getAllByRole("option").map(({ textContent }) => textContent);
  expect(days).toEqual(["Today - In Port", "Saturday, May 2 - In Port"]);
});

test("loads the hours when the dialog opens, and again when the app is back online", () => {
  const offline: RootState = { ...onVoyage, app: { ...onVoyage.app, network: "OFFLINE" } };
  const { dispatch, dispatched } = renderInApp(offline, <VenueHoursDialog />);
  const countRequests = () => dispatched.filter((type) => type === getOpeningHours.type).length;
  act(() => void dispatch(venueHoursModalActions.setModalState(true)));
  expect(countRequests()).toBe(1);
  act(() => void dispatch(updateNetworkState("SHIP")));
  expect(countRequests()).toBe(2);
});

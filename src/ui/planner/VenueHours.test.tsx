import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, screen } from "@testing-library/react";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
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
  const store = configureStore({
    reducer: (state: RootState = initial, action) => {
      const modals = modalsReducer(state.app.modals, action);
      const selectedDate = setSelectedDate.match(action) ? action.date : state.app.itinerary.selectedDate;
      return { ...state, app: { ...state.app, modals, itinerary: { ...state.app.itinerary, selectedDate } } };
    },
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter>{children}</MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  return store;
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

test("offers a day with two ports once", () => {
  const itinerary = ["2026-05-01", "2026-05-02", "2026-05-02"].map((date, index) => ({ date, portCode: `P${index}` }));
  const time = { shipTimeMillis: Date.parse("2026-05-01T12:00Z"), shipTimeZoneOffset: 0 };
  const { dispatch } = renderInApp(
    {
      ...initialState,
      cruise: { ...initialState.cruise, itinerary },
      ship: { ...initialState.ship, time },
    },
    <VenueHoursDialog />,
  );
  act(() => void dispatch(venueHoursModalActions.setModalState(true)));
  const days = screen.getAllByRole("option").map(({ textContent }) => textContent);
  expect(days).toEqual(["Today - In Port", "Saturday, May 2 - In Port"]);
});

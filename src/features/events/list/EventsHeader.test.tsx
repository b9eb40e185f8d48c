import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { EventsHeader } from "./EventsHeader";

afterEach(cleanup);

test("shows both ports of a day and when the ship leaves each of them", () => {
  const { app, cruise, ship } = initialState;
  const date = "2026-05-12";
  const state: RootState = {
    ...initialState,
    app: { ...app, network: "SHIP", itinerary: { ...app.itinerary, selectedDate: date } },
    cruise: {
      ...cruise,
      itinerary: [
        { date, portCode: "TRC", dayDescription: "Tracy Arm", allAboardTime: "09:30" },
        { date, portCode: "JNU", dayDescription: "Juneau", allAboardTime: "20:30" },
        { date: "2026-05-13", portCode: "SIT", dayDescription: "Sitka", allAboardTime: "13:30" },
      ],
    },
    ship: { ...ship, time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <LocaleProvider>
        <MemoryRouter initialEntries={["/events"]}>
          <EventsHeader />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  const days = screen.getAllByRole("option").map(({ textContent }) => textContent);
  expect(days).toEqual(["Today - Tracy Arm / Juneau", "May 13 - Sitka"]);
  const times = screen.getAllByText(/^All aboard/).map(({ textContent }) => textContent);
  expect(times).toEqual(["All aboard: 9:30 AM", "All aboard: 8:30 PM"]);
});

import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { MyItineraryPage } from "./list/MyItineraryPage";
import { DailyPlannerTab } from "./planner/DailyPlannerTab";
import { MyItineraryTab } from "./planner/MyItineraryTab";

afterEach(cleanup);

test.each([
  ["My Itinerary", MyItineraryPage],
  ["the planner's itinerary", MyItineraryTab],
  ["the planner's activities", DailyPlannerTab],
])("asks guests to connect if the app is offline and has never loaded their voyage: %s", (_name, Page) => {
  const { account, app, ship } = initialState;
  const guest = {
    userID: "7",
    firstName: "Ada",
    lastName: "Lind",
    estimatedEmbarkationDate: "2026-05-10",
    estimatedDisembarkationDate: "2026-05-17",
  };
  const state: RootState = {
    ...initialState,
    account: { ...account, user: { ...account.user, token: "T", principal: "7", party: [guest] } },
    app: { ...app, network: "OFFLINE" },
    ship: { ...ship, time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <LocaleProvider>
        <MemoryRouter>
          <Page />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  expect(screen.queryByText("No Connection. Please connect to a network.")).not.toBeNull();
});

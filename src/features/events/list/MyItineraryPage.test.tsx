import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { WAITING_FOR } from "#core/waitingFor";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { MyItineraryPage } from "./MyItineraryPage";

afterEach(cleanup);

test("keeps the list of all days on the screen while the schedule reloads, even if nothing is planned today", () => {
  Element.prototype.scrollIntoView = () => {};
  const { account, app, cruise, ship } = initialState;
  const concert = { id: 1, type: SCHEDULE_ITEM_TYPES.EVENT, title: "Concert", startTime: "2026-05-13T20:00" };
  const state: RootState = {
    ...initialState,
    account: {
      ...account,
      isScheduleKnown: true,
      schedule: { ...account.schedule, EVENT: [concert] },
      user: { ...account.user, token: "T", principal: "7" },
    },
    app: {
      ...app,
      network: "SHIP",
      itinerary: { ...app.itinerary, isDefaultView: false, selectedDate: "2026-05-12" },
      waiting: [WAITING_FOR.GET_USER_SCHEDULE],
    },
    cruise: { ...cruise, itinerary: ["2026-05-12", "2026-05-13"].map((date) => ({ date, portCode: "ATS" })) },
    ship: { ...ship, time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <LocaleProvider>
        <MemoryRouter>
          <MyItineraryPage />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  expect(screen.queryByText("Concert")).not.toBeNull();
});

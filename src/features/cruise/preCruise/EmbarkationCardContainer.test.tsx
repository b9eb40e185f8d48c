import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import { EmbarkationCardContainer } from "./EmbarkationCardContainer";

afterEach(cleanup);

const { account, app, ship } = initialState;

test.each([
  ["before the cruise", "2026-03-01", true],
  ["on the sail date", "2026-03-10", true],
  ["on a tour on land after the cruise", "2026-03-18", false],
])("checks whether the embarkation card is shown %s", (_, today, isShown) => {
  const dates = { sailDate: "20260310", disembarkationDate: "20260317", itineraryEndDate: "20260320" };
  const state = {
    ...initialState,
    account: {
      ...account,
      boardingPass: [{ bookingNumber: "QPC402", checkinComplete: true }],
      cruiseBookings: [{ bookingNumber: "QPC402", shipCode: "QP", ...dates }],
      user: { ...account.user, token: "t" },
    },
    app: { ...app, network: "CLOUD", featureFlags: { EMBARKATION_CARD: true } },
    ship: { ...ship, time: { shipTimeMillis: Date.parse(today), shipTimeZoneOffset: 0 } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <EmbarkationCardContainer />
    </Provider>,
  );
  expect(screen.queryAllByText("Muster Station")).toHaveLength(Number(isShown));
});

import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, test, vi } from "vitest";
import { setContentRootsReader } from "#core/contentUrls";
import { initialState } from "#state/initialState";
import { PreCruiseSummaryCards } from "./PreCruiseSummaryCards";

afterEach(cleanup);

test("shows that the guest has checked in for the next cruise while the last voyage continues on land", () => {
  vi.stubGlobal("matchMedia", () => ({ matches: false }));
  setContentRootsReader(() => ({ anchorCMSRoot: "", contentRoot: "" }));
  const { account, app, ship } = initialState;
  const lastVoyage = { sailDate: "20260310", disembarkationDate: "20260317", itineraryEndDate: "20260320" };
  const nextCruise = { sailDate: "20260401", disembarkationDate: "20260408" };
  const state = {
    ...initialState,
    account: {
      ...account,
      boardingPass: [{ bookingNumber: "QPC402", checkinComplete: true }],
      cruiseBookings: [
        { bookingNumber: "QPC401", shipCode: "QP", ...lastVoyage },
        { bookingNumber: "QPC402", shipCode: "QP", ...nextCruise },
      ],
      user: { ...account.user, token: "t" },
    },
    app: { ...app, network: "CLOUD", featureFlags: { PRE_NO_CRUISE_V2: true } },
    ship: { ...ship, time: { shipTimeMillis: Date.parse("2026-03-18"), shipTimeZoneOffset: 0 } },
  };
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <PreCruiseSummaryCards />
    </Provider>,
  );
  screen.getByRole("button", { name: "Checked In. View or update info" });
});

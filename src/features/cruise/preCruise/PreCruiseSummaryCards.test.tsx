import { screen } from "@testing-library/react";
import { beforeEach, test, vi } from "vitest";
import { setContentRootsReader } from "#core/contentUrls";
import { renderScreen } from "#ui/renderScreen";
import { PreCruiseSummaryCards } from "./PreCruiseSummaryCards";

beforeEach(() => {
  vi.stubGlobal("matchMedia", () => ({ matches: false }));
  setContentRootsReader(() => ({ anchorCMSRoot: "", contentRoot: "" }));
});

test("shows that the guest has checked in for the next cruise during a tour on land", () => {
  const lastVoyage = { sailDate: "20260310", disembarkationDate: "20260317", itineraryEndDate: "20260320" };
  const nextCruise = { sailDate: "20260401", disembarkationDate: "20260408" };
  renderScreen(<PreCruiseSummaryCards />, {
    account: {
      boardingPass: [{ bookingNumber: "QPC402", checkinComplete: true }],
      cruiseBookings: [
        { bookingNumber: "QPC401", shipCode: "QP", ...lastVoyage },
        { bookingNumber: "QPC402", shipCode: "QP", ...nextCruise },
      ],
      user: { token: "t" },
    },
    app: { network: "CLOUD", featureFlags: { PRE_NO_CRUISE_V2: true } },
    ship: { time: { shipTimeMillis: Date.parse("2026-03-18"), shipTimeZoneOffset: 0 } },
  });
  screen.getByRole("button", { name: "Checked In. View or update info" });
});

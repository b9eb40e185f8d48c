import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { EmbarkationCardContainer } from "./EmbarkationCardContainer";

test.each([
  ["before the cruise", "2026-03-01", true],
  ["on the sail date", "2026-03-10", true],
  ["on a tour on land after the cruise", "2026-03-18", false],
])("checks whether the embarkation card is shown %s", (_, today, isShown) => {
  const dates = { sailDate: "20260310", disembarkationDate: "20260317", itineraryEndDate: "20260320" };
  renderScreen(<EmbarkationCardContainer />, {
    account: {
      boardingPass: [{ bookingNumber: "QPC402", checkinComplete: true }],
      cruiseBookings: [{ bookingNumber: "QPC402", shipCode: "QP", ...dates }],
      user: { token: "t" },
    },
    app: { network: "CLOUD", featureFlags: { EMBARKATION_CARD: true } },
    ship: { time: { shipTimeMillis: Date.parse(today), shipTimeZoneOffset: 0 } },
  });
  expect(screen.queryAllByText("Muster Station")).toHaveLength(Number(isShown));
});

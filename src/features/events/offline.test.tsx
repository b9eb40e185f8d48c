import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { MyItineraryPage } from "./list/MyItineraryPage";
import { DailyPlannerTab } from "./planner/DailyPlannerTab";
import { MyItineraryTab } from "./planner/MyItineraryTab";

test.each([
  ["My Itinerary", MyItineraryPage],
  ["the planner's itinerary", MyItineraryTab],
  ["the planner's activities", DailyPlannerTab],
])("asks guests to connect if the app is offline and has never loaded their voyage: %s", (_name, Page) => {
  const guest = { userID: "7", estimatedEmbarkationDate: "2026-05-10", estimatedDisembarkationDate: "2026-05-17" };
  renderScreen(<Page />, {
    account: { user: { token: "T", principal: "7", party: [guest] } },
    app: { network: "OFFLINE" },
    ship: { time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  });
  expect(screen.queryByText("No Connection. Please connect to a network.")).not.toBeNull();
});

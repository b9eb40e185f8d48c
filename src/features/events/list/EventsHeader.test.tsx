import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { type PartialState, renderScreen } from "#ui/renderScreen";
import { EventsHeader } from "./EventsHeader";

test("shows both ports of a day and when the ship leaves each of them", () => {
  const date = "2026-05-12";
  const state: PartialState = {
    app: { network: "SHIP", itinerary: { selectedDate: date } },
    cruise: {
      itinerary: [
        { date, portCode: "TRC", dayDescription: "Tracy Arm", allAboardTime: "09:30" },
        { date, portCode: "JNU", dayDescription: "Juneau", allAboardTime: "20:30" },
        { date: "2026-05-13", portCode: "SIT", dayDescription: "Sitka", allAboardTime: "13:30" },
      ],
    },
    ship: { time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  };
  renderScreen(<EventsHeader />, state, { location: "/events" });
  const days = screen.getAllByRole("option").map(({ textContent }) => textContent);
  expect(days).toEqual(["Today - Tracy Arm / Juneau", "May 13 - Sitka"]);
  const times = screen.getAllByText(/^All aboard/).map(({ textContent }) => textContent);
  expect(times).toEqual(["All aboard: 9:30 AM", "All aboard: 8:30 PM"]);
});

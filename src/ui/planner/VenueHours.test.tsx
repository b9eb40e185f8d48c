import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { venueHoursModalActions } from "#state/slices/modals";
import type { OpeningHours } from "#state/types/content";
import { type PartialState, renderScreen } from "../renderScreen";
import { VenueHours } from "./VenueHours";
import { VenueHoursDialog } from "./VenueHoursDialog";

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
  const { setState } = renderScreen(<VenueHours renderDeck={() => null} />, { app: { openingHours } });
  const getHours = () => screen.getAllByRole("listitem").map(({ textContent }) => textContent);
  expect(getHours()).toEqual(["11:00 AM - 2:00 PM"]);
  setState({ app: { itinerary: { selectedDate: "2026-05-02" } } });
  expect(getHours()).toEqual(["6:00 PM - 9:00 PM"]);
});

const onVoyage: PartialState = {
  cruise: {
    itinerary: ["2026-05-01", "2026-05-02", "2026-05-02"].map((date, index) => ({ date, portCode: `P${index}` })),
  },
  ship: { time: { shipTimeMillis: Date.parse("2026-05-01T12:00Z"), shipTimeZoneOffset: 0 } },
};

test("offers a day with two ports once", () => {
  const { dispatch } = renderScreen(<VenueHoursDialog />, onVoyage);
  dispatch(venueHoursModalActions.setModalState(true));
  const days = screen.getAllByRole("option").map(({ textContent }) => textContent);
  expect(days).toEqual(["Today - In Port", "Saturday, May 2 - In Port"]);
});

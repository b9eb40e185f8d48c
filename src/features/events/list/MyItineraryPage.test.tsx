import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { SCHEDULE_ITEM_TYPES } from "#core/kinds";
import { WAITING_FOR } from "#core/waitingFor";
import { type PartialState, renderScreen } from "#ui/renderScreen";
import { MyItineraryPage } from "./MyItineraryPage";

const { EVENT } = SCHEDULE_ITEM_TYPES;

const stateOnBoard: PartialState = {
  account: { isScheduleKnown: true, user: { token: "T", principal: "7" } },
  app: { network: "SHIP", itinerary: { isDefaultView: false, selectedDate: "2026-05-12" } },
  cruise: { itinerary: ["2026-05-12", "2026-05-13"].map((date) => ({ date, portCode: "ATS" })) },
  ship: { time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
};

test("keeps the list of all days while the schedule reloads, even if today is empty", () => {
  Element.prototype.scrollIntoView = () => {};
  const concert = { id: 1, type: EVENT, title: "Concert", startTime: "2026-05-13T20:00" };
  renderScreen(<MyItineraryPage />, {
    ...stateOnBoard,
    account: { ...stateOnBoard.account, schedule: { EVENT: [concert] } },
    app: { ...stateOnBoard.app, waiting: [WAITING_FOR.GET_USER_SCHEDULE] },
  });
  expect(screen.queryByText("Concert")).not.toBeNull();
});

import { act, fireEvent, screen } from "@testing-library/react";
import { Route, Routes } from "react-router";
import { expect, test } from "vitest";
import { originTypeXDining } from "#core/constants";
import { getParty } from "#state/actions/account";
import { renderScreen } from "#ui/renderScreen";
import { reserveXDiningEvent } from "./actions";
import { EventReservationPage } from "./EventReservationPage";

test("loads the party if it is missing, and only then offers to reserve seats", async () => {
  const show = { id: "S", originType: originTypeXDining, eventName: "Ice Show", startDateTime: "20260512200000" };
  const { actions, setState } = renderScreen(
    <Routes>
      <Route path="/events/:eventID/reserve" element={<EventReservationPage />} />
    </Routes>,
    {
      account: { user: { token: "T", principal: "7" } },
      app: { network: "SHIP", itinerary: { selectedDate: "2026-05-12" } },
      cruise: { allCruiseEvents: [show] },
      ship: { time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
    },
    { location: "/events/S/reserve" },
  );
  expect(actions).toContainEqual(expect.objectContaining({ type: getParty.type }));
  expect(screen.queryByText("reserve", { selector: "button" })).toBeNull();

  setState({ account: { user: { party: [{ userID: "7", firstName: "Ada", lastName: "Lind" }] } } });
  await act(async () => void fireEvent.click(screen.getByText("reserve", { selector: "button" })));
  const guestInfo = [expect.objectContaining({ userID: "7" })];
  expect(actions.filter(reserveXDiningEvent.match).at(0)?.payload).toMatchObject({ partySize: 1, guestInfo });
});

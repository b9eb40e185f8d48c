import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { virtualQueueModalActions } from "#state/slices/modals";
import { renderScreen } from "#ui/renderScreen";
import { AddedToWaitlistScreen } from "./QueueScreens";

test("shows the latest position on the waitlist, and the table number once it is ready", () => {
  const { dispatch } = renderScreen(<AddedToWaitlistScreen />, {
    account: { user: { party: [{ userID: "1", firstName: "ADA", lastName: "LIND" }] } },
    cruise: { restaurants: { MAIN: { name: "Main", display: true } } },
  });
  const { setBookingStatus, setUserBooking, setWaitlistData } = virtualQueueModalActions;
  const booking = { id: "b", restaurantKey: "MAIN", passengers: ["9", "1"] };
  dispatch(
    setWaitlistData({
      action: { restaurantKey: "MAIN", selectedGuests: ["9", "1"] },
      response: { bookingId: "b", waitlistPosition: 4, estimatedWaitTime: 60 },
    }),
  );
  dispatch(setUserBooking({ ...booking, status: "WAITLIST" }));
  // Guest 9 is from another cabin.
  screen.getByText("Ada Lind");
  screen.getByText("You are currently 4th in line.");
  dispatch(setBookingStatus({ queuePosition: 2, queueRemaining: 20 }));
  screen.getByText("You are currently 2nd in line.");
  screen.getByText("20 mins");
  dispatch(setUserBooking({ ...booking, tableNumbers: ["12"] }));
  expect(screen.getByText("12").parentElement?.textContent).toBe("Table 12");
});

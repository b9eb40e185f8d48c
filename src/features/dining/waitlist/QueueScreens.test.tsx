import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { cancelXDiningReservation } from "#state/actions/dining";
import { startWaitingFor } from "#state/actions/waiting";
import { virtualQueueModalActions } from "#state/slices/modals";
import { renderScreen } from "#ui/renderScreen";
import { AddedToWaitlistScreen } from "./QueueScreens";

const { setBookingStatus, setUserBooking, setWaitlistData } = virtualQueueModalActions;
const booking = { id: "b", restaurantKey: "MAIN", passengers: ["9", "1"] };

/** Shows the screen to a guest who has just joined the waitlist. */
function openScreen() {
  const { dispatch } = renderScreen(<AddedToWaitlistScreen />, {
    account: { user: { party: [{ userID: "1", firstName: "ADA", lastName: "LIND" }] } },
    cruise: { restaurants: { MAIN: { name: "Main", display: true } } },
  });
  dispatch(
    setWaitlistData({
      action: { restaurantKey: "MAIN", selectedGuests: ["9", "1"] },
      response: { bookingId: "b", waitlistPosition: 4, estimatedWaitTime: 60 },
    }),
  );
  dispatch(setUserBooking({ ...booking, status: "WAITLIST" }));
  return dispatch;
}

test("shows the latest position on the waitlist, and the table number once it is ready", () => {
  const dispatch = openScreen();
  // Guest 9 is from another cabin.
  screen.getByText("Ada Lind");
  screen.getByText("You are currently 4th in line.");
  dispatch(setBookingStatus({ queuePosition: 2, queueRemaining: 20 }));
  screen.getByText("You are currently 2nd in line.");
  screen.getByText("20 mins");
  // An update has failed.
  dispatch(setBookingStatus(null));
  screen.getByText("You are currently 2nd in line.");
  dispatch(setUserBooking({ ...booking, tableNumbers: ["12"] }));
  expect(screen.getByText("12").parentElement?.textContent).toBe("Table 12");
});

test("shows a spinner while the guest is being removed from the waitlist", () => {
  const dispatch = openScreen();
  expect(screen.queryByText("loading")).toBeNull();
  dispatch(startWaitingFor(cancelXDiningReservation.type));
  screen.getByText("loading");
});

import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { modalsReducer, virtualQueueModalActions } from "#state/slices/modals";
import { LocaleProvider } from "#ui/LocaleProvider";
import { AddedToWaitlistScreen } from "./QueueScreens";

afterEach(cleanup);

test("shows the latest position on the waitlist, and then the table", () => {
  const { account, cruise } = initialState;
  const start = {
    ...initialState,
    account: { ...account, user: { ...account.user, party: [{ userID: "1", firstName: "ADA", lastName: "LIND" }] } },
    cruise: { ...cruise, restaurants: { MAIN: { name: "Main", display: true } } },
  };
  const store = configureStore({
    reducer: (state = start as unknown as RootState, action) => ({
      ...state,
      app: { ...state.app, modals: modalsReducer(state.app.modals, action) },
    }),
  });
  const { setBookingStatus, setUserBooking, setWaitlistData } = virtualQueueModalActions;
  const booking = { id: "b", restaurantKey: "MAIN", passengers: ["9", "1"] };
  store.dispatch(
    setWaitlistData({
      action: { restaurantKey: "MAIN", selectedGuests: ["9", "1"] },
      response: { bookingId: "b", waitlistPosition: 4, estimatedWaitTime: 60 },
    }),
  );
  store.dispatch(setUserBooking({ ...booking, status: "WAITLIST" }));
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter>
          <AddedToWaitlistScreen />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  // Guest 9 is from another cabin.
  screen.getByText("Ada Lind");
  screen.getByText("You are currently 4th in line.");
  act(() => void store.dispatch(setBookingStatus({ queuePosition: 2, queueRemaining: 20 })));
  screen.getByText("You are currently 2nd in line.");
  screen.getByText("20 mins");
  act(() => void store.dispatch(setUserBooking({ ...booking, tableNumbers: ["12"] })));
  expect(screen.getByText("12").parentElement?.textContent).toBe("Table 12");
});

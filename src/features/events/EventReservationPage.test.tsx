import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, fireEvent, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter, Route, Routes } from "react-router";
import { afterEach, expect, test } from "vitest";
import { originTypeXDining } from "#core/constants";
import { formReducer } from "#forms/formReducer";
import { getParty } from "#state/actions/account";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { PartyMember } from "#state/types/account";
import { LocaleProvider } from "#ui/LocaleProvider";
import { reserveXDiningEvent } from "./actions";
import { EventReservationPage } from "./EventReservationPage";

afterEach(cleanup);

test("loads the party if it is missing, and only then offers to reserve seats", async () => {
  const show = { id: "S", originType: originTypeXDining, eventName: "Ice Show", startDateTime: "20260512200000" };
  const { account, app, cruise, ship } = initialState;
  const start: RootState = {
    ...initialState,
    account: { ...account, user: { ...account.user, token: "T", principal: "7" } },
    app: { ...app, network: "SHIP", itinerary: { ...app.itinerary, selectedDate: "2026-05-12" } },
    cruise: { ...cruise, allCruiseEvents: [show] },
    ship: { ...ship, time: { shipTimeMillis: Date.parse("2026-05-12T10:00Z"), shipTimeZoneOffset: 0 } },
  };
  const dispatched: unknown[] = [];
  const setParty = (party: PartyMember[]) => ({ type: "test/setParty", party });
  const store = configureStore({
    reducer: (state: RootState = start, action) => {
      dispatched.push(action);
      const { user } = state.account;
      const party = action.type === "test/setParty" ? (action as ReturnType<typeof setParty>).party : user.party;
      return {
        ...state,
        account: { ...state.account, user: { ...user, party } },
        form: formReducer(state.form, action),
      };
    },
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter initialEntries={["/events/S/reserve"]}>
          <Routes>
            <Route path="/events/:eventID/reserve" element={<EventReservationPage />} />
          </Routes>
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  expect(dispatched).toContainEqual(expect.objectContaining({ type: getParty.type }));
  expect(screen.queryByText("reserve", { selector: "button" })).toBeNull();

  act(() => void store.dispatch(setParty([{ userID: "7", firstName: "Ada", lastName: "Lind" }])));
  await act(async () => void fireEvent.click(screen.getByText("reserve", { selector: "button" })));
  const guestInfo = [expect.objectContaining({ userID: "7" })];
  expect(dispatched.filter(reserveXDiningEvent.match).at(0)?.payload).toMatchObject({ partySize: 1, guestInfo });
});

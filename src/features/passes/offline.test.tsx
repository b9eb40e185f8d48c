import { configureStore } from "@reduxjs/toolkit";
import { act, cleanup, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { getBoardingPassAction } from "#state/actions/account";
import { getShorexTicket } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import type { CruiseBooking } from "#state/types/account";
import { LocaleProvider } from "#ui/LocaleProvider";
import { BoardingPassPage } from "./boardingPass/BoardingPassPage";
import { ShorexTicketPage } from "./tickets/ShorexTicketPage";
import { WalletPage } from "./wallet/WalletPage";

vi.stubGlobal("matchMedia", () => new EventTarget());
afterEach(cleanup);

test.each([
  ["the boarding passes", BoardingPassPage, getBoardingPassAction.type],
  ["an excursion's tickets", ShorexTicketPage, getShorexTicket.type],
  ["the wallet's tickets", WalletPage, getShorexTicket.type],
])("loads %s when the page opens, and again when the app is back online", (_title, Page, type) => {
  const { account, app } = initialState;
  const booking = { bookingNumber: "Q1", sailDate: "20991231", disembarkationDate: "21000107" } as CruiseBooking;
  const offline: RootState = {
    ...initialState,
    account: { ...account, cruiseBookings: [booking] },
    app: { ...app, network: "OFFLINE" },
  };
  const dispatched: string[] = [];
  const store = configureStore({
    reducer: (state: RootState = offline, action) => {
      dispatched.push(action.type);
      return updateNetworkState.match(action) ? { ...state, app: { ...state.app, network: action.payload } } : state;
    },
  });
  render(
    <Provider store={store}>
      <LocaleProvider>
        <MemoryRouter>
          <Page />
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  const countRequests = () => dispatched.filter((other) => other === type).length;
  expect(countRequests()).toBe(1);
  act(() => void store.dispatch(updateNetworkState("CLOUD")));
  expect(countRequests()).toBe(2);
});

import { configureStore, Tuple, type UnknownAction } from "@reduxjs/toolkit";
import { act, cleanup, render } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test, vi } from "vitest";
import { NETWORK_STATES } from "#core/states";
import { cartActions } from "#state/actions/cart";
import { updateNetworkState } from "#state/actions/network";
import { initialState } from "#state/initialState";
import type { RootState } from "#state/RootState";
import { app as appSlices } from "#state/slices/app";
import { CartDrawer } from "./CartDrawer";

afterEach(cleanup);

test("loads the cart again when the connection is restored", () => {
  vi.stubGlobal("matchMedia", () => ({ addEventListener() {}, removeEventListener() {} }));
  const { account, app } = initialState;
  const guestState: RootState = {
    ...initialState,
    account: {
      ...account,
      cruiseBookings: [
        { shipCode: "QP", bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" },
      ],
      user: { ...account.user, token: "t" },
    },
    app: { ...app, network: NETWORK_STATES.CLOUD, featureFlags: { PROMOTIONS: true } },
    device: { ...initialState.device, dayStart: Date.parse("2099-03-01") },
  };
  let cartRequestCount = 0;
  const store = configureStore({
    reducer: (state: RootState = guestState, action: UnknownAction) => {
      if (cartActions.getCart.match(action)) cartRequestCount++;
      return { ...state, app: { ...state.app, network: appSlices.network(state.app.network, action) } };
    },
    middleware: () => new Tuple(),
  });
  render(
    <Provider store={store}>
      <MemoryRouter>
        <CartDrawer />
      </MemoryRouter>
    </Provider>,
  );
  expect(cartRequestCount).toBe(1);
  act(() => void store.dispatch(updateNetworkState(NETWORK_STATES.OFFLINE)));
  act(() => void store.dispatch(updateNetworkState(NETWORK_STATES.CLOUD)));
  expect(cartRequestCount).toBe(2);
});

import { expect, test, vi } from "vitest";
import { cartActions } from "#state/actions/cart";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { CartDrawer } from "./CartDrawer";

test("loads the cart again when the connection is restored", () => {
  vi.stubGlobal("matchMedia", () => ({ addEventListener() {}, removeEventListener() {} }));
  const { actions, dispatch } = renderScreen(<CartDrawer />, {
    account: {
      cruiseBookings: [
        { shipCode: "QP", bookingNumber: "QPC402", sailDate: "20990401", disembarkationDate: "20990408" },
      ],
      user: { token: "t" },
    },
    app: { network: "CLOUD", featureFlags: { PROMOTIONS: true } },
    device: { dayStart: Date.parse("2099-03-01") },
  });
  const countRequests = () => actions.filter(cartActions.getCart.match).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("OFFLINE"));
  dispatch(updateNetworkState("CLOUD"));
  expect(countRequests()).toBe(2);
});

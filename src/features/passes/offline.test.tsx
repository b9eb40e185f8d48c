import { expect, test, vi } from "vitest";
import { getBoardingPassAction } from "#state/actions/account";
import { getShorexTicket } from "#state/actions/excursions";
import { updateNetworkState } from "#state/actions/network";
import { renderScreen } from "#ui/renderScreen";
import { BoardingPassPage } from "./boardingPass/BoardingPassPage";
import { ShorexTicketPage } from "./tickets/ShorexTicketPage";
import { WalletPage } from "./wallet/WalletPage";

vi.stubGlobal("matchMedia", () => new EventTarget());

test.each([
  ["the boarding passes", BoardingPassPage, getBoardingPassAction.type],
  ["an excursion's tickets", ShorexTicketPage, getShorexTicket.type],
  ["the wallet's tickets", WalletPage, getShorexTicket.type],
])("loads %s when the page opens, and again when the app is back online", (_title, Page, type) => {
  const booking = { bookingNumber: "Q1", sailDate: "20991231", disembarkationDate: "21000107" };
  const { actions, dispatch } = renderScreen(<Page />, {
    account: { cruiseBookings: [booking] },
    app: { network: "OFFLINE" },
  });
  const countRequests = () => actions.filter((action) => action.type === type).length;
  expect(countRequests()).toBe(1);
  dispatch(updateNetworkState("CLOUD"));
  expect(countRequests()).toBe(2);
});

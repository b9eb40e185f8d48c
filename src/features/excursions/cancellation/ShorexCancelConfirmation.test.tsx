import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import { LocaleProvider } from "#ui/LocaleProvider";
import { ShorexCancelConfirmation } from "./ShorexCancelConfirmation";

afterEach(cleanup);

const dates = { estimatedEmbarkationDate: "2026-03-10", estimatedDisembarkationDate: "2026-03-17" };
const guest = { userID: "1", firstName: "Ada", lastName: "A", ...dates };

test.each([
  [
    "a week before the voyage",
    "2026-03-03",
    "CLOUD",
    {},
    /want to cancel your Kayaks/,
    ["Yes, Cancel", "I don't want to cancel"],
  ],
  ["two days before the voyage", "2026-03-08", "CLOUD", {}, /when you get on board/, []],
  ["on board", "2026-03-12", "SHIP", { principal: "1", party: [guest] }, /need to cancel Kayaks/, ["Close"]],
] as const)("explains whether an excursion can be cancelled %s", (_, today, network, user, text, buttons) => {
  const { account, app, ship } = initialState;
  const booking = { bookingNumber: "B", shipCode: "QP", sailDate: "20260310", disembarkationDate: "20260317" };
  const state = {
    ...initialState,
    account: { ...account, user: { ...account.user, token: "t", ...user }, cruiseBookings: [booking] },
    app: { ...app, network },
    ship: { ...ship, time: { ...ship.time, shipTimeMillis: Date.parse(`${today}T18:00Z`), shipTimeZoneOffset: 0 } },
  };
  const noop = () => {};
  render(
    <Provider store={configureStore({ reducer: () => state, middleware: () => [] as never })}>
      <LocaleProvider>
        <ShorexCancelConfirmation excursionName="Kayaks" actionOnClick={noop} actionOnCancel={noop} />
      </LocaleProvider>
    </Provider>,
  );
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByRole("button").map((button) => button.textContent)).toEqual(buttons);
});

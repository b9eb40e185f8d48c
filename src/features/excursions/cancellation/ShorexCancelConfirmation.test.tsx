import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { NetworkState } from "#core/states";
import { renderScreen } from "#ui/renderScreen";
import { ShorexCancelConfirmation } from "./ShorexCancelConfirmation";

const dates = { estimatedEmbarkationDate: "2026-03-10", estimatedDisembarkationDate: "2026-03-17" };
const guest = { userID: "1", firstName: "Ada", lastName: "A", ...dates };

test.each<[string, today: string, NetworkState, user: object, RegExp, buttons: string[]]>([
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
])("explains whether an excursion can be cancelled %s", (_, today, network, user, text, buttons) => {
  const booking = { bookingNumber: "B", shipCode: "QP", sailDate: "20260310", disembarkationDate: "20260317" };
  const noop = () => {};
  renderScreen(<ShorexCancelConfirmation excursionName="Kayaks" actionOnClick={noop} actionOnCancel={noop} />, {
    account: { user: { token: "t", ...user }, cruiseBookings: [booking] },
    app: { network },
    ship: { time: { shipTimeMillis: Date.parse(`${today}T18:00Z`), shipTimeZoneOffset: 0 } },
  });
  expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByRole("button").map((button) => button.textContent)).toEqual(buttons);
});

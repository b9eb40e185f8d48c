import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { CruiseBooking } from "#state/types/account";
import { renderScreen } from "#ui/renderScreen";
import { PastCruiseCard } from "./PastCruiseCard";

test.each([
  ["that ended on January 1, 2012", { sailDate: "20111225", disembarkationDate: "20120101" }, false],
  ["that ended a day later", { sailDate: "20111226", disembarkationDate: "20120102" }, true],
  ["without an end date", { sailDate: "20260201" }, true],
])("checks whether the card for a voyage %s has a link to the statement", (_, dates, hasLink) => {
  const booking = { bookingNumber: "QPC402", shipCode: "QP", ...dates } as CruiseBooking;
  renderScreen(<PastCruiseCard booking={booking} />, { account: { user: { token: "t" } }, app: { network: "CLOUD" } });
  expect(screen.queryAllByRole("link", { name: /View Account/ })).toHaveLength(Number(hasLink));
});

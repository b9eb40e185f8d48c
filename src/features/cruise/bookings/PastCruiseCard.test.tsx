import { configureStore } from "@reduxjs/toolkit";
import { cleanup, render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { afterEach, expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { CruiseBooking } from "#state/types/account";
import { PastCruiseCard } from "./PastCruiseCard";

afterEach(cleanup);

const { account, app } = initialState;
const state = {
  ...initialState,
  account: { ...account, user: { ...account.user, token: "t" } },
  app: { ...app, network: "CLOUD" },
};

test.each([
  ["that ended on January 1, 2012", { sailDate: "20111225", disembarkationDate: "20120101" }, false],
  ["that ended a day later", { sailDate: "20111226", disembarkationDate: "20120102" }, true],
  ["without an end date", { sailDate: "20260201" }, true],
])("checks whether the card for a voyage %s has a link to the statement", (_, dates, hasLink) => {
  const booking = { bookingNumber: "QPC402", shipCode: "QP", ...dates } as CruiseBooking;
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <MemoryRouter>
        <PastCruiseCard booking={booking} />
      </MemoryRouter>
    </Provider>,
  );
  expect(screen.queryAllByRole("link", { name: /View Account/ })).toHaveLength(Number(hasLink));
});

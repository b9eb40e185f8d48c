import { configureStore } from "@reduxjs/toolkit";
import { render, screen } from "@testing-library/react";
import { Provider } from "react-redux";
import { MemoryRouter } from "react-router";
import { expect, test } from "vitest";
import { initialState } from "#state/initialState";
import type { Reservation } from "#state/rules/schedule";
import { LocaleProvider } from "#ui/LocaleProvider";
import { MyEventRow } from "./MyEventRow";

test("lets guests cancel their own event seats, but not their companions' seats", () => {
  const { account } = initialState;
  const state = { ...initialState, account: { ...account, user: { ...account.user, principal: "me" } } };
  const seats = Object.entries({ Ours: ["you", "me"], Theirs: ["you"], Mine: undefined });
  render(
    <Provider store={configureStore({ reducer: () => state })}>
      <LocaleProvider>
        <MemoryRouter>
          {seats.map(([title, users]) => {
            const item = { type: "XDINING_EVENT", title, users } as Reservation;
            return <MyEventRow key={title} item={item} onAlert={() => {}} onRemove={() => {}} />;
          })}
        </MemoryRouter>
      </LocaleProvider>
    </Provider>,
  );
  const buttons = screen.getAllByRole("button", { name: /^remove/ }).map((button) => button.ariaLabel);
  expect(buttons).toEqual(["remove Ours from my itinerary", "remove Mine from my itinerary"]);
});

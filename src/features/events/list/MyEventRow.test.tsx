import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import type { Reservation } from "#state/rules/schedule";
import { renderScreen } from "#ui/renderScreen";
import { MyEventRow } from "./MyEventRow";

test("lets guests cancel their own event seats, but not their companions' seats", () => {
  const seats = Object.entries({ Ours: ["you", "me"], Theirs: ["you"], Mine: undefined });
  const rows = seats.map(([title, users]) => {
    const item = { type: "XDINING_EVENT", title, users } as Reservation;
    return <MyEventRow key={title} item={item} onAlert={() => {}} onRemove={() => {}} />;
  });
  renderScreen(rows, { account: { user: { principal: "me" } } });
  const buttons = screen.getAllByRole("button", { name: /^remove/ }).map((button) => button.ariaLabel);
  expect(buttons).toEqual(["remove Ours from my itinerary", "remove Mine from my itinerary"]);
});

import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { WaitlistForm } from "./WaitlistForm";

test("shows the party once if the guest searches for their own cabin", () => {
  const ada = { userID: "1", firstName: "ADA", lastName: "LIND", cabin: "8123" };
  const ben = { userID: "2", firstName: "BEN", lastName: "LIND", cabin: "8125" };
  renderScreen(<WaitlistForm />, { account: { user: { party: [ada] }, waitlist: { guests: [ada, ben] } } });
  const names = screen.getAllByRole("checkbox", { name: /Lind/ }).map((box) => box.closest("label")?.textContent);
  expect(names).toEqual(["Ada Lind", "Ben Lind"]);
});

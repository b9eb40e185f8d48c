import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { renderScreen } from "#ui/renderScreen";
import { FlippableBoardingPass } from "./FlippableBoardingPass";

test("both faces of the boarding pass say if the ship's departure time isn't known yet", () => {
  const boardingPass = { embarkDateTime: "2026-05-01T00:00:00.000Z" };
  renderScreen(<FlippableBoardingPass boardingPass={boardingPass} altLayout hasValidEmbarkTime={false} />);
  const times = screen.getAllByText("Ship Departs").map((label) => label.nextSibling?.textContent);
  expect(times).toEqual(["time to be assigned", "time to be assigned"]);
});

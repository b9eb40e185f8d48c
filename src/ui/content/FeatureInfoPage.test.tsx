import { screen } from "@testing-library/react";
import { expect, it } from "vitest";
import { renderScreen } from "../renderScreen";
import { FeatureInfoPage } from "./FeatureInfoPage";

it.each([
  ["/inRoomOrdering", "At Your Service will be available once you're on board.", /^Schedule a pick-up/, []],
  ["/account/statement", "Your onboard statement will be available once you're on board.", /purchases/, []],
  ["/shorex/KTN101", "Shore Excursions will be available once you're on board.", /every port/, ["explore"]],
  ["/internetplans", "This feature will be available once you're on board.", /use Tidewell.*purchase\. \n\n Look/s, []],
])("describes the feature at %s to guests who can't use it yet", (location, title, subtitle, buttons) => {
  renderScreen(<FeatureInfoPage />, {}, { location });
  expect(screen.getByRole("heading", { level: 1 }).textContent).toBe(title);
  expect(screen.getByRole("heading", { level: 2 }).textContent).toMatch(subtitle);
  expect(screen.queryAllByRole("button").map(({ textContent }) => textContent)).toEqual(buttons);
});

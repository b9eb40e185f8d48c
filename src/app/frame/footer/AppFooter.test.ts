import { expect, test } from "vitest";
import { isFooterHidden } from "./AppFooter";

test.each([
  ["/registration", false],
  ["/registration/step/1", true],
  ["/checkin/travelDocumentMenu", true],
  ["/CheckIn", true],
  ["/checkins", false],
  ["/shorex", false],
  ["/shorex/12", true],
  ["/shorex/12/confirm", false],
  ["/bountiva/confirmation", true],
  ["/dining?virtualQueue", true],
])("checks whether the footer is hidden on %s", (path, isHidden) => {
  expect(isFooterHidden(new URL(path, "https://app.example"))).toBe(isHidden);
});

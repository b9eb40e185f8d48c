import { fireEvent, screen } from "@testing-library/react";
import { expect, it, vi } from "vitest";
import { renderScreen } from "../renderScreen";
import { SanitizedHtml } from "./SanitizedHtml";
// Load this chunk in advance, or the test could time out on a busy machine.
import "./sanitizeHtml";

it("follows a link within the page without a new history entry, which would have no location state", async () => {
  const scrollIntoView = vi.fn();
  Object.assign(Element.prototype, { scrollIntoView });
  renderScreen(<SanitizedHtml html='<a href="#terms">Terms</a><p id="terms">No refunds</p>' />);
  const isFollowedByBrowser = fireEvent.click(await screen.findByText("Terms"));
  expect(isFollowedByBrowser).toBe(false);
  expect(document.activeElement?.textContent).toBe("No refunds");
  expect(scrollIntoView.mock.contexts).toEqual([document.activeElement]);
});

import { fireEvent, render, screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { HorizontalScroll } from "./HorizontalScroll";

test("scrolls with the mouse only while a button is pressed", () => {
  render(<HorizontalScroll items={[{}]} ItemComponent={() => null} />);
  const row = screen.getByRole("list");
  fireEvent.mouseDown(row, { clientX: 100, buttons: 1 });
  fireEvent.mouseMove(row, { clientX: 70, buttons: 1 });
  expect(row.scrollLeft).toBe(30);
  // If a context menu opens, some browsers don't report that the button was released.
  fireEvent.mouseMove(row, { clientX: 20, buttons: 0 });
  expect(row.scrollLeft).toBe(30);
});
